import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { getHitSlop } from '@/config/constants';
import { INSTAGRAM_URL, TIKTOK_URL } from '@/config/socialSites';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { openURL } from '@/platform/links/openURL';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { IconButton, type IconButtonProps } from '@/ui/IconButton/IconButton';

/** Half the gap between two buttons of the row. */
const HIT_SLOP = getHitSlop(4);

const MARK = { width: 18, height: 18, viewBox: '0 0 18 18', fill: 'none', strokeWidth: 1.6 };

const InstagramIcon = ({ fill }: { fill?: string }) => (
  <Svg {...MARK}>
    <Rect x={1} y={1} width={16} height={16} rx={4.8} stroke={fill} />
    <Circle cx={9} cy={9} r={3.6} stroke={fill} />
    <Circle cx={13.5} cy={4.5} r={1} fill={fill} />
  </Svg>
);

const TikTokIcon = ({ fill }: { fill?: string }) => (
  <Svg {...MARK}>
    <Path
      d="M7 8.4a3.8 3.8 0 1 0 3.6 3.8V2c.3 2.6 2 4.2 4.6 4.4"
      stroke={fill}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

type ButtonProps = Pick<IconButtonProps, 'Icon' | 'accessibilityLabel' | 'testID'> & {
  url: string;
};

const SocialIconButton = ({ url, ...button }: ButtonProps) => (
  <IconButton
    {...button}
    fill={useTheme(COLORS.black, COLORS.white)}
    hitSlop={HIT_SLOP}
    style={useStyles().button}
    onPress={useDebounceCallback(() => void openURL(url))}
  />
);

/** The handle is somebody's own text: encoded, it can't lead to another page of the site. */
type Props = { handle?: string | null };

export function InstagramLinkButton({ handle }: Props) {
  return handle ? (
    <SocialIconButton
      Icon={InstagramIcon}
      url={`${INSTAGRAM_URL}${encodeURIComponent(handle)}`}
      accessibilityLabel={t('profile.instagram')}
      testID={ACCESSIBILITY.ProfileInstagramButton}
    />
  ) : null;
}

export function TikTokLinkButton({ handle }: Props) {
  return handle ? (
    <SocialIconButton
      Icon={TikTokIcon}
      url={`${TIKTOK_URL}@${encodeURIComponent(handle)}`}
      accessibilityLabel={t('profile.tikTok')}
      testID={ACCESSIBILITY.ProfileTiktokButton}
    />
  ) : null;
}

const useStyles = createStyles({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 20,
    borderColor: setTheme(COLORS.grey2, COLORS.outlineDarkButton),
  },
});
