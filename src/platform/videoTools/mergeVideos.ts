import { captureException } from '../errorReporting/report';
import { deleteFile } from '../mediaFiles';
import { permissionService } from '../permissions';
import { granted, permissions } from '../permissions/types';
import { VideoTools } from '.';
import { createSilence } from './silence';

const trimmer = (): typeof import('react-native-video-trim') => require('react-native-video-trim');

/** A copy of a clip that has no sound track, with a silent one. */
const addSilence = async (uri: string) => {
  const { File }: typeof import('expo-file-system') = require('expo-file-system');
  const silence = new File(`${uri}.wav`);
  silence.writeSync(createSilence((await VideoTools.getVideoMetadata(uri)).duration));
  try {
    const mixed = new File((await trimmer().mixAudio(uri, silence.uri)).outputPath);
    // The trimmer names its files by the second, so the next one could overwrite this.
    await mixed.move(new File(`${uri}.mp4`));
    return mixed.uri;
  } finally {
    silence.delete();
  }
};

/** Joins the stretches of a recording on iOS. The stretches stay. */
export const mergeVideos = async (uris: string[]) => {
  const copies: string[] = [];
  try {
    // The trimmer fails on clips without a sound track, which is what a refused microphone gives.
    if ((await permissionService.check(permissions.record_audio)) !== granted) {
      for (const uri of uris) {
        copies.push(await addSilence(uri));
      }
    }
    return (await trimmer().merge(copies.length > 0 ? copies : uris)).outputPath;
  } finally {
    for (const copy of copies) {
      deleteFile(copy).catch(captureException);
    }
  }
};
