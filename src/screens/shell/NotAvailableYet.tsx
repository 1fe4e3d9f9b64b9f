import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../../components/Text';

/** Says honestly that the area behind a route isn't there yet, and leads back. */
export function NotAvailableYet() {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Text font="Gilroy-Bold" size="2xl" align="center">
        We are still building this
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        This part of VeloraMD is not ready yet.
      </Text>
      {navigation.canGoBack() && (
        <Pressable role="button" style={styles.button} onPress={() => navigation.goBack()}>
          <Text font="Gilroy-Bold" size="md" color={Colors.white}>
            Go back
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24, backgroundColor: Colors.white },
  button: { marginTop: 12, paddingHorizontal: 32, height: 48, justifyContent: 'center', borderRadius: 24, backgroundColor: Colors.primary },
});
