/*
 * Lays out a bar with two ends and a banner about the email address below it. The left end is
 * either the avatar or a back button with a title, never both; the right end holds up to three
 * buttons, each with its own condition. Props alone decide what is shown, and the buttons navigate
 * by themselves, so a screen passes no handlers.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { shoppingCart } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Picture } from '../../../components/Picture';
import { AvatarV2 } from '../../../components/profile/AvatarV2';
import { VerifyEmailBanner } from '../../../components/profile/VerifyEmailBanner';
import { Text } from '../../../components/Text';
import { useCustomerSupport } from '../../../services/support/useCustomerSupport';

type Props = {
  /** Shows the signed-in person's avatar, the way to their own pages. */
  user?: boolean;
  /**
   * Has no effect together with user, whose avatar takes the same place.
   */
  showBackButton?: boolean;
  /**
   * The title's text, not a setter. It appears only beside the back button, so a title without
   * showBackButton is not drawn.
   */
  setTitle?: string;
  /** Leaves out the cart, which leads to somebody who helps. */
  hideCart?: boolean;
  showSearch?: boolean;
  /**
   * Adds the concierge button where there is no user, who gets it anyway. It hides nothing: a
   * screen that wants no cart must pass hideCart as well.
   */
  showConciergeButtonOnly?: boolean;
};

/** The bar over a main page: who or where, and the ways to search and to the concierge. */
export const Header = memo(function Header({ user, showBackButton, setTitle, hideCart, showSearch, showConciergeButtonOnly }: Props) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <View>
      <View style={styles.bar}>
        {user ? (
          <Press aria-label="My profile" onPress={() => navigation.navigate('Profile')}>
            <AvatarV2 />
          </Press>
        ) : (
          <View style={styles.start}>
            {showBackButton && (
              <HeaderButton label="Go back" onPress={goBack}>
                <Icon name="backArrow" size={space(7)} />
              </HeaderButton>
            )}
            {showBackButton && setTitle ? (
              <Text role="heading" font="Gilroy-Bold" size="md" color={Colors.black} numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.7} style={styles.title}>
                {setTitle}
              </Text>
            ) : null}
          </View>
        )}
        <View style={styles.end}>
          {!hideCart && <CartButton />}
          {showSearch && (
            <HeaderButton label="Search" onPress={() => navigation.navigate('Search')}>
              <Icon name="searchHifi" />
            </HeaderButton>
          )}
          {(user || showConciergeButtonOnly) && <ConciergeButton size="7" />}
        </View>
      </View>
      <VerifyEmailBanner />
    </View>
  );
});

/**
 * A component of its own, so the support hook runs only where the cart is shown; with hideCart it
 * isn't mounted at all.
 */
function CartButton() {
  const { navigateCustomerSupport } = useCustomerSupport();
  return (
    <HeaderButton label="Get Help" onPress={() => navigateCustomerSupport('Cart')}>
      <Picture source={shoppingCart} width={24} height={24} />
    </HeaderButton>
  );
}

/**
 * The left end may shrink and the right one doesn't, so a long title wraps or gets smaller before
 * it can push the buttons out.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(4), minHeight: 48, paddingHorizontal: 15 },
  start: { flexDirection: 'row', alignItems: 'center', gap: space(5), flexShrink: 1 },
  // Two lines on a narrow phone.
  title: { flexShrink: 1, lineHeight: 20 },
  end: { flexDirection: 'row', alignItems: 'center', gap: space(5) },
});
