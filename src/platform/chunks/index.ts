/** Whether code is fetched when it is needed. Phones have all of theirs from the start. */
export const IS_CODE_FETCHED: boolean = false;

export const preloadSharedChunks = async () => {};
