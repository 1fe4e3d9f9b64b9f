// Contents for dialogs of the consultation's road that no screen opens yet; `phone.goTo('Kit')` shows them.
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { waitingRoomExit } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { showAlert } from '../../platform/alert';
import { ActionButtons } from '../buttons/ActionButtons';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';

/** Whether the patient really leaves the waiting room. */
export const AssignDoctorExit = ({ dismissModal, handleModalClick }: { dismissModal: () => void; handleModalClick: () => void }) => (
  <View style={styles.body}>
    <Picture source={waitingRoomExit} width={119} height={105} />
    <Text role="heading" font="Gilroy-Bold" size={30} align="center">
      Exit waiting room?
    </Text>
    <Text size={16} color={Colors.secondaryBlack} align="center">
      Are you sure you want to exit the waiting room? the doctor may come in any moment now
    </Text>
    <ActionButtons
      actions={[
        { label: 'No, keep waiting', onPress: dismissModal },
        { label: 'Yes, exit waiting room', onPress: handleModalClick, plain: true, color: Colors.red },
      ]}
    />
  </View>
);

/**
 * Shared by the clock, the main button and both links of `ProTipCenterModal`, so these keep one
 * accent colour. `Link` takes it from here and not as a prop, so a link in another colour would
 * need a new prop.
 */
const VIOLET = '#6558F5';

/** Many people wait: the way to a doctor within minutes, or to a better time. */
export function ProTipCenterModal({ onPressContinue, onPressTryLater }: { onPressContinue: () => void; onPressTryLater: () => void }) {
  // The hook renders again when the window changes, so the dialog keeps to 85% of the width after
  // a rotation: 400 points give 340, and 800 give 680. A width read once when the module loads
  // would stay at its first value.
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.body, { width: width * 0.85 }]}>
      <Icon name="clock" size={40} color={VIOLET} />
      <View>
        <Text font="DIN-Next-LT-Arabic-Bold" align="center">
          Estimated waiting time
        </Text>
        <Text font="DIN-Next-LT-Arabic-Bold" size={28} align="center">
          45 min
        </Text>
      </View>
      <Text size={12} color="#788896" align="center">
        {'It looks like there is a high demand right now. \nUse FastPass to have a guaranteed doctor in just 5 minutes'}
      </Text>
      <Link size={14} onPress={() => showAlert({ title: 'Alert', message: 'Feature Coming Soon!' })}>
        Pro Tip: Best time to call
      </Link>
      <ActionButtons actions={[{ label: 'Continue anyway', onPress: onPressContinue, color: VIOLET }]} />
      <Link size={18} onPress={onPressTryLater}>
        I`ll try again later
      </Link>
    </View>
  );
}

/**
 * Underlined text that can be pressed. `hitSlop` adds 8 points to the touch area on each side,
 * since a single line of small text is a low target, and this doesn't move the layout. `children`
 * is typed as a string, so a link holds plain text and no nested elements. `ProTipCenterModal`
 * stands above this constant and may still use it, because it reads it only when it renders, after
 * the whole module has run.
 */
const Link = ({ size, onPress, children }: { size: number; onPress: () => void; children: string }) => (
  <Press onPress={onPress} hitSlop={8} feedback="dim">
    <Text size={size} color={VIOLET} style={styles.link}>
      {children}
    </Text>
  </Press>
);

/** What a doctor within minutes costs at least. */
export const FastPass = () => (
  <View>
    <Text size={13}>Starts at</Text>
    <View style={styles.price}>
      <Text font="Gilroy-Bold" size={20} color={Colors.textDark}>
        PHP 300.00
      </Text>
      <View style={styles.up}>
        <Icon name="arrowLeft" size={18} />
      </View>
    </View>
  </View>
);

/**
 * `body` centres itself in its parent and is capped at the parent's width, so the 85% that
 * `ProTipCenterModal` adds can't push it past a narrower one. `up` turns its content a quarter
 * clockwise, by which an arrow to the left points up and no second icon is needed. The rotation
 * sits on a view around the icon, so the icon itself takes no style.
 */
const styles = StyleSheet.create({
  body: { alignSelf: 'center', alignItems: 'center', gap: space(5), maxWidth: '100%', paddingVertical: space(4) },
  link: { textDecorationLine: 'underline' },
  up: { transform: [{ rotate: '90deg' }] },
  price: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
