/*
 * Shows the stored expiry as month and year and opens a sheet to choose another. The form owns the
 * value: the choice goes up through `onChange` as ISO text and comes back as `value`. Only whether
 * the sheet is open is kept here.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { Colors } from '../../../assets/colors';
import { DateChoice } from '../../../components/dates/DateChoice';
import { FieldButton } from '../../../components/inputs/FieldButton';
import { BottomModal } from '../../../components/overlays/BottomModal';
import { ageRestriction } from '../../../utils/CommonUtils';
import { formatDay, storedDay } from '../../../utils/dates';

type Props = {
  value: string;
  onChange: (date: string) => void;
  /** Offers months from now on, in place of any day. */
  comingMonths?: boolean;
};

/** When an ID ends; many have no end. */
export function ExpiryField({ value, onChange, comingMonths = false }: Props) {
  const [open, setOpen] = useState(false);
  const day = storedDay(value);

  function show() {
    // The keyboard may still be up from a text field of the same form.
    Keyboard.dismiss();
    setOpen(true);
  }

  function choose(date: Date) {
    setOpen(false);
    onChange(date.toISOString());
  }

  // With `comingMonths` absent this is `undefined`, which spreads to no props at all, so
  // DateChoice keeps its own defaults.
  const wheel = comingMonths ? { monthOnly: true, minimumDate: ageRestriction(0) } : undefined;
  return (
    <>
      <FieldButton label={comingMonths ? 'ID Expiration date (Optional)' : 'ID Expiration Date'} optional={!comingMonths} value={formatDay(day, 'MM/YY')} placeholder="MM/YY" icon="calendar" iconColor={Colors.primary} open={open} onPress={show} />
      <BottomModal
        show={open}
        setShow={setOpen}
        numberOfContents={4}
        content={<DateChoice {...wheel} title="Select Expiration Date" from={day} onChoose={choose} />}
      />
    </>
  );
}
