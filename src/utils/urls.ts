/** The query of an address may hold what somebody has typed, such as their street. */
export const cutQuery = (url: string) => url.split('?', 1)[0] ?? '';
