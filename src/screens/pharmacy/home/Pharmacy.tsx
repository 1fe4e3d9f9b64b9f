/*
 * Puts together the pharmacy's home from header, banners and categories, and looks after what must
 * be reset around a visit. The default address is read once here and handed to the header. A popup
 * over the page answers to the navigation parameters.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { DeliveryPopup } from '../../../components/overlays/DeliveryPopup';
import { useParams } from '../../../navigation/useParams';
import { CartStore } from '../../../services/CartStore';
import { useDefaultLocation } from '../../../services/useDefaultLocation';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { MedicineCategories } from '../categories/MedicineCategories';
import { BannerAds } from './BannerAds';
import { PharmacyHeader } from './PharmacyHeader';

/** Whoever comes or goes here neither checks out nor replaces a line of the cart. */
function beginAnew() {
  CheckoutStore.setIsAddressCheckout(false);
  CartStore.setCartReplaceItem({ id: '', isOos: false });
}

export function Pharmacy() {
  const navigation = useNavigation();
  const params = useParams('Pharmacy');
  const { address, loading } = useDefaultLocation();
  // The address screens return to this page with news of their own.
  const [noticed, setNoticed] = useState<typeof params>();

  // `beginAnew` runs when the page gains focus and, as the cleanup, when it loses it or unmounts.
  // The empty dependency list keeps the callback the same, so that a mere render doesn't reset the
  // stores.
  useFocusEffect(
    useCallback(() => {
      beginAnew();
      return beginAnew;
    }, []),
  );

  // Remembers the very parameters object that was confirmed. The popup compares by identity, so it
  // stays away on the way back, yet appears again when a new object arrives with
  // `hasDefaultLocation`, even one with equal contents.
  function goToSettings() {
    setNoticed(params);
    navigation.navigate('Address');
  }

  return (
    <BaseScreen>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <PharmacyHeader address={address} loading={loading} />
        <BannerAds />
        <MedicineCategories />
      </ScrollView>
      <DeliveryPopup visible={Boolean(params?.hasDefaultLocation) && noticed !== params} headerText={params?.modalHeaderText ?? ''} onConfirm={goToSettings} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ page: { gap: space(5), paddingHorizontal: space(4), paddingBottom: space(6) } });
