import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { Text } from '../../../components/Text';

type Props = {
  /** To the order, once its payment has begun. Until then the phone's back key waits as well. */
  goBack?: () => void;
};

/** Over the checkout while the order is placed: it shows, and nothing of it can be changed. */
export function PayAndConfirmLoading({ goBack }: Props) {
  useBackGuard(() => goBack?.());
  return (
    <View accessibilityViewIsModal style={[StyleSheet.absoluteFill, styles.page]}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Loading" />
        <Text role="status" font="Gilroy-Bold" size="md" color={Colors.white}>
          Processing your payment
        </Text>
        {goBack && <TouchButton title="Back to the checkout" onPress={goBack} bg="transparent" fontColor={Colors.white} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
  box: { alignItems: 'center', gap: space(4), padding: space(6), borderRadius: radii.panel, backgroundColor: '#000000B0' },
});
