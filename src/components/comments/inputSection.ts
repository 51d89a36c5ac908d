// What the comments' input bar shares with the chat's.

export const INPUT_SECTION_PADDING = 8;

/** The one field of the chat's form. */
export const message = 'message';

export const initialValues = { [message]: '' };
