import { Text } from 'react-native';

/** What Expo itself takes to show a screen. */
export default function Blank() {
  return <Text testID="first-screen">Blank</Text>;
}
