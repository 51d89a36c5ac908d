import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/Icon/Icon';
import { MenuRow, type MenuRowProps, type RowIconProps } from '@/ui/MenuRow/MenuRow';

export function Chevron({ fill }: RowIconProps) {
  return <Icon name="chevronRight2" size={20} color={fill} />;
}

type Props = Omit<MenuRowProps, 'text'> & { title: string };

export function SettingsRow({ title, RightComponent = Chevron, style, ...row }: Props) {
  return (
    <MenuRow {...row} text={title} RightComponent={RightComponent} style={[styles.row, style]} />
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 2 } });
