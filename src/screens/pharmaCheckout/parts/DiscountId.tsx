import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import { Section } from '../../../components/checkout/Section';
import { SelectIdButton } from '../../../components/ids/SelectIdButton';
import { retryAlert } from '../../../components/overlays/retryAlert';
import { useLatest } from '../../../components/useLatest';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import type { UserDocument } from '../../../graphql/SelectIdQuery';
import { client } from '../../../services/client';
import { Refused } from '../../../services/failure';
import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { IdCardStore } from '../../../stores/IdCardStore';

/** By this the order's documents know which of them prove the discount, and whose ID they are. */
const PROOF = 'discount-id ';

const withoutProof = () => CheckoutStore.setDocuments(CheckoutStore.store.payload.documents.filter(({ id }) => !id?.startsWith(PROOF)));

async function prove({ _id, name, userId }: UserDocument) {
  const { data } = await client.query({ query: FETCH_USER_DATA_V2 });
  const holder = data?.fetchUserDataV2;
  const owner = userId && userId !== holder?._id ? userId : holder?.externalClientId;
  const documents = await uploadOrderDocuments({ type: name === 'sc_id' ? 'SENIOR' : 'PWD', documentNames: [name], userId: owner }, [PROOF + _id]);
  if (!documents.length) throw new Refused('Your ID could not be attached.');
  return documents;
}

/** The ID for a discount. It goes with the order, which is refunded once the ID is checked. */
export function DiscountId() {
  const { prohibitAttachId } = useSnapshot(CheckoutStore.store);
  const { selectedIdCard } = useSnapshot(IdCardStore.store);
  const begin = useLatest();

  async function onChange(card: UserDocument) {
    CheckoutStore.setProhibitVoucher(true);
    if (CheckoutStore.store.payload.documents.some(({ id }) => id === PROOF + card._id)) return;
    const isAsked = begin();
    withoutProof();
    CheckoutStore.setDiscountIdLoading(true);
    try {
      const documents = await prove(card);
      if (isAsked()) CheckoutStore.setDocuments([...CheckoutStore.store.payload.documents, ...documents]);
    } catch (failure) {
      if (!isAsked()) return;
      // Nobody believes that an ID goes along which the pharmacy never got.
      IdCardStore.setSelectedIdCard(null);
      retryAlert(failure, () => IdCardStore.setSelectedIdCard(card));
    } finally {
      if (isAsked()) CheckoutStore.setDiscountIdLoading(false);
    }
  }

  const takeBack = useEffectEvent(() => {
    begin();
    withoutProof();
    CheckoutStore.setDiscountIdLoading(false);
    CheckoutStore.setProhibitVoucher(false);
  });
  // Removed here, or dropped by the other kind of checkout.
  useEffect(() => {
    if (!selectedIdCard) takeBack();
  }, [selectedIdCard]);

  // Whoever leaves the checkout doesn't wait for it any more.
  useEffect(() => () => CheckoutStore.setDiscountIdLoading(false), []);

  return (
    <Section title="Attach ID" titleSize="xl" about="For benefits & discounts">
      <SelectIdButton activeCheckout="pharma" isProhibited={prohibitAttachId} onChange={(card) => void onChange(card)} />
    </Section>
  );
}
