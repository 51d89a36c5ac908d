export type QuizQuestionRecord = {
  id: string;
  label: string;
  /** An answer is required. */
  mandatory?: boolean;
  multipleAllowed?: boolean;
  answers: { id: string; label: string }[];
  order?: number;
  /** The question comes back after every so many looks in the feed. */
  repeatAfter?: number;
  showAfter?: number;
};

export type QuizAnswer = { data: QuizQuestionRecord[] };

export type QuizPreferencesAnswer = {
  data: { question: QuizQuestionRecord; userAnswersIds?: string[] };
};
