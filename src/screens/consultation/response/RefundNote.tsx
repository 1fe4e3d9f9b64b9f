import { Text } from '../../../components/Text';

/** Nobody has to ask for the money of a request that came to nothing. */
export const RefundNote = () => (
  <Text font="Gilroy-Bold" align="center">
    Your payment will automatically be refunded.
  </Text>
);
