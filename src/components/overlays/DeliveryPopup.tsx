/*
 * Shows a card with two ways on: to the delivery settings, or to put the matter off. It holds no
 * state: a button runs its callback, but `visible` stays in the opener's hands. The same `later`
 * function serves the second button and, unless `staysOpen` is set, the back key.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, radii, shadows, space } from '../../assets/tokens';
import { ActionButtons } from '../buttons/ActionButtons';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Centered, dim } from './Centered';
import { Layer } from './Layer';

type Props = {
  visible: boolean;
  /**
   * Also handed to the layer as its label, which names the dialog for screen readers in browsers.
   */
  headerText: string;
  /** "Go to delivery settings" */
  onConfirm: () => void;
  /** "I'll do it later": leads to the Home page when absent. */
  onClose?: () => void;
  /** Is there at once, and only its buttons close it. */
  staysOpen?: boolean;
};

/** The delivery address is missing, or nobody delivers there. */
export function DeliveryPopup({ visible, headerText, onConfirm, onClose, staysOpen = false }: Props) {
  const navigation = useNavigation();
  // A given `onClose` replaces the navigation, it doesn't run before it. The nested params go down
  // one navigator at a time: Dashboard, Home within it, then HomePage.
  const later = onClose ?? (() => navigation.navigate('Dashboard', { screen: 'Home', params: { screen: 'HomePage' } }));
  return (
    <Layer open={visible} onBack={staysOpen ? undefined : later} motion={staysOpen ? 'none' : 'fade'} label={headerText}>
      <Centered color={dim.black}>
        <View style={styles.card}>
          <Icon name="warning" size={75} color={Colors.red} />
          <View style={styles.texts}>
            <Text role="heading" font="Gilroy-Bold" size={17} align="center" style={styles.title}>
              {headerText}
            </Text>
            <Text color={greys['gray.500']} align="center">
              We are working on expanding your location deliveries.
            </Text>
          </View>
          <ActionButtons
            actions={[
              { label: 'Go to delivery settings', onPress: onConfirm },
              { label: "I'll do it later", onPress: later, plain: true },
            ]}
          />
        </View>
      </Centered>
    </Layer>
  );
}

/**
 * A parent 360 wide gives a card of 324; from about 445 on, the limit of 400 holds.
 */
const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 400,
    minHeight: 350,
    gap: space(3),
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 30,
    paddingVertical: 32,
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  texts: { gap: space(2) },
  title: { lineHeight: 25 },
});
