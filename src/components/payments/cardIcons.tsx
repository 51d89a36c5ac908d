import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { findByBrand } from '@/state/payments/cardGradients';
import {
  AMERICAN_EXPRESS,
  DEFAULT_CARD,
  DINERS_CLUB,
  DISCOVER,
  MASTERCARD,
  VISA,
} from '@/state/payments/constants';

type IconProps = { size?: number };

function Drawing({
  size = 24,
  card,
  children,
}: IconProps & { card?: string; children: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      {card && <Rect y={4} width={24} height={16} rx={2} fill={card} />}
      {children}
    </Svg>
  );
}

const letters = { fill: 'none', strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

const VisaCardIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Path
      d="M2.8 9.2l1.6 5.6 2.8-5.6M10 9.2l-1 5.6M15.6 9.5c-3.4-1.2-4.2 1.5-2.2 2.4s1.2 3.8-2.2 2.6M16.8 14.8l3.4-5.6 1.6 5.6M18 13.2h3.2"
      stroke="#2394BC"
      strokeWidth={1.6}
      {...letters}
    />
    <Path d="M0 8.4h2.8l1 3.4C3 10.2 1.8 9.2 0 8.7z" fill="#EFC75E" />
  </Drawing>
);

const MasterCardIcon = (props: IconProps) => (
  <Drawing {...props} card="#5286F9">
    <Path d="M2 4h10v16H2a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z" fill="#3D6DEB" />
    <Circle cx={9.2} cy={12} r={4.4} fill="#D8143A" />
    <Circle cx={14.8} cy={12} r={4.4} fill="#FFB655" fillOpacity={0.92} />
  </Drawing>
);

const AmexCardIcon = (props: IconProps) => (
  <Drawing {...props} card="#00ADEF">
    <Path
      d="M2.4 14l1.8-4L6 14M3 13h2.4M7.6 14v-4l1.9 3.4 1.9-3.4v4M16.2 10h-2.8v4h2.8M13.4 12h2.4M18 10l3.4 4M21.4 10L18 14"
      stroke="#FFF"
      {...letters}
    />
  </Drawing>
);

const DiscoverCardIcon = (props: IconProps) => (
  <Drawing {...props} card="#EFEFEF">
    <Path d="M24 13v5a2 2 0 0 1-2 2H7c7-1.2 13-3.6 17-7z" fill="#F48120" />
    <Circle cx={12} cy={11.5} r={3} fill="#F48120" />
  </Drawing>
);

const DinersCardIcon = (props: IconProps) => (
  <Drawing {...props} card="#0079BE">
    <Circle cx={10} cy={12} r={4.2} fill="none" stroke="#FFF" strokeWidth={1.3} />
    <Circle cx={14} cy={12} r={4.2} fill="none" stroke="#FFF" strokeWidth={1.3} />
  </Drawing>
);

const DefaultCardIcon = (props: IconProps) => (
  <Drawing {...props} card="#E6E8F2">
    <Rect x={3} y={7} width={5} height={4} rx={1} fill="#F7F7FC" />
    <Path d="M3 15.5h3.3m1.6 0h3.3m1.6 0h3.3m1.6 0H21" stroke="#C2C3CC" strokeWidth={1.6} />
  </Drawing>
);

const CARD_ICONS = {
  [VISA]: VisaCardIcon,
  [MASTERCARD]: MasterCardIcon,
  [AMERICAN_EXPRESS]: AmexCardIcon,
  [DISCOVER]: DiscoverCardIcon,
  [DINERS_CLUB]: DinersCardIcon,
  [DEFAULT_CARD]: DefaultCardIcon,
};

export const getCardIcon = (brand?: string) => findByBrand(CARD_ICONS, brand);
