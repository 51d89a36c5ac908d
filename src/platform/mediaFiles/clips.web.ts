import { makeUuid } from '@/utils/uuid';

// A "blob:" address dies with the page. A clip that must outlive a reload lies in Cache Storage.
const FOLDER = '/clips/';
const DURATION = 'Clip-Duration';

const openClips = () => caches.open('clips');

export const getIsKeptClip = (uri: string) => uri.startsWith(FOLDER);

export const keepClip = async (file: Blob, duration: number) => {
  const uri = `${FOLDER}${makeUuid()}.mp4`;
  const headers = { 'Content-Type': file.type, [DURATION]: String(duration) };
  await (await openClips()).put(uri, new Response(file, { headers }));
  return uri;
};

export const dropClip = async (uri: string) => {
  await (await openClips()).delete(uri);
};

/** A kept clip, or what a "blob:" address stands for. Only the first knows its duration. */
export const readFile = async (uri: string): Promise<{ file: Blob; duration?: number }> => {
  if (!getIsKeptClip(uri)) {
    return { file: await (await fetch(uri)).blob() };
  }
  const kept = await (await openClips()).match(uri);
  if (!kept) {
    throw Object.assign(new Error(`There is no file ${uri}`), { code: 'ENOENT' });
  }
  return { file: await kept.blob(), duration: Number(kept.headers.get(DURATION)) };
};
