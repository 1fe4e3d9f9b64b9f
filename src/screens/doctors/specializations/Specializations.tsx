/*
 * Draws the screen on which a specialization is picked: a row with a close button and a heading,
 * and the shared container in its full layout below. The screen keeps no state and passes nothing
 * but that layout down; leaving it runs what useGoBack returned.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Container } from '../../../components/layout/Container';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { SpecializationContainer } from '../../../components/doctors/SpecializationContainer';

export function Specializations() {
  useScreen();
  const goBack = useGoBack();
  return (
    <BaseScreen enableInactivity>
      <View style={styles.top}>
        <BackOrCloseButton isCloseIcon size="25" onPress={goBack} />
        <Text role="heading" font="Gilroy-Bold" size="lg" color={Colors.textDark}>
          Select a specialization
        </Text>
      </View>
      <Container>
        <View style={styles.all}>
          <SpecializationContainer type="full" />
        </View>
      </Container>
    </BaseScreen>
  );
}

/**
 * The zIndex keeps the top row above the container, which is drawn after it and would otherwise
 * cover it where they overlap.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', padding: space(3), zIndex: 1 },
  all: { flexGrow: 1, marginTop: space(5) },
});
