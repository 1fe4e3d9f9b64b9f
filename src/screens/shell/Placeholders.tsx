import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { BackButton } from '../../components/buttons/BackButton';
import { CartButton } from '../../components/header/CartButton';

/** Room for an inbox of the concierge. Nothing leads here at present. */
export const Concierge = () => (
  <BaseScreen>
    <View style={styles.cart}>
      <CartButton />
    </View>
    <View style={styles.page}>
      <BackButton title="Inbox" />
    </View>
  </BaseScreen>
);

/** Room for a presentation of new features. Nothing leads here at present. */
export const Presentation = () => (
  <BaseScreen>
    <View style={styles.page}>
      <BackButton title="Feature Presentation" />
    </View>
  </BaseScreen>
);

const styles = StyleSheet.create({
  cart: { alignItems: 'flex-end', paddingHorizontal: space(5), paddingTop: space(3) },
  page: { paddingHorizontal: space(5) },
});
