import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { lineSlop } from '../../utils/hitSlop';
import { NextButton } from '../buttons/NextButton';
import { Press } from '../buttons/Press';
import { PageFoot } from '../layout/PageFoot';
import { Text } from '../Text';
import type { Busy } from '../useAction';
import { EmailGate } from './EmailGate';
import { Total } from './Total';
import { useSeen } from './useSeen';

type Props = {
  /** The amount as it reads, by the last answer. */
  total: string;
  price: 'asking' | 'failed' | 'known';
  payer: { verifiedEmail: boolean | null; emailAddress: string | null } | undefined;
  label: string;
  canPay: boolean;
  /** While the press is being answered. */
  busy?: Busy;
  onPay: () => void;
  /** Asks for the price again. */
  askAgain: () => void;
  /** Above the amount. */
  children?: ReactNode;
};

/** The amount to pay and the way to pay it. Only the answer to the latest price question can be paid, by who has seen it. */
export function PayFoot({ total, price, payer, label, canPay, busy, onPay, askAgain, children }: Props) {
  const isSeen = useSeen(total);
  return (
    <View style={styles.foot}>
      <PageFoot line>
        {children}
        <Total title="Amount to pay" amount={total} isOld={price !== 'known'} />
        {price === 'failed' && (
          <View style={styles.failed}>
            <Text role="alert" size="xs" color={Colors.danger}>
              We couldn’t read the current price.
            </Text>
            <Press onPress={askAgain} hitSlop={lineSlop}>
              <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
                Try again
              </Text>
            </Press>
          </View>
        )}
        <EmailGate verified={payer?.verifiedEmail} email={payer?.emailAddress} />
        <NextButton title={label} onPress={onPay} disabled={!canPay || !isSeen} busy={busy} />
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { backgroundColor: Colors.white },
  failed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(2), minHeight: 44 },
});
