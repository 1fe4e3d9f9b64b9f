/*
 * Draws the title row of the cart and decides where its back button leads.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useGoBack } from '../../../components/buttons/useGoBack';
import { Heading } from '../../../components/layout/Heading';
import { useParams } from '../../../navigation/useParams';
import { TopRow } from '../parts/TopRow';

export function CartHeader({ children }: { children?: ReactNode }) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const isStep = useParams('Cart')?.enabledBack;
  // With enabledBack the cart is a step on a way and back goes through useGoBack; without it the
  // stack is unwound to its first screen.
  return (
    <TopRow onBack={isStep ? goBack : () => navigation.dispatch(StackActions.popToTop())}>
      <Heading title="My Cart" size="lg" style={styles.title} />
      {children}
    </TopRow>
  );
}

/**
 * The title takes the width that is left, which pushes the children to the far end.
 */
const styles = StyleSheet.create({ title: { flex: 1 } });
