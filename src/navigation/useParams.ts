import { useRoute } from '@react-navigation/native';

/** The params with which a screen was opened. */
export const useParams = <Name extends keyof ReactNavigation.RootParamList>(_screen: Name) =>
  useRoute().params as ReactNavigation.RootParamList[Name];
