import svgpath from 'svgpath';
import { MARK } from '../../src/ui/Logo/shapes.ts';

/**
 * Where each glyph of the icon font comes from: an icon of the set with its weight, or a path of our
 * own in the same 256 by 256 box.
 */
const icon = weight => name => ({ weight, name });
const regular = icon('regular');
const bold = icon('bold');
const fill = icon('fill');
const own = path => ({ path });

const circle = (x, y, r) =>
  `M${x - r},${y}a${r},${r} 0 1,1 ${2 * r},0a${r},${r} 0 1,1 ${-2 * r},0z`;
/** Runs the other way round, so that it cuts a hole. */
const hole = (x, y, r) => `M${x - r},${y}a${r},${r} 0 1,0 ${2 * r},0a${r},${r} 0 1,0 ${-2 * r},0z`;
/** A straight stroke with round ends, as wide as those of the set. */
const line = (x1, y1, x2, y2) => {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const x = (8 * (y1 - y2)) / length;
  const y = (8 * (x2 - x1)) / length;
  return `M${x1 - x},${y1 - y}L${x2 - x},${y2 - y}A8,8 0 0,1 ${x2 + x},${y2 + y}L${x1 + x},${y1 + y}A8,8 0 0,1 ${x1 - x},${y1 - y}z`;
};

export const SOURCES = {
  apple: fill('apple-logo'),
  arrowLeft: regular('arrow-left'),
  arrowRight: regular('arrow-right'),
  bell: regular('bell'),
  box: regular('package'),
  cancelled: regular('x-circle'),
  check: regular('check'),
  checkbox: regular('check-square'),
  chevronDown: regular('caret-down'),
  chevronRight: regular('caret-right'),
  chevronRight2: bold('caret-right'),
  close: regular('x'),
  closeBold: bold('x'),
  cloud: regular('cloud'),
  comment: regular('chat-circle'),
  compass: regular('compass'),
  completed: regular('check-circle'),
  dollar: regular('currency-dollar'),
  dots: bold('dots-three'),
  doubleCaret: regular('caret-up-down'),
  downvote: regular('thumbs-down'),
  email: regular('at'),
  envelope: regular('envelope-simple'),
  ethicallyProduced: regular('hand-heart'),
  eye: regular('eye'),
  failed: regular('warning-circle'),
  filters: regular('sliders-horizontal'),
  mivoCam: regular('camera-rotate'),
  mivoCredits: own(
    [
      circle(128, 128, 104) + hole(128, 128, 88),
      line(92, 164, 92, 92),
      line(92, 92, 128, 140),
      line(128, 140, 164, 92),
      line(164, 92, 164, 164),
    ].join(''),
  ),
  ostivanLogo: own(svgpath(MARK).scale(2).translate(28, 28).toString()),
  followers: regular('users'),
  gift: regular('gift'),
  heart: fill('heart'),
  heartOutline: regular('heart'),
  heartOutlineBold: bold('heart'),
  // Drawn 8 points high in a ring of its own, so it fills its box.
  infoBold: own(`${circle(128, 42, 28)}M102,110a26,26 0 0,1 52,0v104a26,26 0 0,1 -52,0z`),
  inviteFriend: regular('user-plus'),
  layers: regular('stack'),
  lightOn: regular('lightning'),
  locked: fill('lock'),
  manuNotifications: regular('bell-simple'),
  menuCalendar: regular('calendar-blank'),
  menuCard: regular('credit-card'),
  menuCart: regular('handbag-simple'),
  menuChat: regular('chat-circle-dots'),
  menuCompass: regular('compass'),
  menuFeed: regular('cards-three'),
  menuFeedFocused: fill('cards-three'),
  menuInvite: regular('user-circle-plus'),
  menuLock: regular('lock'),
  menuPlus: regular('plus-square'),
  menuSearch: regular('magnifying-glass'),
  menuShipping: regular('truck'),
  menuSignOut: regular('sign-out'),
  menuSupport: regular('headset'),
  menuUser: regular('user'),
  microphone: regular('microphone'),
  minus: regular('minus'),
  money: regular('money'),
  moon: regular('moon'),
  notificationBell: regular('bell-ringing'),
  package: regular('cube'),
  play: fill('play'),
  playOutlineBold: bold('play'),
  plus: regular('plus'),
  rotateLeft: regular('arrow-counter-clockwise'),
  rotateRight: regular('arrow-clockwise'),
  search: regular('magnifying-glass'),
  searchBold: bold('magnifying-glass'),
  send: regular('paper-plane-tilt'),
  sexMen: regular('gender-male'),
  sexWomen: regular('gender-female'),
  shareArrow: regular('share-fat'),
  shareCopy: regular('copy'),
  shareLink: regular('link-simple'),
  shareReport: regular('flag'),
  shareSave: regular('download-simple'),
  shareShare: regular('export'),
  shoppingBag: regular('shopping-bag'),
  shoppingCart: regular('shopping-cart-simple'),
  skipBack: regular('skip-back'),
  skipForward: regular('skip-forward'),
  speaker: regular('speaker-high'),
  speakerMuted: regular('speaker-slash'),
  speakerNoAudio: regular('speaker-x'),
  starEmpty: regular('star'),
  starFilled: fill('star'),
  thumbs: fill('thumbs-up'),
  tick: bold('check'),
  timeForward: regular('clock-clockwise'),
  transfer: regular('bank'),
  update: regular('arrows-clockwise'),
  upvote: regular('thumbs-up'),
  wallet: regular('wallet'),
};
