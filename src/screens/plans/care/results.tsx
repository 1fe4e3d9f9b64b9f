import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { CloseButtonFilled, successCard } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { formatDate } from '../../../utils/dates';
import { CareCard } from './CareCard';

export function VeloraCareTransactionFailed() {
  const navigation = useNavigation();
  const [now] = useState(() => formatDate(new Date(), 'dddd MMM D, YYYY | h:mm A'));
  return (
    <ResultPage
      right={<GetHelp page="Payment Failed" />}
      picture={CloseButtonFilled}
      pictureSize={68}
      title="Payment Failed"
      text={'Were not able to process your payment.\nPlease try again.'}
      notice={
        <>
          <Text font="Gilroy-Bold">No payment was deducted on your account.</Text>
          <Text>If you have concerns with this transaction, please reach out to our Get Help button above.</Text>
        </>
      }
      buttons={[
        { label: 'Try Again', onPress: navigation.goBack },
        { label: 'Back to home page', plain: true, onPress: () => navigation.navigate('Dashboard') },
      ]}
    >
      <DetailRows title="Order Details" rows={[{ label: 'Transaction date', value: now }]} />
    </ResultPage>
  );
}

const leave = () => resetTo('Dashboard', { name: 'VeloraCare', state: { routes: [{ name: 'VeloraCareAvailInfo' }] } });

/** A specimen of the receipt to come. */
export function VeloraCareTransactionSuccess() {
  const navigation = useNavigation();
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
      <View style={styles.card}>
        <CareCard height={140} />
        <View style={styles.foot}>
          <Text font="Gilroy-SemiBold" size="xs" color={Colors.textWarning}>
            Expiry date: {formatDate(now, 'MMM D, YYYY')}
          </Text>
          <Press onPress={() => navigation.navigate('VeloraCare', { screen: 'VeloraCareAvailInfo' })} hitSlop={12}>
            <Text font="Gilroy-Bold" color={Colors.primary}>
              View details
            </Text>
          </Press>
        </View>
      </View>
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

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52, paddingHorizontal: space(4) },
});
