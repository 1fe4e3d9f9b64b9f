/*
 * Takes a typed code, has the backend verify it for the given question, and hands an accepted
 * voucher to onSuccess before going back. A code that isn't accepted leaves the page open with the
 * reason under the field. That reason can come by two ways: in an answer that declines the
 * voucher, or as a failure of the request; both end in the same `error` state.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Icon } from '../../../components/Icon';
import { TextField } from '../../../components/inputs/TextField';
import { useAction } from '../../../components/useAction';
import { type VerifiedVoucher, VERIFY_VOUCHER, type VoucherQuestion } from '../../../graphql/VoucherQueries';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { client } from '../../../services/client';
import { failureKind } from '../../../services/failure';
import { errorText } from '../../../utils/errorText';

const UNKNOWN_CODE = 'We could not find this promo code. Please try again.';

type Props = {
  /** What the code is to pay for. */
  question: Omit<VoucherQuestion, 'code'>;
  /**
   * Gets the whole answer of the query, with the bin added if the question had one, not just the
   * voucher.
   */
  onSuccess: (voucher: VerifiedVoucher) => void;
  isCloseIcon?: boolean;
};

/** Takes a promo code and asks the backend whether it can be used here. */
export function PromoEntry({ question, onSuccess, isCloseIcon }: Props) {
  const navigation = useNavigation();
  const [code, setCode] = useState('');
  const [error, setError] = useState('');

  // The clear button comes through here as well, so a message about the former code goes away with
  // it.
  function onChange(text: string) {
    setCode(text);
    setError('');
  }

  // Both the Apply button and the keyboard's submit key start this action.
  const { run, busy } = useAction(
    async () => {
      setError('');
      logEventWithDefaultKey('voucher_applied', 'clicked Apply');
      // 'network-only' passes over the cache: whether a code can be claimed may have changed since
      // it was last tried.
      const { data } = await client.query({ query: VERIFY_VOUCHER, variables: { ...question, code }, fetchPolicy: 'network-only' });
      const { data: voucher, message } = data?.verifyVoucher ?? {};
      if (data && voucher?.can_claim) {
        // The follow-up is returned to useAction instead of being run here. In it the voucher is
        // handed on first, while this page is still open.
        return () => {
          // The bin is what VoucherButton later compares with the card in use. An empty bin isn't
          // added, so { bin: '' } in the question gives a voucher that is tied to no card.
          onSuccess({ ...data, ...(question.bin && { bin: question.bin }) });
          navigation.goBack();
        };
      }
      // The voucher's own failure comes first, then the message of the answer, then the fixed
      // text. `||` makes an empty string count as no reason.
      const reason = voucher?.failure?.message || message || 'Unable to claim voucher';
      setError(reason.includes('Voucher does not exist') ? UNKNOWN_CODE : reason);
    },
    // Only the backend can say that there is no such code.
    { onFailure: (failure) => setError(failureKind(failure) === 'refused' ? UNKNOWN_CODE : errorText(failure)) },
  );

  return (
    <KeyboardAvoidingWrapper scrollable={false}>
      <Question title="Enter Promo Code" onBack={navigation.goBack} isCloseIcon={isCloseIcon} button={{ title: 'Apply', onPress: run, busy }}>
        <TextField
          label="Promo code"
          placeholder="Enter promo code here"
          value={code}
          onChangeText={onChange}
          error={error || undefined}
          autoFocus
          autoCapitalize="words"
          autoCorrect={false}
          autoComplete="off"
          onSubmitEditing={run}
          right={
            code ? (
              <HeaderButton label="Clear promo code" onPress={() => onChange('')}>
                <Icon name="close" size={20} />
              </HeaderButton>
            ) : undefined
          }
        />
      </Question>
    </KeyboardAvoidingWrapper>
  );
}
