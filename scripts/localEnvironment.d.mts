export const expoEnvironment: Readonly<Record<string, string>>;
export const getLocalValues: (url: string) => Readonly<Record<string, string>>;
