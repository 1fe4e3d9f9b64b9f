/*
 * Shows the app's shared buttons, code inputs and form fields in a range of states, grouped into
 * three sections for a gallery page. Every section is a component without props that keeps its
 * sample state in its own hooks, so typing or tapping in one does not redraw the others. The
 * exception is the countdown, which is started through OtpTimerStore and not through local state.
 * The list exported near the end pairs the sections with their titles and is the only thing other
 * modules get from here.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { BackButton } from '../../components/buttons/BackButton';
import { BackOrCloseButton } from '../../components/buttons/BackOrCloseButton';
import { Button } from '../../components/buttons/Button';
import { ConsultationButton } from '../../components/buttons/ConsultationButton';
import { DefaultButton } from '../../components/buttons/DefaultButton';
import { DialogTouchButton } from '../../components/buttons/DialogTouchButton';
import { NextButton } from '../../components/buttons/NextButton';
import { TouchButton } from '../../components/buttons/TouchButton';
import { VioletTouchButton } from '../../components/buttons/VioletTouchButton';
import { InputPIN } from '../../components/code/InputPIN';
import { Timer } from '../../components/code/Timer';
import { Checkbox } from '../../components/inputs/Checkbox';
import { FormTextField } from '../../components/inputs/FormTextField';
import { SearchInput } from '../../components/inputs/SearchInput';
import { Select } from '../../components/inputs/Select';
import { TextField } from '../../components/inputs/TextField';
import { Toggle } from '../../components/inputs/Toggle';
import { Text } from '../../components/Text';
import { useAction } from '../../components/useAction';
import { OtpTimerStore } from '../../stores/OtpTimerStore';
import { wait } from '../../utils/wait';
import type { KitSection } from './kitParts';

/**
 * Fills the handler of samples whose tap should have no effect. It also serves as the submit
 * callback in Inputs, where only the validation that runs before it matters.
 */
const nothing = () => {};

/**
 * The first button counts how often work really starts, so several quick taps show whether a
 * second run can begin while the first is still pending. The others show looks only and do nothing
 * when tapped.
 */
function Buttons() {
  const [runs, setRuns] = useState(0);

  // Raises the count before the wait, so the number moves at the start of a run. The 1.5 seconds
  // then keep the promise pending long enough to see the busy look of the button.
  async function work() {
    // The updater form adds to the latest count, not to the one this closure saw: a run started
    // from a render with 2 still turns 3 into 4.
    setRuns((count) => count + 1);
    await wait(1500);
  }

  // The button shows the pending state itself through loading={busy}, so the action is asked not
  // to bring a spinner.
  const { run, busy } = useAction(work, { spinner: false });

  return (
    <View style={styles.column}>
      <TouchButton title={`Runs once a tap: ${runs}`} onPress={run} loading={busy} bg={Colors.primary} fontColor={Colors.white} />
      <NextButton title="Next" onPress={nothing} />
      <NextButton title="Disabled" onPress={nothing} disabled />
      <View style={styles.wrap}>
        <TouchButton title="Touch" padders onPress={nothing} bg={Colors.disabledPrimary} />
        <TouchButton title="Bordered" padders bordered onPress={nothing} bg={Colors.disabledPrimary} />
        <VioletTouchButton title="Violet" padders onPress={nothing} bg={Colors.bgLightBlue} />
        <DialogTouchButton title="Dialog" padders onPress={nothing} bg={Colors.bgLightBlue} />
      </View>
      <ConsultationButton onPress={nothing}>Consult now</ConsultationButton>
      <ConsultationButton onPress={nothing} disabled>
        Consult later
      </ConsultationButton>
      <DefaultButton text="Default" onPress={nothing} />
      <Button text="Button" onPress={nothing} />
      <View style={styles.wrap}>
        <BackButton title="Small" size="sm" onPress={nothing} />
        <BackButton title="Large" size="lg" icon="arrowBack" onPress={nothing} />
        <BackOrCloseButton onPress={nothing} />
        <BackOrCloseButton onPress={nothing} isCloseIcon size="25" />
      </View>
    </View>
  );
}

/**
 * Start and countdown are not linked by state here: the button calls OtpTimerStore.start() and the
 * Timer gets nothing but a callback.
 */
function Codes() {
  // Two of six digits are filled in from the start, so the half-entered look shows without typing.
  // The second input has a fixed value and no onChange, and the third leaves its digits unknown to
  // this component.
  const [code, setCode] = useState('12');
  return (
    <View style={styles.column}>
      <InputPIN length={6} value={code} onChange={setCode} oneTimeCode label="Code" />
      <InputPIN length={6} value="408213" error label="Wrong code" />
      <InputPIN length={4} secure label="MPIN to try" />
      <View style={styles.wrap}>
        <TouchButton title="Start 90 seconds" padders onPress={() => OtpTimerStore.start()} bg={Colors.disabledPrimary} />
        <Text>
          New request in <Timer onTimeout={nothing} />
        </Text>
      </View>
    </View>
  );
}

/**
 * Only the nickname belongs to the form; the other fields run on useState or on fixed props, so
 * Check does not look at them.
 */
function Inputs() {
  // With the empty default the required rule fails on the first Check: handleSubmit sets the error
  // "Nickname is required" and skips its callback. Once "Mia" is typed, the callback runs.
  const { control, handleSubmit } = useForm({ defaultValues: { nickname: '' } });
  // Starts undefined, so the Select opens with no choice made. The union keeps the state to the
  // values of its two items.
  const [sex, setSex] = useState<'M' | 'F'>();
  // Drives three controls at once. While it is true, the first checkbox and the toggle are on and
  // the disabled checkbox, which gets the negation, is off; changing either of the first two flips
  // all three.
  const [agreed, setAgreed] = useState(true);
  // Only the first search field is tied to this text. The three below it get actAs and a tap
  // handler but no value.
  const [search, setSearch] = useState('Vitamin C');
  return (
    <View style={styles.column}>
      <FormTextField control={control} name="nickname" label="Nickname" placeholder="Nickname" rules={{ required: 'Nickname is required' }} />
      <TouchButton title="Check" onPress={handleSubmit(nothing)} bg={Colors.disabledPrimary} />
      <TextField label="Suffix" optional placeholder="ex. Jr., I, II, III, Sr." />
      <TextField label="Email" defaultValue="maria@mail" error="Invalid format. Please enter valid email address." />
      <TextField label="Mobile number" value="917 123 4567" editable={false} />
      <TextField label="Concern" hideLabel multiline placeholder="type other concern here" />
      <Select
        label="Sex"
        placeholder="Select from the options"
        items={[
          { label: 'Male', value: 'M' },
          { label: 'Female', value: 'F' },
        ]}
        value={sex}
        onChange={setSex}
      />
      <Checkbox checked={agreed} onChange={setAgreed} label="Send me special offers and deals from VeloraMD." />
      <Checkbox checked={!agreed} onChange={nothing} label="Not for me to change" disabled />
      <Toggle label="Special offers" value={agreed} onChange={setAgreed} />
      <SearchInput showIcon value={search} onChangeText={setSearch} />
      <SearchInput actAs="button" showIcon placeholder="Search for an address" onPress={nothing} />
      <SearchInput actAs="rounded" onPress={nothing} />
      <SearchInput actAs="grayedOut" onPress={nothing} />
    </View>
  );
}

/**
 * Content holds the component and not an element, so whoever draws the list mounts it. A new
 * section needs a component that works without props.
 */
export const kitWidgets: KitSection[] = [
  { title: 'Buttons', Content: Buttons },
  { title: 'Codes', Content: Codes },
  { title: 'Fields', Content: Inputs },
];

const styles = StyleSheet.create({
  column: { gap: space(3) },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space(3) },
});
