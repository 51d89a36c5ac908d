import type { Session } from './session';

export const findByText = ({ phone }: Session, text: string) =>
  phone.views().findLast(({ props }) => props['text'] === text)?.parent;

/** The view that a screen reader calls so, or else the one that shows this text. */
export const find = (session: Session, name: string) =>
  session.until(
    `"${name}"`,
    () =>
      session.phone.views().findLast(({ props }) => props['accessibilityLabel'] === name) ??
      findByText(session, name),
  );

export const press = async (session: Session, name: string) => {
  session.phone.press(await find(session, name));
  await session.settle();
};
