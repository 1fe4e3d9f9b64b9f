/*
 * Puts the question before a removal, worded for one line or for the ticked ones. It keeps no
 * state: Cart opens it and acts on the answer.
 */
import { Colors } from '../../../assets/colors';
import { removeCart } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';

type Props = { modalShow: boolean; isMultiple: boolean; onCancelPress: () => void; onSubmitPress: () => void };

/** Asks before lines leave the cart. */
export function RemoveToCartModal({ modalShow, isMultiple, onCancelPress, onSubmitPress }: Props) {
  // isMultiple tells how the removal was started and not how many lines go: a single ticked line
  // gets the plural wording too, hence "product/s".
  return (
    <DialogCard
      open={modalShow}
      picture={removeCart}
      pictureSize={[110, 91]}
      title={isMultiple ? 'Remove product/s?' : 'Remove this product?'}
      text={isMultiple ? 'Are you sure you want to remove this products in your cart?' : 'Are you sure you want to remove this product?'}
      sideBySide
      buttons={[
        { label: 'Cancel', onPress: onCancelPress, plain: true, color: Colors.red },
        { label: 'Yes, remove', onPress: onSubmitPress, color: Colors.red },
      ]}
    />
  );
}
