import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { ActionButtons } from '../buttons/ActionButtons';
import { PageFoot } from '../layout/PageFoot';
import { useBackGuard } from '../overlays/useBackGuard';
import { Text } from '../Text';

type Props = {
  /** To the order, once the payment has begun: whoever pays again there is asked first. Until then the phone's back key waits as well. */
  goBack?: () => void;
};

/** Stands in a checkout's place while its payment begins and until its outcome is there. */
export function CheckoutProcessingPayment({ goBack }: Props) {
  useBackGuard(() => goBack?.());
  return (
    <View style={styles.page}>
      <View style={styles.wait}>
        <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
          Processing your payment
        </Text>
        <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" />
      </View>
      {goBack && (
        <PageFoot>
          <ActionButtons actions={[{ label: 'Back to the checkout', plain: true, onPress: goBack }]} />
        </PageFoot>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), padding: space(6) },
});
