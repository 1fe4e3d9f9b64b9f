/*
 * Tells the person that the account exists and asks whether to verify the e-mail address now. It
 * holds no state: `open` comes from the owner, and each of the three controls only calls `close`.
 * The owner has to set `open` to false in answer, or the card stays up.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { registeredSuccess, veloraCareColored } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Centered } from '../../../components/overlays/Centered';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Layer } from '../../../components/overlays/Layer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * `close` carries the choice in its argument: left out, it means "not now", which `Registration`
 * turns into false by its default.
 */
type Props = {
  /**
   * The owner's `registered` state, set once the submission has ended with the person signed in.
   */
  open: boolean;
  /** With true, the person wants to verify the e-mail address now. */
  close: (verifyEmail?: boolean) => void;
};

/** The end of every registration. */
export function RegistrationSuccessModal({ open, close }: Props) {
  // Read through the hook, so the card follows a rotation or a resized window.
  const { width } = useWindowDimensions();
  // The handlers wrap `close` in a function, so that nothing a button may pass to `onPress` can be
  // taken for `verifyEmail`.
  return (
    <Layer open={open} label="You are now registered">
      <Centered>
        <View style={[styles.card, { width: width * 0.95 }]}>
          <CloseCross onPress={() => close()} inCorner size={15} />
          <Picture source={veloraCareColored} width={160} height={48} label="VeloraMD" />
          <Picture source={registeredSuccess} width={200} height={160} />
          <View style={styles.texts}>
            <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
              You are now registered to{' '}
              <Text font="Gilroy-Bold" size="2xl" color={Colors.primary}>
                VeloraMD!
              </Text>
            </Text>
            <Text color={Colors.secondaryBlack} align="center">
              Please remember to verify your email address to enjoy our services.
            </Text>
          </View>
          <View style={styles.buttons}>
            <TouchButton title="Okay, got it!" bg={Colors.primary} fontColor={Colors.white} onPress={() => close()} />
            <TouchButton title="Verify my email address now" onPress={() => close(true)} />
          </View>
        </View>
      </Centered>
    </Layer>
  );
}

/**
 * `maxWidth` caps the 95 percent set above: a window 360 wide gives a card of 342, while one of
 * 800 would give 760 and is held at 420.
 */
const styles = StyleSheet.create({
  card: {
    maxWidth: 420,
    alignItems: 'center',
    gap: space(5),
    paddingHorizontal: space(6),
    paddingTop: space(10),
    paddingBottom: space(5),
    borderRadius: radii.panel,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  texts: { gap: space(2) },
  buttons: { alignSelf: 'stretch', gap: space(1) },
});
