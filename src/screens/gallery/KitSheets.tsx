/*
 * Shows bottom sheets, an option list, date fields and the attachment sheet, with what was picked
 * written back onto the page. Sheets open in two ways: by a flag in state, which has to be cleared
 * when the sheet closes, or by a handle whose present and dismiss are called. The tall sheet is
 * the starting point for stacking, as it can open another sheet, a route or a toast above itself.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { UploadOptionsModal } from '../../components/attachments/UploadOptionsModal';
import { BirthDate } from '../../components/dates/BirthDate';
import { DateFormSelector } from '../../components/dates/DateFormSelector';
import { TextField } from '../../components/inputs/TextField';
import { BottomModal } from '../../components/overlays/BottomModal';
import { BottomSheetModalWithBackDrop } from '../../components/overlays/BottomSheetModalWithBackDrop';
import { dim } from '../../components/overlays/Centered';
import { CustomBackdrop } from '../../components/overlays/CustomBackdrop';
import { OptionList } from '../../components/overlays/OptionList';
import { Sheet } from '../../components/overlays/Sheet';
import type { SheetHandle } from '../../components/overlays/sheetProps';
import { toastError } from '../../components/overlays/toast';
import { Text } from '../../components/Text';
import { Opener, type KitSection } from './kitParts';

/**
 * With `as const` the values keep the types 'M' and 'F', which the state in Sheets asks for,
 * rather than widening to string.
 */
const sexes = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
] as const;

/**
 * Created in Sheets but passed as a route parameter and drawn by that route. goBack therefore
 * leaves the route, and the sheet's own state isn't touched by it.
 */
function ADialog() {
  const navigation = useNavigation();
  return (
    <View style={styles.dialog}>
      <Text>A route over the sheet</Text>
      <Opener label="Leave the route" onPress={navigation.goBack} />
    </View>
  );
}

function Sheets() {
  const navigation = useNavigation();
  // Holds which of the flag-driven sheets is open, so the two exclude each other. The sheets with
  // a handle are not part of it.
  const [open, setOpen] = useState<'usual' | 'options'>();
  const [sex, setSex] = useState<'M' | 'F'>();
  // The last index that the tall sheet reported. It starts at -1, the index that stands for
  // closed; 0 is the resting place at 30% and 1 the one at 70%, where the sheet opens.
  const [at, setAt] = useState(-1);
  // The handles are null until the sheets have mounted, and the optional calls do nothing until
  // then.
  const tall = useRef<SheetHandle>(null);
  const over = useRef<SheetHandle>(null);
  // The first sheet can also close without the Done button, and its onChange then reports -1.
  // Clearing the flag at that point is needed: if it stayed at 'usual', the opener would set the
  // value it already has, nothing would render again and the sheet couldn't be reopened.
  return (
    <View style={styles.openers}>
      <Opener label="Sheet by a flag" onPress={() => setOpen('usual')} />
      <Opener label="Sheet by its handle" onPress={() => tall.current?.present()} />
      <Opener label={`Option list${sex ? `: ${sex}` : ''}`} onPress={() => setOpen('options')} />
      <Text>{`The tall sheet is at ${at}`}</Text>
      <BottomSheetModalWithBackDrop open={open === 'usual'} snapPoints={[240]} onChange={(index) => index === -1 && setOpen(undefined)}>
        <View style={styles.sheet}>
          <Text font="Gilroy-Bold" size="lg">
            A sheet that a flag opens
          </Text>
          <Opener label="Done" onPress={() => setOpen(undefined)} />
        </View>
      </BottomSheetModalWithBackDrop>
      <Sheet ref={tall} snapPoints={['30%', '70%']} index={1} backdrop={CustomBackdrop} onChange={setAt} label="Tall sheet">
        <View style={styles.sheet}>
          <Text font="Gilroy-Bold" size="lg">
            Two resting places
          </Text>
          <TextField label="Note" hideLabel placeholder="Write a note" />
          <Opener label="Another sheet" onPress={() => over.current?.present()} />
          <Opener label="Dialog route" onPress={() => navigation.navigate('TransparentModal', { content: <ADialog />, bgColor: dim.blue })} />
          <Opener label="Error toast" onPress={() => toastError('This shows above the sheet')} />
          <Opener label="Close this sheet" onPress={() => tall.current?.dismiss()} />
        </View>
      </Sheet>
      <BottomSheetModalWithBackDrop ref={over} snapPoints={[200]}>
        <View style={styles.sheet}>
          <Text>A sheet over a sheet</Text>
        </View>
      </BottomSheetModalWithBackDrop>
      <BottomModal
        show={open === 'options'}
        setShow={() => setOpen(undefined)}
        numberOfContents={3}
        content={
          <OptionList
            title="Sex"
            options={sexes}
            selected={sex}
            onSelect={(value) => {
              // Choosing also closes the list. The choice outlives it, so the opener then reads
              // "Option list: M", with the value and not the label, and the list marks it when it
              // opens again.
              setSex(value);
              setOpen(undefined);
            }}
          />
        }
      />
    </View>
  );
}

/**
 * Both BirthDate fields open the same selector, but the second has a fixed date, as a string, so a
 * chosen day appears in the first one alone. The selector and the attachment sheet share one state
 * and can't be open together.
 */
function Fields() {
  const [open, setOpen] = useState<'date' | 'files'>();
  const [date, setDate] = useState<Date>();
  const [file, setFile] = useState('');
  const close = () => setOpen(undefined);
  return (
    <View style={styles.openers}>
      <BirthDate date={date} showDateModal={() => setOpen('date')} />
      <BirthDate date="2015-03-09T00:00:00.000Z" showDateModal={() => setOpen('date')} error />
      <BottomModal
        show={open === 'date'}
        setShow={close}
        numberOfContents={4}
        content={
          <DateFormSelector
            selectedDate={date}
            selectOption={(_, day) => {
              // The day is the second argument of the callback; the first isn't used here.
              setDate(day);
              close();
            }}
          />
        }
      />
      <Opener label="Attachment sheet" onPress={() => setOpen('files')} />
      <Text>{file || 'No file yet'}</Text>
      <UploadOptionsModal
        open={open === 'files'}
        onClose={close}
        onFileSelect={({ name }) => {
          // Keeps just the name and drops the rest of what was selected. An empty name would read
          // as 'No file yet'.
          setFile(name);
          close();
        }}
      />
    </View>
  );
}

export const kitSheets: KitSection[] = [
  { title: 'Sheets', Content: Sheets },
  { title: 'Dates and files', Content: Fields },
];

/**
 * The auto margin centres the dialog in the space that its route gives it.
 */
const styles = StyleSheet.create({
  openers: { gap: space(2) },
  sheet: { gap: space(3), padding: space(5), paddingTop: space(2) },
  dialog: { gap: space(3), margin: 'auto', padding: space(5), borderRadius: radii.card, backgroundColor: Colors.white },
});
