/*
 * Shows one quiz question in a sheet, loading it first if the store doesn't have it. While there
 * is no question, a placeholder shows either a loader or the error. After an answer, both the
 * question and the quiz are fetched again, so the store reflects what was chosen.
 */
import { StyleSheet, View } from 'react-native';
import { QuizQuestionSheet } from '@/components/onboarding/QuizQuestionSheet';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { QUESTION_NAME } from '@/state/account/profileFields';
import { quiz } from '@/state/onboarding/quiz';
import { quizPreferences } from '@/state/onboarding/quizPreferences';
import { Loader } from '@/ui/Loader/Loader';
import { Info } from '@/ui/Text/Text';
import { getErrorMessage } from '@/utils/errors';

const { selectQuestion, selectUserAnswerIds, selectIsUnfetched, selectLoading, selectError } =
  quizPreferences.selectors;

/** The question about skin concerns, with the customer's earlier answers marked. */
export default function EditSkinConcerns() {
  const question = useAppSelector(selectQuestion);
  // The actions come back in the order of this list, so the names on the left must keep to it.
  const [fetchPreferences, fetchQuiz] = useActions([
    quizPreferences.creators.fetch,
    quiz.creators.fetch,
  ]);
  const fetchQuestion = () => fetchPreferences({ data: { questionName: QUESTION_NAME } });
  useMountEffect(() => {
    // A failed load leaves the question empty, so opening the sheet again asks anew. A question
    // already in the store is shown without another request.
    if (!question) {
      fetchQuestion();
    }
  });
  return (
    <QuizQuestionSheet
      question={question}
      userAnswerIds={useAppSelector(selectUserAnswerIds)}
      onAnswered={() => {
        fetchQuestion();
        fetchQuiz();
      }}
      placeholder={<MissingQuestion />}
    />
  );
}

function MissingQuestion() {
  // Unfetched counts as awaited because the first render comes before the mount effect has sent
  // the request. Without it, the error text could flash up before the loader.
  const isAwaited = useAppSelector(state => selectLoading(state) || selectIsUnfetched(state));
  const error = useAppSelector(selectError);
  return (
    <View style={styles.missing}>
      {isAwaited ? <Loader /> : <Info role="alert">{getErrorMessage(error)}</Info>}
    </View>
  );
}

const styles = StyleSheet.create({
  missing: { height: 160, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
});
