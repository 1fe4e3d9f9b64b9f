/*
 * Draws the switch for keeping a card and a dialog that asks whether it becomes the primary one.
 * Both states belong to the caller, which opens the question from its own submit. Either answer
 * closes the dialog and goes out through handlePayment as true or false.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { Toggle } from '../../../components/inputs/Toggle';
import { dim } from '../../../components/overlays/Centered';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { Text } from '../../../components/Text';

type Props = {
  willSave: boolean;
  setWillSave: (willSave: boolean) => void;
  /** Whether the question about the primary card shows. */
  open: boolean;
  /**
   * The dialog gets this as its setShow too. A close that comes that way carries no answer, so
   * handlePayment doesn't run.
   */
  setOpen: (open: boolean) => void;
  /** Takes the answer and goes on. */
  handlePayment: (isPrimary: boolean) => void;
};

/** Whether a card is kept for later payments, and as the first choice. */
export function AddCreditCardModal({ willSave, setWillSave, open, setOpen, handlePayment }: Props) {
  // Returns a handler, because answer(false) and answer(true) are called while rendering; the
  // inner function waits for the press.
  const answer = (isPrimary: boolean) => () => {
    // The question closes first, so that it doesn't lie over an alert or a page that the payment
    // leads to.
    setOpen(false);
    handlePayment(isPrimary);
  };
  // The dialog depends on `open` alone, so the question can come with the switch off as well. A
  // tap beside it doesn't close it, because backdropClose is false.
  return (
    <>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" size={16} color={Colors.black}>
            Save Card
          </Text>
          <Text size={12} color={Colors.secondaryBlack}>
            Save card for future payments.
          </Text>
        </View>
        <Toggle label="Save Card" value={willSave} onChange={setWillSave} />
      </View>
      <CenterModal
        show={open}
        setShow={setOpen}
        backdropClose={false}
        width="92%"
        dimColor={dim.blue}
        content={
          <View style={styles.question}>
            <Text color={Colors.secondaryBlack} align="center">
              Would you like to use this as your primary payment method?
            </Text>
            <ActionButtons
              sideBySide
              actions={[
                { label: 'No', plain: true, onPress: answer(false) },
                { label: 'Yes', onPress: answer(true) },
              ]}
            />
          </View>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(4), minHeight: 48 },
  question: { gap: space(5), padding: space(3) },
  texts: { flexShrink: 1, gap: 2 },
});
