/*
 * Shows the list that the related section hands over in the navigation params, without a query of
 * its own.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BaseScreen } from '../../../components/BaseScreen';
import { useParams } from '../../../navigation/useParams';
import { ProductGrid } from '../products/ProductGrid';
import { ProductHeader } from './ProductHeader';

/** All products that belong to one. Whichever is chosen takes its page. */
export function RelatedProducts() {
  const navigation = useNavigation();
  const { data, title } = useParams('RelatedProducts');
  // The comparison gives false for an empty or missing list; a bare length of 0 would be rendered
  // as text outside a text component, which React Native refuses.
  return (
    <BaseScreen>
      <ProductHeader title={title} />
      <View style={styles.products}>{data?.length > 0 && <ProductGrid products={data} onPress={(product) => navigation.navigate('ProductDetails', product)} />}</View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ products: { flex: 1, paddingHorizontal: 10, paddingTop: 8 } });
