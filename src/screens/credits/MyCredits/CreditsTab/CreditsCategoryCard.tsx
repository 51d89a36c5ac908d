import { View } from 'react-native';
import { useAuthenticatedAction } from '@/hooks/account/authenticated';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useInviteTracking } from '@/hooks/credits/useInviteTracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { guestVotes } from '@/state/feed/guestVotes';
import type { AppState } from '@/state/kit';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { BoldText, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';
import { caption, card, quiet } from '../../looks';

const TYPES = { INVITE: 'invite', VOTING: 'voting', GIFTS: 'gifts' } as const;

export const CATEGORIES = [TYPES.INVITE, TYPES.VOTING, TYPES.GIFTS] as const;

type Category = (typeof CATEGORIES)[number];

const { selectIsAuthenticated, selectInviteCredits, selectVotingCredits, selectGiftsCredits } =
  auth.selectors;

/** The ways to earn credits. */
const DATA = {
  [TYPES.INVITE]: {
    icon: 'gift',
    title: t('myCredits.inviteTitle'),
    info: t('myCredits.inviteInfo'),
    selectAmount: selectInviteCredits,
  },
  [TYPES.VOTING]: {
    icon: 'thumbs',
    title: t('myCredits.votingTitle'),
    info: t('myCredits.votingInfo'),
    selectAmount: (state: AppState) =>
      selectIsAuthenticated(state)
        ? selectVotingCredits(state)
        : guestVotes.selectors.selectCredits(state),
  },
  [TYPES.GIFTS]: {
    icon: 'money',
    title: t('myCredits.refundsGiftsTitle'),
    info: t('myCredits.refundsGiftsInfo'),
    selectAmount: selectGiftsCredits,
  },
} as const;

function InviteButton() {
  const { navigate } = useNavigation();
  const { trackTapped } = useInviteTracking();
  const invite = useAuthenticatedAction(() => {
    navigate('Invite');
    trackTapped();
  }, TRACKING_CONTEXT.MY_CREDITS);
  return (
    <Button outline size="smedium" onPress={invite} style={useStyles().button}>
      {t('myCredits.invite')}
    </Button>
  );
}

/** One way to earn credits, and what it has brought so far. */
export function CreditsCategoryCard({ category }: { category: Category }) {
  const styles = useStyles();
  const { icon, title, info, selectAmount } = DATA[category];
  const amount = useAppSelector(state => selectAmount(state));
  const credits = useAppSelector(app.selectors.selectInviteCredits);
  const isInvite = category === TYPES.INVITE;
  return (
    <View testID={`credits-${category}`} style={styles.card}>
      <View style={styles.head}>
        <Icon name={icon} size={24} color={COLORS.primary} />
        <SemiBoldText style={styles.title}>{title}</SemiBoldText>
        <SemiBoldText fontSize={16}>{formatAmount(amount) || formatAmount(0)}</SemiBoldText>
      </View>
      <RegularText style={styles.earned}>{t('myCredits.earned')}</RegularText>
      <View style={styles.foot}>
        <View style={styles.texts}>
          {isInvite && (
            <BoldText fontSize={12}>{t('myCredits.inviteInfoHeader', { credits })}</BoldText>
          )}
          <RegularText style={styles.info}>{info}</RegularText>
        </View>
        {isInvite && <InviteButton />}
      </View>
    </View>
  );
}

const useStyles = createStyles({
  card: { ...card, minHeight: 116, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  earned: { ...caption, ...quiet, alignSelf: 'flex-end' },
  foot: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-end', gap: 16, marginTop: 8 },
  texts: { flex: 1, gap: 2 },
  info: { ...quiet, fontSize: 12, lineHeight: 18 },
  button: { width: 88 },
});
