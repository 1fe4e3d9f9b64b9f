/*
 * Lists the personal details that are about to be moved, each as a title with its value, and
 * offers a link to change them. The values come from RegistrationStore, not from the earlier
 * account's records, so corrections already made are included. Where the link leads is up to the
 * parent, through onEdit.
 */
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { formatDay } from '../../../utils/dates';
import { lineSlop } from '../../../utils/hitSlop';
import { fullName, sexName } from '../../../utils/names';
import { MigrationCard } from './MigrationCard';

/** Who the person is, by the earlier app and by their own corrections. */
export function UserMigrationInfo({ onEdit }: { onEdit: () => void }) {
  // The snapshot is what makes the card follow a later setProfile, such as the one when the edit
  // page is submitted. Names, birthdate and sex are stored raw and made readable only for display,
  // so nothing formatted here finds its way into the profile that is sent.
  const { firstName, lastName, nickName, birthdate, sex, email } = useSnapshot(RegistrationStore.store).profile;
  return (
    <MigrationCard sign={<Icon name="user" size={24} color={Colors.primary} />} title="Personal Information" about="From VeloraMD Legacy">
      <EntryInfo title="Full Name" info={capitalizeFirstLetter(fullName(firstName, lastName))} />
      <EntryInfo title="Nickname" info={capitalizeFirstLetter(nickName)} />
      <EntryInfo title="Birthday" info={formatDay(birthdate, 'MMM DD, YYYY')} />
      <EntryInfo title="Sex" info={sexName(sex)} />
      <EntryInfo title="Email address" info={email} />
      <Press onPress={onEdit} feedback="dim" hitSlop={lineSlop} style={styles.edit}>
        <Text font="Gilroy-Bold" color={Colors.primary}>
          Edit profile information
        </Text>
      </Press>
    </MigrationCard>
  );
}

/**
 * One line of the card. It expects a finished text, so formatting stays with the caller.
 */
function EntryInfo({ title, info }: { title: string; info: string }) {
  return (
    <View style={styles.row}>
      <Text color={Colors.secondaryBlack}>{title}</Text>
      <Text font="Gilroy-SemiBold" align="right" style={styles.info}>
        {info}
      </Text>
    </View>
  );
}

/**
 * In a row, flexGrow stretches the value over the space beside its title, so that its
 * right-aligned text ends at the card's edge. If both don't fit, the value wraps below the title,
 * and maxWidth keeps it from growing wider than the card, where it breaks into more lines.
 */
const styles = StyleSheet.create({
  // A long value, such as an e-mail address, takes a line of its own before it breaks.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space(2) },
  info: { flexGrow: 1, maxWidth: '100%' },
  edit: { alignSelf: 'flex-start' },
});
