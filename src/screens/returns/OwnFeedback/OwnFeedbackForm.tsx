import { t } from '@/i18n/t';
import type { OrderFeedback } from '@/state/returns/storedFeedback';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Field } from '@/ui/Field/Field';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { Input } from '@/ui/TextInput/Input';

const COMMENT_MAX_LENGTH = 280;

const styleAndQualityOptions = [
  { value: 0, label: t('ratings.hateIt') },
  { value: 1, label: t('ratings.itsOk') },
  { value: 2, label: t('ratings.likeIt') },
  { value: 3, label: t('ratings.loveIt') },
];
const priceOptions = [
  { value: 0, label: t('ratings.low') },
  { value: 1, label: t('ratings.moderate') },
  { value: 2, label: t('ratings.high') },
];

const RATINGS = [
  ['style', styleAndQualityOptions],
  ['quality', styleAndQualityOptions],
  ['price', priceOptions],
] as const;

type Props = { answers: OrderFeedback; onChange: (change: OrderFeedback) => void };

export function OwnFeedbackForm({ answers, onChange }: Props) {
  const styles = useStyles();
  return (
    <>
      {RATINGS.map(([name, options]) => (
        <Field key={name} label={t(`feedback.${name}`)}>
          <SegmentedControl
            options={options}
            value={answers[name]}
            onChange={value => onChange({ [name]: value })}
            style={styles.segments}
          />
        </Field>
      ))}
      <Field label={t('feedback.comment')}>
        <Input
          multiline
          autoCapitalize="sentences"
          maxLength={COMMENT_MAX_LENGTH}
          placeholder={t('feedback.commentInfo')}
          value={answers.comment}
          onChangeText={comment => onChange({ comment })}
        />
      </Field>
    </>
  );
}

const useStyles = createStyles({
  segments: { borderWidth: 0, backgroundColor: setTheme(COLORS.grey2, COLORS.grey22) },
});
