/** Around the field, in the comments' input bar and in the chat's. */
export const INPUT_SECTION_PADDING = 8;
