import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/** One screen back. A second tap on a screen that already leaves takes no other screen with it. */
export function useGoBack(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  }, [navigation]);
}
