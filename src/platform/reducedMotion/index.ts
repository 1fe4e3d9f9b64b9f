/** Whether the phone was set to reduced motion when the app started. */
export { useReducedMotion } from 'react-native-reanimated';
