// In a browser the sheet sees for itself whether what lies under the finger is scrolled.
export { ScrollView as SheetScrollView } from 'react-native';
