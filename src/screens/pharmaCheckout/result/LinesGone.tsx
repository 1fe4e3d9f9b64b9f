import { useNavigation } from '@react-navigation/native';
import { useSnapshot } from 'valtio';

import { removeCart } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { ResultPage } from '../../../components/layout/ResultPage';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { goToOrders } from '../../../navigation/navigationRef';
import { CheckoutStore } from '../../../stores/CheckoutStore';

/** Lines of a checkout that are in the cart no longer. */
export type GoneLines = {
  ids: readonly string[];
  /** Known to be ordered; else somebody may have removed them. */
  isOrdered: boolean;
};

/** In the checkout's place: what is left of the order is chosen anew in the cart. */
export function LinesGone({ ids, isOrdered }: GoneLines) {
  const navigation = useNavigation();
  const { orderSummary } = useSnapshot(CheckoutStore.store);
  const goToCart = () => navigation.navigate('Cart', undefined, { merge: true });
  useBackGuard(goToCart);
  const names = orderSummary.flatMap(({ sku }) => sku.flatMap(({ id, brandName }) => (ids.includes(id) && brandName) || []));
  const subject = `${names.join(' and ') || 'Some of it'} ${names.length > 1 ? 'are' : 'is'}`;
  return (
    <BaseScreen>
      <ResultPage
        picture={removeCart}
        title={isOrdered ? `${subject} ordered already` : `${subject} not in your cart any more`}
        text={`${isOrdered ? 'It was paid for elsewhere, such as on another phone' : 'It was ordered or removed meanwhile, here or on another phone'}. Please look at your cart for the rest.`}
        buttons={[
          { label: 'See my cart', onPress: goToCart },
          { label: 'See my orders', plain: true, onPress: goToOrders },
        ]}
      />
    </BaseScreen>
  );
}
