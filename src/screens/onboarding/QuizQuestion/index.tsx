/*
 * Shows the feed question that the store selects and, once it is answered, thanks the customer and
 * fetches the quiz again. The placeholder is a disabled button for the sheet to show in place of a
 * form.
 */
import { StyleSheet } from 'react-native';
import { QuizQuestionSheet } from '@/components/onboarding/QuizQuestionSheet';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { quiz } from '@/state/onboarding/quiz';
import { Button } from '@/ui/Button/Button';

/** The first question of the quiz. */
export default function QuizQuestion() {
  const { show } = useNotification();
  const fetchQuiz = useAction(quiz.creators.fetch);
  const thank = () => {
    show({
      icon: 'UPDATE',
      title: t('feedPreference.thankYou'),
      body: t('feedPreference.weAreAdjusting'),
    });
    // The question comes from the store, so this fetch is what lets the next one take the place of
    // the one just answered.
    fetchQuiz();
  };
  return (
    <QuizQuestionSheet
      question={useAppSelector(quiz.selectors.selectFeedQuestion)}
      onAnswered={thank}
      placeholder={
        <Button size="large" fullyDisabled style={styles.emptyForm}>
          {t('register.submit')}
        </Button>
      }
    />
  );
}

const styles = StyleSheet.create({ emptyForm: { marginTop: 35, marginHorizontal: 24 } });
