import { Linking } from 'react-native';
import { captureException } from '../errorReporting/report';
import { links } from './index';

/** Hands a link to whatever on the phone opens it. Where nothing does, nothing happens. */
export async function openURL(url: string): Promise<void> {
  if (links.openInApp(url)) return;
  let canOpen = false;
  try {
    canOpen = await Linking.canOpenURL(url);
  } catch (error) {
    captureException(error);
  }
  if (canOpen) await Linking.openURL(url).catch(() => {});
}
