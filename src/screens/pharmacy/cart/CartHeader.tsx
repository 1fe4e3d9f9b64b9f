import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BackButton } from '../../../components/buttons/BackButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Heading } from '../../../components/layout/Heading';
import { useParams } from '../../../navigation/useParams';

export function CartHeader({ children }: { children?: ReactNode }) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const isStep = useParams('Cart')?.enabledBack;
  return (
    <View style={styles.header}>
      <BackButton icon="arrowBack" size="lg" onPress={isStep ? goBack : () => navigation.dispatch(StackActions.popToTop())} />
      <Heading title="My Cart" size="lg" style={styles.title} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(4), paddingVertical: space(1) },
  title: { flex: 1 },
});
