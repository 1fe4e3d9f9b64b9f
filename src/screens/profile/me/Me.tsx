/*
 * Puts together the menu page from parts that load their own data: the person, the plans and the
 * rows. The row for the plans is kept apart from the menu list so that SubscribeUser can stand
 * right below it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ListItem } from './ListItem';
import { LogOut } from './LogOut';
import { menu, plansRow } from './menu';
import { SubscribeUser } from './SubscribeUser';
import { User } from './User';

/** The person's own menu. */
export function Me() {
  // The header is outside the ScrollView and stays while the rest scrolls. Titles serve as keys,
  // so no two rows of the menu may share one.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.page}>
        <ProfileHeader viewProfile={false} />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <User />
          <View style={styles.menu}>
            <ListItem {...plansRow} />
            <SubscribeUser />
            {menu.map((row) => (
              <ListItem key={row.title} {...row} />
            ))}
          </View>
          <LogOut />
        </ScrollView>
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginHorizontal: 20 },
  content: { paddingBottom: 24 },
  menu: { marginTop: 16, marginBottom: 24 },
});
