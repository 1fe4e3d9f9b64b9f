/*
 * Shows a page with a back button, its heading and a notice in the middle; it loads no data.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { BackOrCloseButton } from '../../components/buttons/BackOrCloseButton';
import { useGoBack } from '../../components/buttons/useGoBack';
import { Text } from '../../components/Text';

export function Favorites() {
  const goBack = useGoBack();
  return (
    <BaseScreen enableInactivity>
      <View style={styles.top}>
        <BackOrCloseButton onPress={goBack} />
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          Favorites
        </Text>
      </View>
      <View style={styles.middle}>
        <Text font="Gilroy-Bold" size="2xl" color={Colors.secondaryBlack}>
          Coming soon!
        </Text>
      </View>
    </BaseScreen>
  );
}

/**
 * flex: 1 gives the middle all the height the top block leaves, so the notice is centred in that
 * rest and not on the whole screen.
 */
const styles = StyleSheet.create({
  top: { padding: space(4), gap: space(2) },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
