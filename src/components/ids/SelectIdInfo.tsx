import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import { logEvent } from '../../services/AnalyticsLogger';
import { IdCardStore } from '../../stores/IdCardStore';
import { fullName } from '../../utils/names';
import { BaseScreen } from '../BaseScreen';
import { BackButton } from '../buttons/BackButton';
import { NextButton } from '../buttons/NextButton';
import { PendingIdTip } from '../checkout/VeloraTip';
import { DetailRows } from '../layout/DetailRows';
import { PageFoot } from '../layout/PageFoot';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { idTypeToName } from './idTypes';

/** A saved ID, and the way to take it for the checkout. */
export function SelectIdInfo({ card, isOwn }: { card: UserDocument; isOwn: boolean }) {
  const navigation = useNavigation();
  const [tip, setTip] = useState(false);

  function select() {
    IdCardStore.setSelectedIdCard(card);
    navigation.goBack();
  }

  function onSelect() {
    if (card.name === 'pwd_id') logEvent('pwd_added', { event_definition: 'clicked Select' });
    // The provider of medicines checks every ID itself.
    if (IdCardStore.store.activeCheckout === 'pharma' || card.status === 'pending') setTip(true);
    else select();
  }

  return (
    <BaseScreen enableInactivity>
      <ScrollView contentContainerStyle={styles.content}>
        <BackButton icon="back_arrow" size="md" title={card.description ?? ''} />
        <Picture source={card.signedUrl} width="100%" height={200} label={card.description ?? ''} style={styles.picture} />
        <DetailRows
          title="ID Information"
          rows={[
            { label: 'ID Title', value: card.description ?? '' },
            { label: 'ID Number', value: card.number ?? '' },
            { label: 'ID Type', value: idTypeToName(card.name) ?? '' },
            { label: 'ID Owner', value: isOwn ? 'You' : fullName(card.firstName, card.middleName, card.lastName) },
            { label: 'ID Expiration Date', value: card.dateExpiration ? dayjs(card.dateExpiration).format('MMM D, YYYY') : '' },
            { label: 'Status', value: card.status ?? '' },
          ]}
        />
        <Text size="xs" color={Colors.textLightGray}>
          You can upload this ID to get discount in your transaction with VLR 2.0
        </Text>
      </ScrollView>
      <PageFoot line>
        <NextButton title="Select ID" onPress={onSelect} />
      </PageFoot>
      <PendingIdTip visible={tip} setVisible={setTip} onUserAgreed={select} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(5), paddingHorizontal: space(5), paddingBottom: space(5) },
  picture: { borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
});
