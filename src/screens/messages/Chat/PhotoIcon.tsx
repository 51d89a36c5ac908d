import Svg, { Circle, Path } from 'react-native-svg';

/** A camera. */
export function PhotoIcon({ fill }: { fill?: string }) {
  return (
    <Svg width={24} height={24} fill="none" stroke={fill} strokeWidth={1.5} strokeLinejoin="round">
      <Path d="M4.5 7h3l1.6-2.5h5.8L16.5 7h3a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2Z" />
      <Circle cx={12} cy={12.75} r={3.5} />
    </Svg>
  );
}
