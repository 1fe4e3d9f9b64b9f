/*
 * Shows how a sign-up for the package ended. The failure page offers a step back or the dashboard;
 * the success page draws a receipt from fixed values and the time at which it was opened. Its two
 * ways on both reach the info page, but "Okay" sets up new routes while the details are opened
 * from the receipt.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { successCard } from '../../../assets/images/images';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { resetTo } from '../../../navigation/navigationRef';
import { formatDate } from '../../../utils/dates';
import { CareCard } from './CareCard';
import { BoughtCard } from '../parts/BoughtCard';
import { PackageFailed } from '../parts/PackageFailed';

export function VeloraCareTransactionFailed() {
  const navigation = useNavigation();
  return <PackageFailed helpPage="Payment Failed" tryAgain={navigation.goBack} goHome={() => navigation.navigate('Dashboard')} />;
}

/**
 * The nested state gives the package's stack the info page as its single route, so the receipt
 * isn't beneath it.
 */
const leave = () => resetTo('Dashboard', { name: 'VeloraCare', state: { routes: [{ name: 'VeloraCareAvailInfo' }] } });

/** A specimen of the receipt to come. */
export function VeloraCareTransactionSuccess() {
  const navigation = useNavigation();
  // The state keeps the moment of the first render. A date made in the body would move on with
  // every later render, and the receipt's time with it.
  const [now] = useState(() => new Date());
  return (
    <ResultPage
      right={<GetHelp page="VeloraCare Transaction Success" />}
      picture={successCard}
      pictureSize={68}
      title="Transaction Success"
      text="Thank you for choosing VeloraMD"
      buttons={[{ label: 'Okay', onPress: leave }]}
    >
      <BoughtCard note={`Expiry date: ${formatDate(now, 'MMM D, YYYY')}`} onDetails={() => navigation.navigate('VeloraCare', { screen: 'VeloraCareAvailInfo' })}>
        <CareCard height={140} />
      </BoughtCard>
      <DetailRows
        title="Transaction Details"
        rows={[
          { label: 'Transaction No.', value: 'SUBSC-220630-00012' },
          { label: 'Transaction date', value: formatDate(now, 'dddd, MMMM D, YYYY h:mm A') },
        ]}
      />
      <DetailRows title="Payment Details" rows={[{ label: 'Amount paid', note: '(incl. VAT)', value: '₱2,999.00' }]} />
    </ResultPage>
  );
}
