/*
 * Draws one record either as a row or as a tile, as the type prop says. A tap hands the whole
 * record back to the caller, who needs no lookup by id.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ItemPicture } from '../../../components/lists/ItemPicture';
import { Text } from '../../../components/Text';
import { PictureTile } from '../../../components/doctors/PictureTile';

type Shown = { alias: string | null; pictureUrl: string | null };

type Props<Item extends Shown> = {
  item: Item;
  /** "list": a row; else a tile of a grid. */
  type: 'list' | 'category';
  /** Columns of the tile's grid. */
  cols?: number;
  onPress: (item: Item) => void;
};

/** An institution, or any other record with a picture and a name. */
function InstitutionItemBase<Item extends Shown>({ item, type, cols = 4, onPress }: Props<Item>) {
  const press = () => onPress(item);
  if (type !== 'list') {
    // The basis shares the width out evenly: four columns give 25%, five give 20%.
    return <PictureTile pictureUrl={item.pictureUrl} name={item.alias ?? ''} columns={cols} onPress={press} style={{ flexBasis: `${100 / cols}%` }} />;
  }
  return (
    <Press onPress={press} style={styles.row}>
      <ItemPicture pictureUrl={item.pictureUrl} />
      <Text color="#444C66" style={styles.name}>
        {item.alias}
      </Text>
    </Press>
  );
}

/**
 * memo drops the type parameter, so the cast gives it back to callers. Its shallow comparison
 * spares a render only while item and onPress keep their identity.
 */
export const InstitutionItem = memo(InstitutionItemBase) as typeof InstitutionItemBase;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: space(2), marginBottom: space(4) },
  name: { flex: 1 },
});
