/*
 * Shows the camera over the whole screen and takes picture after picture until the text in one of
 * them yields a card. The loop starts when the camera reports that it is ready, and a round is
 * finished, its picture read and deleted, before the next one is scheduled. A card, a cancel or a
 * failure goes to `onEnd`. The component doesn't close itself: the parent must stop rendering it,
 * and that unmounting is what ends the loop.
 */
import { CameraView } from 'expo-camera';
import { File } from 'expo-file-system';
import { extractTextFromImage, isSupported } from 'expo-text-extractor';
import { useEffect, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { useCurrentRef } from '../useCurrentRef';
import { readCard } from './readCard';
import type { CardScanner, ScannerProps } from './types';

/** Milliseconds between two pictures, in which the camera finds its focus. */
const PAUSE = 400;

/** The text is read on the phone, from a file that is deleted at once. */
const look = async (camera: CameraView) => {
  const { uri } = await camera.takePictureAsync({ quality: 0.6, shutterSound: false });
  try {
    return readCard(await extractTextFromImage(uri));
  } finally {
    // Runs when the reading throws as well, so a failed round leaves no photo of a card in the
    // files.
    new File(uri).delete();
  }
};

function Scanner({ onEnd }: ScannerProps) {
  const camera = useRef<CameraView>(null);
  // The loop calls the handler through this ref, so the effect needn't depend on `onEnd`, and a
  // new function from the parent doesn't restart the loop.
  const end = useCurrentRef(onEnd);
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    if (!isReady) {
      return;
    }
    // Clearing the timer can't stop a picture that is already being taken or read. This flag keeps
    // its late result from being reported after the cleanup.
    let isOpen = true;
    const lookAgain = async () => {
      try {
        const card = camera.current && (await look(camera.current));
        if (isOpen && card) {
          end.current({ kind: 'scanned', card });
        } else if (isOpen) {
          timer = setTimeout(lookAgain, PAUSE);
        }
      } catch (error) {
        if (isOpen) {
          end.current({ kind: 'failed', error });
        }
      }
    };
    // `lookAgain` assigns this variable although it is declared below it. That works because the
    // function first runs from this very timeout.
    let timer = setTimeout(lookAgain, PAUSE);
    return () => {
      isOpen = false;
      clearTimeout(timer);
    };
  }, [isReady, end]);

  const cancel = () => onEnd({ kind: 'cancelled' });
  return (
    <Modal animationType="slide" statusBarTranslucent onRequestClose={cancel}>
      <View style={styles.screen}>
        <CameraView
          ref={camera}
          animateShutter={false}
          onCameraReady={() => setIsReady(true)}
          onMountError={({ message }) => onEnd({ kind: 'failed', error: new Error(message) })}
          style={StyleSheet.absoluteFill}
        />
        <Text style={styles.text}>{t('cardDetails.scanHint')}</Text>
        <View style={styles.frame} />
        <Pressable role="button" hitSlop={20} onPress={cancel}>
          <Text style={styles.text}>{t('cancel')}</Text>
        </Pressable>
      </View>
    </Modal>
  );
}

export const cardScanner: CardScanner = { isSupported: () => isSupported, Scanner };

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', rowGap: 32, backgroundColor: COLORS.black },
  frame: {
    marginHorizontal: 24,
    aspectRatio: 1.586,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: COLORS.white,
  },
  text: { textAlign: 'center', fontFamily: FONTS.semiBold, fontSize: 16, color: COLORS.white },
});
