/*
 * Lays out the page on which a card is typed: a header that closes it, a scrolling area with the
 * card fields and whatever children the caller adds, and a submit button below that area. It holds
 * no state of its own. The caller runs useCardEntry and spreads the result here, so a change goes
 * up through setCard and comes back as a new card, status and mayConfirm.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import type { Busy } from '../../../components/useAction';
import { ButtonSubmit } from './ButtonSubmit';
import { CardEntryBlock } from './CardEntryBlock';
import type { useCardEntry } from './useCardEntry';

/**
 * `entry` is left out because it builds the gateway's request from the typed card: the caller
 * keeps it for its submit, and the page gets what it needs to draw.
 */
type Props = Omit<ReturnType<typeof useCardEntry>, 'entry'> & { onSubmit: () => void; busy: Busy; children?: ReactNode };

/** The page on which a card is typed. */
export function CardForm({ mayConfirm, onSubmit, busy, children, ...entry }: Props) {
  const navigation = useNavigation();
  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <ProfileHeader title="Add Credit/Debit card" viewProfile={false} onClose={navigation.goBack} style={styles.header} />
        <FormScroll contentContainerStyle={styles.content}>
          <CardEntryBlock {...entry} />
          {children}
        </FormScroll>
        <ButtonSubmit onPress={onSubmit} disabled={!mayConfirm} busy={busy} />
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(6), paddingHorizontal: space(6), paddingTop: space(4), paddingBottom: space(6) },
});
