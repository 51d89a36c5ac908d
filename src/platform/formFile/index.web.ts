import type { AppendFile } from './types';

/** A browser can't send a `uri`: it sends the `file` that its picker gave. */
export const appendFile: AppendFile = (form, field, { name, type, file }) => {
  if (!file) {
    throw new Error(`The picked "${name}" came without its file`);
  }
  form.append(field, new Blob([file], { type }), name);
};
