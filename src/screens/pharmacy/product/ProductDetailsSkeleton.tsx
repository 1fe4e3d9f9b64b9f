/*
 * Holds the place of the product page with shimmering blocks. What is already known is drawn by
 * the same picture and name components as the loaded page, so those parts look alike before and
 * after.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Text } from '../../../components/Text';
import type { CatalogueProduct } from '../../../graphql/CatalogueQueries';
import { ProductName, ProductPicture } from './ProductFacts';

/** A product's page while it loads, with what the list that it was opened from knew of it. */
export function ProductDetailsSkeleton({ known }: { known?: Partial<CatalogueProduct> }) {
  // The pack name decides between the two forms, since it is the heading of the real page. With an
  // id alone, as when no list came before, blocks stand for the picture and the texts as well.
  return (
    <View role="progressbar" aria-label="Loading" style={styles.page}>
      {known?.pack ? (
        <>
          <ProductPicture product={known} />
          <Shimmer width="30%" height={32} />
          <ProductName product={known} />
        </>
      ) : (
        <>
          <Shimmer height={220} radius={radii.panel} />
          <Shimmer width="30%" height={20} />
          <Shimmer width="50%" height={24} />
          <Shimmer width="30%" />
          <Shimmer width="15%" />
        </>
      )}
      <Text font="Gilroy-Bold" size="md">
        Select a pharmacy
      </Text>
      <View style={styles.tabs}>
        <Shimmer width="40%" height={64} radius={radii.card} />
        <Shimmer width="40%" height={64} radius={radii.card} />
      </View>
      <View style={styles.band}>
        <Text font="Gilroy-Bold" size="md">
          Description
        </Text>
      </View>
      <Shimmer width="40%" />
      <Shimmer height={60} />
    </View>
  );
}

/**
 * The page sets the side padding once for its direct children, so the blocks with widths in
 * percent are measured inside it.
 */
const styles = StyleSheet.create({
  page: { gap: space(3), paddingHorizontal: space(4), paddingTop: space(2) },
  tabs: { flexDirection: 'row', gap: space(3) },
  band: { paddingVertical: space(3), borderTopWidth: 1, borderBottomWidth: 1, borderColor: Colors.lighterGray },
});
