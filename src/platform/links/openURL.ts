import { Linking } from 'react-native';
import { captureException } from '../errorReporting/report';
import { links } from './index';
import { isOwn } from './ownLinks';

/** Hands a link to the app itself or to whatever opens it. Where nothing does, nothing happens. */
export async function openURL(url: string): Promise<void> {
  if (isOwn(url)) {
    links.open(url);
    return;
  }
  let canOpen = false;
  try {
    canOpen = await Linking.canOpenURL(url);
  } catch (error) {
    captureException(error);
  }
  if (canOpen) {
    await Linking.openURL(url).catch(() => {});
  }
}
