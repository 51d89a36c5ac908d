/** Around the field of the comments' input bar, and of the chat's. */
export const INPUT_SECTION_PADDING = 8;
