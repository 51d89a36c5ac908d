/** "GET /api/v2/post/:id": the method, then the path with its named values. */
export type RoutePath = `${string} /${string}`;

/** The values that a route path names. */
export type PathValues<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? { [Key in Name]: string } & PathValues<`/${Rest}`>
  : Path extends `${string}:${infer Name}`
    ? { [Key in Name]: string }
    : unknown;

const decode = (segment: string) => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};

/** The values that `path` gives to the names of `route`; null when it is another path. */
export const matchPath = (route: RoutePath, method: string, path: string) => {
  const [routeMethod, routePath = ''] = route.split(' ');
  const names = routePath.split('/');
  const segments = path.split('/');
  if (routeMethod !== method || names.length !== segments.length) {
    return null;
  }
  const values: Record<string, string> = {};
  for (const [index, name] of names.entries()) {
    const segment = segments[index] ?? '';
    if (name.startsWith(':') && segment !== '') {
      values[name.slice(1)] = decode(segment);
    } else if (name !== segment) {
      return null;
    }
  }
  return values;
};

export const countNames = (route: RoutePath) => route.split('/:').length - 1;
