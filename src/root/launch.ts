export { registerRootComponent as launch } from 'expo';
