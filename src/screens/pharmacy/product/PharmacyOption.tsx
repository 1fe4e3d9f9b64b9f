/*
 * Draws a row of pharmacy cards that scrolls sideways and acts as one radio group. The chosen
 * offer belongs to the caller: it comes in as a prop, and a press hands the whole offer back
 * through the callback, so nothing is remembered here. Whether a card can be pressed is decided by
 * the same rule that the page uses to pick its offer.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { checkArrow } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { Offer } from '../../../graphql/CatalogueQueries';
import { peso } from '../../../utils/money';
import { canBeChosen } from './offers';

/**
 * Without a selected offer no card is marked, which is how the page shows that a choice is still
 * to be made.
 */
type Props = { tabs: readonly Offer[]; selected?: Offer; onPress: (offer: Offer) => void };

/** The pharmacies that have the product, each with its price. */
export function PharmacyOption({ tabs, selected, onPress }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      role="radiogroup"
      aria-label="Select a pharmacy"
      contentContainerStyle={styles.tabs}
    >
      {tabs.map((offer) => {
        const { _id, partner, skuPrice } = offer;
        // Offers are compared by id and not by reference, because a refetch may bring new objects
        // for the same pharmacies.
        const isChosen = _id === selected?._id;
        // One colour serves both texts, so the name and the price change together with the border
        // and the check mark.
        const color = isChosen ? Colors.primary : Colors.black;
        return (
          <Press
            key={_id}
            role="radio"
            aria-checked={isChosen}
            disabled={!canBeChosen(offer)}
            onPress={() => onPress(offer)}
            style={[styles.tab, isChosen && styles.chosen, !canBeChosen(offer) && styles.faded]}
          >
            <Picture source={partner?.logo?.logoSignedUrl} width={40} height={40} style={styles.logo} />
            <View>
              <Text font="Gilroy-SemiBold" color={color}>
                {partner?.alias}
              </Text>
              <Text font="Gilroy-Bold" color={color}>
                {peso(skuPrice)}
              </Text>
            </View>
            {isChosen && <Picture source={checkArrow} width={20} height={20} style={styles.check} />}
          </Press>
        );
      })}
    </ScrollView>
  );
}

/**
 * The check mark lies over the corner, outside the flow, so choosing a card doesn't change its
 * width. The later entries in the style list win, which lets the chosen border replace the grey
 * one.
 */
const styles = StyleSheet.create({
  tabs: { gap: space(3), paddingHorizontal: space(4), paddingVertical: 2 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    minWidth: 150,
    minHeight: 64,
    paddingLeft: space(3),
    paddingRight: space(6),
    borderWidth: 1,
    borderRadius: radii.card,
    borderColor: Colors.lighterGray,
    backgroundColor: Colors.white,
  },
  chosen: { borderColor: Colors.primary },
  faded: { opacity: 0.3 },
  logo: { borderWidth: 1, borderRadius: 20, borderColor: Colors.lighterGray },
  check: { position: 'absolute', top: 0, right: 0 },
});
