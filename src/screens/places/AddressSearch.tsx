/*
 * Turns typed text into a place and hands it to the map. `usePredictions` supplies matches for the
 * text; a tap on one fetches its position and full address, stores them as the current location
 * and opens the map there. Someone can also go to the map without a match. `isUnderWay` ties this
 * to the address form: as long as the store holds an address being added or edited, the map is
 * told so, or is simply returned to.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Fonts } from '../../assets/fonts';
import { greys, space, textSizes } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { Press } from '../../components/buttons/Press';
import { Icon } from '../../components/Icon';
import { KeyboardAvoidingWrapper } from '../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../components/layout/PageFoot';
import { ListFailure } from '../../components/lists/ListFailure';
import { Text } from '../../components/Text';
import { useAction } from '../../components/useAction';
import { LocationStore } from '../../stores/LocationStore';
import { placeDetails, type Prediction } from './placeSearch';
import { usePredictions } from './usePredictions';

/** Whether the search belongs to an address that is being added or edited. */
const isUnderWay = () => LocationStore.store.FullAddressDetails !== null;

/** Finds a place by its name and shows it on the map. */
export function AddressSearch() {
  const navigation = useNavigation();
  const [text, setText] = useState('');
  const { predictions, loading, error, refetch } = usePredictions(text);

  // Nothing is stored before the details have arrived, so a failed lookup leaves the current
  // location as it was.
  const pick = useAction(async ({ place_id, structured_formatting }: Prediction) => {
    const { position, fullAddress } = await placeDetails(place_id);
    // The name is the main text of the tapped row, so the map shows the place under the name that
    // was chosen.
    const place = { name: structured_formatting.main_text, fullAddress };
    LocationStore.setCurrentLocation({ Longlat: position, AddressDetails: place });
    // The place travels in the params as well as in the store. When no address is under way,
    // spreading `false` adds nothing and the flag is absent rather than false.
    return () => navigation.navigate('AddressMap', { found: { position, place }, ...(isUnderWay() && { isAddEditAddressSearch: true }) });
  });

  /** The map of an address that is being added or edited lies beneath, with its pin where it was left. */
  function selectFromMap() {
    if (isUnderWay()) navigation.goBack();
    else navigation.navigate('AddressMap', {});
  }

  // What stands in the list's place, seen only while there are no predictions. A failure is
  // therefore not shown over matches that are still there. It is checked before loading, so it
  // also stays in view during another attempt if `error` is still set.
  function instead() {
    if (text === '') return <Hint>Search for address and save it here for quick and easy reference</Hint>;
    if (error) return <ListFailure error={error} refresh={async () => refetch()} />;
    if (loading) return <ActivityIndicator color={Colors.primary} accessibilityLabel="Loading" style={styles.loading} />;
    // One letter is too little to say that nothing was found: " a " trims to length 1 and shows
    // nothing, "ab" has 2 and gets the hint.
    return text.trim().length < 2 ? null : <Hint>No place found. Try another name, or select it from the map.</Hint>;
  }

  // The list doesn't sit in a scrolling wrapper, since it scrolls by itself; the foot stays below
  // it, above the keyboard. As in other lists under a text field, "handled" lets the first tap
  // choose a row.
  return (
    <BaseScreen>
      <View style={styles.field}>
        <Press aria-label="Go back" feedback="dim" onPress={navigation.goBack} style={styles.back}>
          <Icon name="back_arrow" size={24} color={greys['dark.300']} />
        </Press>
        <Icon name="location-pin" size={24} color={Colors.red} />
        <TextInput
          value={text}
          onChangeText={setText}
          placeholder="Deliver To"
          placeholderTextColor={greys['gray.500']}
          aria-label="Deliver To"
          returnKeyType="search"
          allowFontScaling={false}
          autoCorrect={false}
          autoFocus
          style={styles.input}
        />
      </View>
      <KeyboardAvoidingWrapper scrollable={false}>
        <FlatList
          data={predictions}
          keyExtractor={({ place_id }) => place_id}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <Row {...item} onPress={() => pick.run(item)} />}
          ListEmptyComponent={instead()}
        />
        <PageFoot>
          <Press onPress={selectFromMap} style={styles.fromMap}>
            <Icon name="location-pin" size={24} color={Colors.red} />
            <Text font="Gilroy-Bold" size="md">
              Select from maps
            </Text>
          </Press>
        </PageFoot>
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

/**
 * Takes a plain string, so that the whole hint is one centred text.
 */
const Hint = ({ children }: { children: string }) => (
  <Text font="Gilroy-Bold" size="md" align="center" style={styles.hint}>
    {children}
  </Text>
);

function Row({ structured_formatting: { main_text, secondary_text }, onPress }: Prediction & { onPress: () => void }) {
  // A view in a row doesn't shrink by default in React Native, so a long name would run past the
  // edge. The width is therefore worked out: on a window 360 wide, 300 less `space(8)` is left for
  // the text. The hook renders the row again when the window changes, as on rotation.
  const { width } = useWindowDimensions();
  return (
    <Press feedback="light" onPress={onPress} style={styles.row}>
      <Icon name="location-pin" size={24} color={Colors.secondaryBlack} />
      <View style={{ width: width - 60 - space(8), gap: 2 }}>
        <Text font="Gilroy-Bold" size="md" numberOfLines={3}>
          {main_text}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          {secondary_text}
        </Text>
      </View>
    </Press>
  );
}

/**
 * `flexGrow` on the list stretches its content to the full height. Without it the automatic
 * margins of `hint` would have no free space to share.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 56, paddingRight: space(4), backgroundColor: Colors.lightGrayer },
  back: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  input: { flex: 1, minWidth: 0, height: 48, padding: 0, fontFamily: Fonts['Gilroy-Medium'], fontSize: textSizes.md, color: Colors.black, outlineWidth: 0, outlineStyle: 'solid' },
  list: { flexGrow: 1, paddingVertical: space(2) },
  // In the middle of what the keyboard leaves free.
  hint: { marginVertical: 'auto', paddingHorizontal: space(10) },
  loading: { marginTop: space(10) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 60, paddingHorizontal: space(5), paddingVertical: space(2) },
  fromMap: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    minHeight: 48,
    borderRadius: 24,
    backgroundColor: Colors.lightGrayer,
  },
});
