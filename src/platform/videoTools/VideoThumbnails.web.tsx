import { useEffect, useRef } from 'react';
import { captureException } from '../errorReporting/report';
import { readFile } from '../mediaFiles/clips.web';
import { useCurrentRef } from '../useCurrentRef';
import type { VideoThumbnailsProps } from './types';

export function VideoThumbnails({ src, width, height, onLoad }: VideoThumbnailsProps) {
  const element = useRef<HTMLCanvasElement>(null);
  const latest = useCurrentRef(onLoad);
  useEffect(() => {
    const canvas = element.current;
    if (!canvas) {
      return;
    }
    canvas.width = Math.round(width * devicePixelRatio);
    canvas.height = Math.round(height * devicePixelRatio);
    Promise.all([readFile(src), import('./editing.web')])
      .then(([{ file }, { drawFrames }]) => drawFrames(file, canvas))
      .catch(captureException)
      .finally(() => latest.current?.());
  }, [src, width, height]);
  return <canvas ref={element} style={{ width, height, flexShrink: 0 }} />;
}
