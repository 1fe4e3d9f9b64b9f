import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import type { PharmacyParams } from '../routes';

/** Opens a product above the page it was chosen on: whoever comes back finds that page as it was. */
export function useProductPage() {
  const navigation = useNavigation();
  return useCallback(
    (product: PharmacyParams['ProductDetails']) => {
      // The second of two quick taps opens nothing more.
      if (navigation.isFocused()) navigation.dispatch(StackActions.push('ProductDetails', product));
    },
    [navigation],
  );
}
