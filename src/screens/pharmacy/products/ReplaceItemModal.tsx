import { useNavigation } from '@react-navigation/native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import type { ProductToAdd } from '../../../services/cartLines';
import { inTurn } from '../../../stores/cartNews';
import { CartStore } from '../../../stores/CartStore';
import { errorText } from '../../../utils/errorText';
import { addOnce, hasLeftCart, patience } from '../parts/addOnce';

type Props = { modalShow: boolean; onCancelPress: () => void; data: ProductToAdd };

/** Puts a product in the place of the cart line that is being replaced. */
export function ReplaceItemModal({ modalShow, onCancelPress, data }: Props) {
  const navigation = useNavigation();
  const { isOos } = useSnapshot(CartStore.store).cartReplaceItem;

  const { run, busy } = useAction(
    async () => {
      const { id } = CartStore.store.cartReplaceItem;
      const over = patience();
      // What can't be added leaves the cart as it was.
      const added = await addOnce(data, over);
      if (added instanceof Error) throw added;
      // The same medicine again has only made its line grow. In doubt both stay.
      if (added._id && added._id !== id) {
        const removal = inTurn([id], () => CartStore.removeProduct([id], () => hasLeftCart(id)));
        await Promise.race([removal, over]);
      }
      return () => navigation.navigate('Cart', { enabledBack: true });
    },
    {
      spinner: false,
      onFailure: (failure) =>
        showAlert({
          title: 'Something went wrong',
          message: errorText(failure),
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
