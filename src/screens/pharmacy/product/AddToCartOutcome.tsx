/*
 * Shows one of two notices after something was added to the cart: a short one for success, a
 * longer one for failure. Flags in `ProductReplacementStore` open them, and the failure's text
 * comes from `CartStore`. The same setter closes a notice whether the modal calls it or the timer
 * in `Notice` does, so the store remains the one place that knows what is open.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { errorCard, productDefaultImage, toggleCheck } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { Heading } from '../../../components/layout/Heading';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { CartStore } from '../../../services/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';

/** How adding to the cart went, on the page that was added from. Both notices close by themselves. */
export function AddToCartOutcome() {
  // The stores are shared by all pages, and pages further down the stack may still be mounted.
  // Without this check, each of them that holds this component would show the notice as well.
  const isFocused = useIsFocused();
  const { showSuccessAddToCart, showFailedAddToCart, selectedProduct } = useSnapshot(ProductReplacementStore.store);
  const { failedErrorMessage } = useSnapshot(CartStore.store);
  return (
    <>
      <CenterModal
        fades
        show={showSuccessAddToCart && isFocused}
        setShow={ProductReplacementStore.setShowSuccessAddToCart}
        content={
          <Notice ms={1000} title="Item added to your cart" close={ProductReplacementStore.setShowSuccessAddToCart}>
            <AddedPicture image={selectedProduct.images?.[0]?.signedUrl} />
          </Notice>
        }
      />
      <CenterModal
        fades
        show={showFailedAddToCart && isFocused}
        setShow={ProductReplacementStore.setShowFailedAddToCart}
        content={
          <Notice ms={3000} title="Something went wrong" text={failedErrorMessage} close={ProductReplacementStore.setShowFailedAddToCart}>
            <Picture source={errorCard} width={80} height={80} />
          </Notice>
        }
      />
    </>
  );
}

/**
 * `close` takes nothing but false: a notice can end itself, never open itself.
 */
type NoticeProps = { ms: number; title: string; text?: string; close: (shows: false) => void; children: ReactNode };

/**
 * An empty text is left out through a null, as React Native accepts strings only inside of a Text.
 */
function Notice({ ms, title, text, close, children }: NoticeProps) {
  // The time starts when the notice mounts: 1000 ms for success, 3000 ms for failure. The cleanup
  // stops the timer if the notice goes earlier, so that it can't close a later one. `close` should
  // keep its identity between renders, as the setters passed here do, or each render would start
  // the time anew.
  useEffect(() => {
    const timer = setTimeout(() => close(false), ms);
    return () => clearTimeout(timer);
  }, [ms, close]);
  return (
    <View role="alert" style={styles.notice}>
      {children}
      <Heading title={title} size="lg" align="center" />
      {text ? <Text align="center">{text}</Text> : null}
    </View>
  );
}

function AddedPicture({ image }: { image?: string | null }) {
  // Without a picture, be it null, undefined or an empty address, a green cart icon stands alone.
  // With one, the check mark is laid over its corner.
  if (!image) return <Icon name="cartPlus" size={72} color={Colors.green} />;
  return (
    <View>
      <Picture source={image} width={96} height={96} fallback={productDefaultImage} style={styles.picture} />
      <Picture source={toggleCheck} width={28} height={28} style={styles.check} />
    </View>
  );
}

/**
 * The negative offsets let the check mark reach 8 beyond the picture's lower right corner.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space(4), minWidth: 240, padding: space(5) },
  picture: { borderRadius: radii.card },
  check: { position: 'absolute', right: -8, bottom: -8 },
});
