import { useRef } from 'react';
import { useSnapshot } from 'valtio';

import { Section } from '../../../components/checkout/Section';
import { SelectIdButton } from '../../../components/ids/SelectIdButton';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import type { UserDocument } from '../../../graphql/SelectIdQuery';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { IdCardStore } from '../../../stores/IdCardStore';
import { errorText } from '../../../utils/errorText';

/** By this the order's documents know which of them prove the discount. */
const PROOF = 'discount-id';

const withoutProof = () => CheckoutStore.setDocuments(CheckoutStore.store.payload.documents.filter(({ id }) => id !== PROOF));

async function attach({ name, userId }: UserDocument) {
  const { data } = await client.query({ query: FETCH_USER_DATA_V2 });
  const holder = data?.fetchUserDataV2;
  const owner = userId && userId !== holder?._id ? userId : holder?.externalClientId;
  return uploadOrderDocuments({ type: name === 'sc_id' ? 'SENIOR' : 'PWD', documentNames: [name], userId: owner }, [PROOF]);
}

/** The ID for a discount. It goes with the order, which is refunded once the ID is checked. */
export function DiscountId() {
  const { prohibitAttachId } = useSnapshot(CheckoutStore.store);
  const latest = useRef<string>(undefined);

  async function onChange(card: UserDocument) {
    if (latest.current === card._id) return;
    latest.current = card._id;
    CheckoutStore.setProhibitVoucher(true);
    withoutProof();
    try {
      const documents = await attach(card);
      if (latest.current === card._id) CheckoutStore.setDocuments([...CheckoutStore.store.payload.documents, ...documents]);
    } catch (failure) {
      if (latest.current !== card._id) return;
      // Nobody believes that an ID goes along which the pharmacy never got.
      IdCardStore.setSelectedIdCard(null);
      onCancel();
      showAlert({ title: 'Something went wrong', message: errorText(failure) });
    }
  }

  function onCancel() {
    latest.current = undefined;
    withoutProof();
    CheckoutStore.setProhibitVoucher(false);
  }

  return (
    <Section title="Attach ID" about="For benefits & discounts">
      <SelectIdButton activeCheckout="pharma" isProhibited={prohibitAttachId} onChange={(card) => void onChange(card)} onCancel={onCancel} />
    </Section>
  );
}
