import type { Ref } from 'react';

type Props = { ref: Ref<HTMLVideoElement>; isMirrored: boolean };

/** Fills its parent with a camera's stream. */
export function Viewfinder({ ref, isMirrored }: Props) {
  return (
    <video
      ref={ref}
      autoPlay
      muted
      playsInline
      style={{
        position: 'absolute',
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        scale: isMirrored ? '-1 1' : undefined,
      }}
    />
  );
}
