/*
 * Joins the section lists of the gallery's modules and draws them as one long scrolling page. A
 * section is a title and a component that takes no props, so what it remembers stays inside it.
 * The sections are all mounted together, including those far below the screen.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { Text } from '../../components/Text';
import { kitLists } from './KitLists';
import { kitOverlays } from './KitOverlays';
import { kitPages } from './KitPages';
import { KitPictures } from './KitPictures';
import { kitSheets } from './KitSheets';
import { kitWidgets } from './KitWidgets';

/**
 * The order here is the order on the page. Titles are the React keys, so they must be unique
 * across all these lists.
 */
const sections = [...kitWidgets, ...kitLists, ...kitPages, { title: 'Pictures', Content: KitPictures }, ...kitOverlays, ...kitSheets];

/** Shared widgets and overlays in their states: the place to look before building another. */
export function Kit() {
  return (
    <BaseScreen>
      <ScrollView contentContainerStyle={styles.page}>
        {sections.map(({ title, Content }) => (
          <Fragment key={title}>
            <Text role="heading" font="Gilroy-Bold" size="xl" style={styles.title}>
              {title}
            </Text>
            <Content />
          </Fragment>
        ))}
      </ScrollView>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { padding: space(5), paddingBottom: space(12) },
  title: { marginTop: space(6), marginBottom: space(3) },
});
