import { createContext } from 'react';

export type CreateRouter<Options, Made> = (options: Options) => Made;

/** Puts the navigation guard before everything that a router is asked to open. */
export type CreateAppRouter = <Options, Made>(
  create: CreateRouter<Options, Made>,
) => CreateRouter<Options, Made>;

/** Brings the guard down to the navigators that screens make for themselves. */
export const AppRouterContext = createContext<CreateAppRouter>(create => create);
