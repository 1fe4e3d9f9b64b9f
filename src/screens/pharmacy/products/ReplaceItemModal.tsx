/*
 * Asks whether a chosen product should take the place of a line in the cart, and makes the
 * exchange on a yes. The line to replace is no prop: it is read from `cartReplaceItem` in
 * CartStore, which has to be set before the dialog is confirmed. The new product is added first
 * and the old line is removed after it. Success leads to the cart, failure to an alert whose
 * button goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import type { ProductToAdd } from '../../../services/cartLines';
import { CartStore } from '../../../services/CartStore';
import { cart } from '../cart/cart';

type Props = { modalShow: boolean; onCancelPress: () => void; data: ProductToAdd };

/** Puts a product in the place of the cart line that is being replaced. */
export function ReplaceItemModal({ modalShow, onCancelPress, data }: Props) {
  const navigation = useNavigation();
  const { isOos } = useSnapshot(CartStore.store).cartReplaceItem;

  const { run, busy } = useAction(
    async () => {
      // Read from the store itself and before the wait, so a change during the adding can't alter
      // which line goes. With id 'a', an answer for line 'b' removes 'a'; an answer for line 'a'
      // removes nothing.
      const { id } = CartStore.store.cartReplaceItem;
      // What can't be added leaves the cart as it was.
      const added = await CartStore.addProduct(data);
      // `addProduct` can hand its failure back as a value. Thrown here, it reaches `onFailure`.
      if (added instanceof Error) throw added;
      // The same medicine again has only made its line grow. In doubt both stay.
      if (added.addToCart && added.addToCart._id !== id) void cart.remove([id]);
      return () => navigation.navigate('Cart', { enabledBack: true });
    },
    {
      spinner: false,
      onFailure: () =>
        showAlert({
          title: 'Something went wrong',
          message: CartStore.store.failedErrorMessage,
          buttons: [{ text: 'Go back', onPress: () => navigation.goBack() }],
        }),
    },
  );

  return (
    <DialogCard
      open={modalShow}
      title={isOos ? 'Item Replacement' : 'Are you sure to replace your item?'}
      text={
        isOos
          ? 'This item is not part of your prescription. Proceed?'
          : 'Are you sure to replace the current item in cart with your selected product?'
      }
      align={isOos ? 'left' : 'center'}
      sideBySide
      buttons={[
        { label: 'No, Cancel', onPress: onCancelPress, plain: true, color: Colors.red, disabled: Boolean(busy) },
        { label: 'Replace item', onPress: run, loading: busy },
      ]}
    />
  );
}
