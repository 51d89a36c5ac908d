export { View as BlurView } from 'react-native';
