import { useEffect } from 'react';
import { Avatar } from '@/components/social/Avatar/Avatar';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { openURL } from '@/platform/links/openURL';
import type { RouteParams } from '@/routes/params';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, RegularText } from '@/ui/Text/Text';

type GenericModalParams = RouteParams<'GenericSlideupModal'>;

/** A notice that the server wrote, with up to two answers. */
export default function GenericSlideUpModal() {
  const params: GenericModalParams = useRouteParams() ?? {};
  const { type, mainActionLink } = params;
  const { goBack } = useNavigation();
  useEffect(() => track(ACTION_NAMES.GENERIC_MODAL_LOADED, { type }), [type]);

  const answer = (action: 'main' | 'secondary') => {
    track(ACTION_NAMES.GENERIC_MODAL_TAPPED, { type, action });
    goBack();
  };
  return (
    <GenericSlideUpView
      {...params}
      onSecondaryPress={() => answer('secondary')}
      onMainPress={
        mainActionLink
          ? () => {
              answer('main');
              // The link must open although this screen is gone by then.
              setTimeout(openURL, 0, mainActionLink);
            }
          : undefined
      }
    />
  );
}

type Props = GenericModalParams & { onMainPress?: () => void; onSecondaryPress: () => void };

function GenericSlideUpView({
  title,
  subTitle,
  image,
  blurHash,
  name,
  description,
  mainActionLabel,
  onMainPress,
  secondaryActionLabel,
  onSecondaryPress,
}: Props) {
  const styles = useStyles();
  const hasMain = !!mainActionLabel && !!onMainPress;
  return (
    <BottomSheetModal>
      {title ? (
        <BoldText role="heading" fontSize={22} style={styles.title}>
          {title}
        </BoldText>
      ) : null}
      {subTitle ? <RegularText style={styles.subTitle}>{subTitle}</RegularText> : null}
      {image ? <Avatar url={image} blurHash={blurHash} size={80} style={styles.image} /> : null}
      {name ? (
        <BoldText fontSize={11} style={styles.name}>
          {name}
        </BoldText>
      ) : null}
      {description ? (
        <RegularText fontSize={10} style={styles.description}>
          {description}
        </RegularText>
      ) : null}
      {hasMain ? (
        <Button size="large" onPress={onMainPress} style={styles.main}>
          {mainActionLabel}
        </Button>
      ) : null}
      <Button
        size="large"
        type="transparent"
        borderColor={useTheme(COLORS.grey3, COLORS.outlineDarkButton)}
        onPress={onSecondaryPress}
        style={[styles.button, !hasMain && styles.first]}
      >
        <RegularText>{secondaryActionLabel || t('genericModal.later')}</RegularText>
      </Button>
    </BottomSheetModal>
  );
}

const faint = { color: setTheme(COLORS.grey5, COLORS.white) };
const button = { alignSelf: 'stretch', marginHorizontal: 36 } as const;

const useStyles = createStyles({
  title: { marginBottom: 16, paddingHorizontal: 36, textAlign: 'center' },
  subTitle: { ...faint, marginBottom: 32, lineHeight: 24, textAlign: 'center' },
  image: { marginBottom: 16 },
  name: { marginBottom: 4 },
  description: { ...faint, textAlign: 'center' },
  button,
  first: { marginTop: 32 },
  main: { ...button, marginTop: 32, marginBottom: 8 },
});
