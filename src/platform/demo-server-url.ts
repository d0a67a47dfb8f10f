import { Platform } from 'react-native';

/** Where a phone or simulator on this computer finds the demo server. */
export const demoServerUrl = Platform.OS === 'android' ? 'http://10.0.2.2:4400' : 'http://localhost:4400';
