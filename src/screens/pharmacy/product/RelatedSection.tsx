/*
 * Asks for the products related to one product, category and place, and shows the first few in a
 * row with a link to them all. The link passes the loaded list on, so the next page needs no
 * request. Loading, failure and an empty answer each have their own look.
 */
import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Heading } from '../../../components/layout/Heading';
import { useRetryAlert } from '../../../components/overlays/useRetryAlert';
import { Text } from '../../../components/Text';
import { PHARMACY_RELATED_ITEMS } from '../../../graphql/ProductQueries';
import type { Position } from '../../../platform/location/position';
import { lineSlop } from '../../../utils/hitSlop';
import { ProductItem } from '../products/ProductItem';
import { useProductPage } from '../products/useProductPage';

type Props = { title: string; productId: string; category: string; place: Position };

/**
 * The row stops here, while the link still carries the whole list.
 */
const FEW = 3;

/** Products that belong to the one on the page. */
export function RelatedSection({ title, productId, category, place }: Props) {
  const navigation = useNavigation();
  const open = useProductPage();
  // A card is a little narrower than half the window: 390 wide gives 195 - 16 = 179. Three of
  // these don't fit, so the row visibly goes on.
  const width = useWindowDimensions().width / 2 - 16;
  const { data, previousData, loading, error, refetch } = useQuery(PHARMACY_RELATED_ITEMS, { variables: { productId, category, ...place } });
  // While a changed place or product is being asked for, the former answer stands in and keeps the
  // link in place. It also remains if that request fails, and then no failure is shown in the
  // list's stead.
  const related = (data ?? previousData)?.pharmacyRelatedItems?.docs ?? [];
  useRetryAlert(error, refetch);

  // Needs an answer that is really empty. Without data the section stays, because the spinner or
  // the failure has to appear in it.
  if (data && !related.length) return null;
  return (
    <View>
      <View style={styles.heading}>
        <Heading title={title} size="lg" style={styles.title} />
        {related.length > 0 && (
          <Press role="link" hitSlop={lineSlop} onPress={() => navigation.navigate('RelatedProducts', { data: related, title })}>
            <Text font="Gilroy-Bold" color={Colors.textBlue}>
              See All
            </Text>
          </Press>
        )}
      </View>
      {loading && <ActivityIndicator size="large" color={Colors.primary} aria-label="Loading" />}
      {error && !related.length && <ListFailure error={error} refresh={refetch} />}
      {!loading && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.row}>
          {related.slice(0, FEW).map((product) => (
            <View key={product._id} style={{ width }}>
              <ProductItem item={product} onPress={open} />
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(4), paddingBottom: space(3) },
  title: { flexShrink: 1 },
  row: { paddingHorizontal: 10 },
});
