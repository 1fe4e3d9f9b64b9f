import { Colors } from '../../assets/colors';
import { Text } from '../Text';

/** What a saved ID is good for. */
export const DiscountNote = () => (
  <Text size="xs" color={Colors.textLightGray}>
    You can upload this ID to get discount in your transaction with VLR 2.0
  </Text>
);
