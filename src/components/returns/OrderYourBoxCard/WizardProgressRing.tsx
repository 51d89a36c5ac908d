import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useAppSelector } from '@/hooks/core/store';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';
import { MivoBoxIcon } from '../drawings';

const RING_SIZE = 160;
const BUBBLE_SIZE = 34;

const TRACK = 'M49.5 149.5a70 70 0 1 1 99 0';
const BAG = 'M79 87h40l4 39H75zM90 96V82a9 9 0 0 1 18 0v14';

/** How much of the wizard is done; a box once all of it is. */
export function WizardProgressRing({ scale = 1 }: { scale?: number }) {
  const percent = useAppSelector(wizardCompletion.selectWizardProgress);
  const isCompleted = useAppSelector(wizardCompletion.selectWizardCompleted);
  if (isCompleted) {
    return <MivoBoxIcon />;
  }
  const angle = (260 * percent) / 100 - 218;
  return (
    // A transform does not change the layout: the negative margin takes back the room that is left.
    <View style={{ margin: ((scale - 1) * RING_SIZE) / 2, transform: [{ scale }] }}>
      <ProgressRingIcon progress={percent / 100} />
      <View style={[styles.band, { transform: [{ rotate: `${angle}deg` }] }]}>
        <View style={styles.pointer} />
        <View style={styles.bubble}>
          <SemiBoldText
            fontSize={12}
            color={COLORS.white}
            style={{ transform: [{ rotate: `${-angle}deg` }] }}
          >
            {Math.round(percent)}
            <SemiBoldText fontSize={9} color={COLORS.white}>
              %
            </SemiBoldText>
          </SemiBoldText>
        </View>
      </View>
    </View>
  );
}

export function SmallWizardProgressRing() {
  return <WizardProgressRing scale={0.7} />;
}

function ProgressRingIcon({ progress }: { progress: number }) {
  const disc = useTheme(COLORS.grey2, COLORS.grey22);
  const bag = useTheme(COLORS.primary, COLORS.white);
  return (
    <Svg width={RING_SIZE} height={RING_SIZE} viewBox="20 30 160 130" aria-hidden>
      <Path d={TRACK} fill="none" stroke="#414141" strokeDasharray="1 1" />
      <Circle cx={99} cy={100} r={60} fill={disc} />
      <Path
        d={BAG}
        fill="none"
        stroke={bag}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle
        cx={99}
        cy={100}
        r={70}
        fill="none"
        stroke={COLORS.primary}
        strokeWidth={2}
        strokeDasharray={`${10 + 323 * progress} 1000`}
        transform="rotate(134 99 100)"
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 60, width: RING_SIZE, height: 40, justifyContent: 'center' },
  bubble: {
    position: 'absolute',
    right: -36,
    width: BUBBLE_SIZE,
    height: BUBBLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUBBLE_SIZE / 2,
    backgroundColor: COLORS.primary,
  },
  pointer: {
    position: 'absolute',
    right: -6,
    width: 8,
    height: 8,
    backgroundColor: COLORS.primary,
    transform: [{ scaleY: 0.6 }, { rotate: '45deg' }],
  },
});
