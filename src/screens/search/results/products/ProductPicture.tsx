/*
 * Draws a product's picture as a bordered square, the same in the strip and in the list.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '../../../../assets/colors';
import { productDefaultImage } from '../../../../assets/images/images';
import { radii } from '../../../../assets/tokens';
import { Picture } from '../../../../components/Picture';
import type { FoundProduct } from '../../graphql/SearchQueries';

/** A product's latest picture. */
export function ProductPicture({ images, size }: Pick<FoundProduct, 'images'> & { size: number }) {
  // Takes the last entry of `images`. If the list is null or empty the source is undefined, and
  // productDefaultImage is given as the fallback.
  return (
    <Picture source={images?.at(-1)?.signedUrl} fallback={productDefaultImage} width={size} height={size} contentFit="cover" style={styles.picture} />
  );
}

const styles = StyleSheet.create({ picture: { borderWidth: 2, borderRadius: radii.card, borderColor: Colors.lightGray } });
