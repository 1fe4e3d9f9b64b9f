/*
 * The Pharmacy tab: a refreshable list of products, each row with picture, name, brand and
 * strength. Rows don't open anything themselves; they pass their product to the one `open` that
 * the list takes from useOpenProduct, and the popup of that hook is drawn next to the list.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../../assets/colors';
import { Press } from '../../../../components/buttons/Press';
import { NoResult } from '../../../../components/lists/NoResult';
import { Text } from '../../../../components/Text';
import type { FoundProduct } from '../../graphql/SearchQueries';
import { FoundList } from '../FoundList';
import type { Delivery } from '../SearchOptions';
import { ProductPicture } from './ProductPicture';
import { useOpenProduct } from './useOpenProduct';

type Props = { results: readonly FoundProduct[]; defaultLocation: Delivery; refresh: () => Promise<unknown> };

/** All products found. */
export function PharmacyResult({ results, defaultLocation, refresh }: Props) {
  // Called once for the whole list, not per row, so that there is one popup however many rows
  // there are. It must stay above the early return, as hooks can't be skipped.
  const { open, popup } = useOpenProduct(defaultLocation);
  if (results.length === 0) return <NoResult />;
  return (
    <>
      <FoundList data={results} renderItem={(item) => <PharmaSearchItem item={item} onPress={open} />} whenEmpty={<NoResult />} refresh={refresh} />
      {popup}
    </>
  );
}

/**
 * Gives the whole product back on a press, so the same callback serves every row.
 */
function PharmaSearchItem({ item, onPress }: { item: FoundProduct; onPress: (hit: FoundProduct) => void }) {
  return (
    <Press onPress={() => onPress(item)} style={styles.row}>
      <ProductPicture images={item.images} size={64} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" numberOfLines={2}>
          {item.productName}
        </Text>
        <Text font="Gilroy-Bold" size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
          {item.brandName}
        </Text>
        {/* Two strengths of one medicine differ in nothing else. */}
        <Text size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
          {item.packStrength}
        </Text>
      </View>
    </Press>
  );
}

/**
 * The fixed height of 80 leaves 8 above and below the picture of 64.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 80 },
  texts: { flex: 1 },
});
