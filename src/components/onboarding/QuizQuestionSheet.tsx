import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { QuizQuestionRecord } from '@/api/records/onboarding';
import { useAction } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { answerQuestion } from '@/state/onboarding/answerQuestion';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Choice } from '@/ui/Choice/Choice';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useField, useForm, useFormState } from '@/ui/Form/useForm';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { SheetTitle } from './SheetTitle';

/** The chosen ids, or the one id that was tapped where only one can be chosen. */
type Answer = string | readonly string[];

type FormProps = {
  question: QuizQuestionRecord;
  /** What was answered before. */
  userAnswerIds?: readonly string[];
  /** Called when the server has the answer, which is after the sheet has closed. */
  onAnswered: () => void;
};

type Props = Omit<FormProps, 'question'> & {
  question: QuizQuestionRecord | undefined;
  /** Stands in for a missing question. */
  placeholder: ReactNode;
};

export function QuizQuestionSheet({ question, placeholder, ...form }: Props) {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      {question ? (
        <QuizQuestionForm key={question.id} question={question} {...form} />
      ) : (
        placeholder
      )}
    </BottomSheetModal>
  );
}

const getInitialValues = (id: string, userAnswerIds: readonly string[] = []) => ({
  [id]: [...userAnswerIds],
});

const getValidationSchema = ({ id, mandatory, multipleAllowed }: QuizQuestionRecord) => ({
  [id]: (answer: Answer | undefined) => {
    const isGiven = multipleAllowed ? !!answer?.length : typeof answer === 'string';
    return mandatory && !isGiven ? t('form.required') : undefined;
  },
});

function QuizQuestionForm({ question, userAnswerIds, onAnswered }: FormProps) {
  const { id, label, answers, multipleAllowed } = question;
  const close = useCloseScreen();
  const send = useAction(answerQuestion.creators.fetch);
  const form = useForm<Record<string, Answer>>({
    initialValues: getInitialValues(id, userAnswerIds),
    rules: getValidationSchema(question),
    validateOnMount: true,
    onSubmit: values => {
      const data = { questionId: id, answersIds: values[id] ?? [] };
      send({ data, onSuccess: onAnswered, showErrorNotification: true });
      close();
    },
  });
  const field = form.field(id);
  const { value } = useField(field);
  const isValid = useFormState(form, state => state.isValid);
  const options = answers.map(answer => ({ value: answer.id, label: answer.label }));
  const selection = multipleAllowed
    ? { multiple: true as const, value: [value].flat() }
    : { value: typeof value === 'string' ? value : null };
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <SheetTitle>{label}</SheetTitle>
      <Choice<string> small options={options} onChange={field.set} {...selection} />
      <SubmitButton form={form} disabled={!isValid} style={styles.submit}>
        {t('register.submit')}
      </SubmitButton>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'stretch', maxHeight: '90%', paddingHorizontal: 0 },
  content: { paddingHorizontal: 24 },
  submit: { marginTop: 35 },
});
