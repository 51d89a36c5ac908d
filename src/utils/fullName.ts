/** The first word is the name, and all the rest the surname. */
export const splitFullName = (fullName?: unknown) => {
  const [name = '', ...rest] = typeof fullName === 'string' ? fullName.split(' ') : [];
  return { name, surname: rest.join(' ') };
};
