const decode = (part: string): string => {
  const bytes = atob(part.replaceAll('-', '+').replaceAll('_', '/'));
  return decodeURIComponent(
    Array.from(bytes, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''),
  );
};

/** What a token says about itself, for error reports. Never the token, nor any piece of its text. */
export const readTokenClaims = (token: string | null | undefined): Record<string, unknown> => {
  try {
    return JSON.parse(decode((token ?? '').split('.')[1] ?? ''));
  } catch {
    return { parseTokenError: 'The token is no JSON Web Token' };
  }
};
