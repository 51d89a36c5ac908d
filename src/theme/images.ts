/** The app's own pictures. */
export const IMAGES = {
  imagePlaceholder: require('../images/image-placeholder.png') as number,
  avatarPlaceholderLight: require('../images/avatar-placeholder-light.png') as number,
  avatarPlaceholderDark: require('../images/avatar-placeholder-dark.png') as number,
  arrowsGradient: require('../images/arrows-gradient.png') as number,
};
