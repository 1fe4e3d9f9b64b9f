/*
 * Lists the credits on sale and lets the person note how many of each they want. A tap on a row
 * remembers its kind and opens the sheet; "Okay" there comes back through choose(), which closes
 * the sheet and stores the number under the kind's id. The rows then show it as a badge. The
 * numbers live only in this screen's state, and both buttons at the foot open the "coming soon"
 * notice.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { Heading } from '../../../components/layout/Heading';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListMessage } from '../../../components/lists/ListMessage';
import { ListState } from '../../../components/lists/ListState';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { ComingSoon } from '../../../components/overlays/ComingSoon';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import { type AddOnSku, SKUList } from '../../../graphql/SupportQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { AddCreditsBottomModal } from './AddCreditsBottomModal';
import { SkuList } from './SkuList';

/** Credits on sale beside a plan. They can be looked at and counted; buying them comes later. */
export function AdditionalAddOn() {
  const { data, loading, error, refetch } = useFreshQuery(SKUList, { fetchPolicy: 'cache-and-network' });
  // Turns null into undefined, so that the list has one value for "nothing received" and can tell
  // it from an empty list.
  const skus = data?.skuList?.data ?? undefined;
  const sheet = useRef<SheetHandle>(null);
  // The kind that the sheet is about. It is undefined until the first tap, and the sheet has no
  // content until then. It stays set after closing, so choose() knows where the number belongs.
  const [asked, setAsked] = useState<AddOnSku>();
  // Numbers chosen, by the id of the kind. An id without an entry reads as undefined: the sheet
  // then starts at 0. Its key holds both id and number, so for id 7 it goes from "7 undefined" to
  // "7 3" once 3 are chosen, and the stepper starts anew from 3.
  const [counts, setCounts] = useState<Record<number, number>>({});
  const [isSoon, setIsSoon] = useState(false);

  function choose(count: number) {
    // The sheet is opened and closed through its ref and not by state, so it has to be dismissed
    // explicitly here.
    sheet.current?.dismiss();
    // A new object and not a change in place, because React redraws only for a new reference. The
    // list gets the same object as extraData, since the kinds themselves don't change when a
    // number does.
    if (asked && count > 0) setCounts({ ...counts, [asked.id]: count });
  }

  // In a row the badge starts at 2: a single credit passes undefined, as does a kind without a
  // number, because undefined >= 2 is false.
  return (
    <BaseScreen>
      <View style={styles.head}>
        <ProfileHeader viewProfile={false} />
        <Heading title="Add credits for convenience!" size="xl" />
        <Text color={Colors.secondaryBlack}>Extra credits, on top of those in your plan.</Text>
      </View>
      <ListState
        data={skus}
        keyOf={({ id }) => String(id)}
        extraData={counts}
        loading={loading}
        error={error}
        refresh={refetch}
        whileLoading={<ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" style={styles.loading} />}
        whenEmpty={<ListMessage title="There are no add-ons right now" />}
        contentContainerStyle={styles.rows}
        renderItem={(sku) => (
          <SkuList
            sku={sku}
            count={counts[sku.id] >= 2 ? counts[sku.id] : undefined}
            onPress={() => {
              // Set along with opening, so the sheet shows the kind just tapped and not the one
              // before.
              setAsked(sku);
              sheet.current?.present();
            }}
          />
        )}
      />
      {!loading && (
        <PageFoot line>
          <ActionButtons
            actions={[
              { label: 'Skip', plain: true, onPress: () => setIsSoon(true) },
              { label: 'Continue', onPress: () => setIsSoon(true) },
            ]}
          />
        </PageFoot>
      )}
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={[300]} label="How many do you want?">
        {asked && <AddCreditsBottomModal key={`${asked.id} ${counts[asked.id]}`} sku={asked} chosen={counts[asked.id] ?? 0} onChoose={choose} />}
      </BottomSheetModalWithBackDrop>
      <ComingSoon visible={isSoon} setVisible={setIsSoon} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  head: { gap: space(2), paddingHorizontal: space(5) },
  loading: { marginTop: space(10) },
  rows: { paddingHorizontal: space(5), paddingBottom: space(4) },
});
