/*
 * Shows headers, rows, loading placeholders and lists with made-up content, for the gallery page
 * to draw under titles. Presses end in a toast, in local state or in nothing. The lists come in
 * two kinds: one loads pages through usePagedList and spreads its result into ListState, the
 * others hold ListState in one fixed condition per tab. The array at the end is what the gallery
 * takes in.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { GCashLogo, PrescriptionLogo, VeloraCareIcon } from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import { CommonHeader } from '../../components/layout/CommonHeader';
import { Heading } from '../../components/layout/Heading';
import { HorizontalRule } from '../../components/layout/HorizontalRule';
import { LeftRight } from '../../components/layout/LeftRight';
import { ProfileHeader } from '../../components/layout/ProfileHeader';
import { Separator } from '../../components/layout/Separator';
import { SubLabel } from '../../components/layout/SubLabel';
import { AppItem } from '../../components/lists/AppItem';
import { AppProgressBar } from '../../components/lists/AppProgressBar';
import { DropdownCard } from '../../components/lists/DropdownCard';
import { EmptyRequest } from '../../components/lists/EmptyRequest';
import { FlatlistLoader } from '../../components/lists/FlatlistLoader';
import { ItemPicture } from '../../components/lists/ItemPicture';
import { ListState } from '../../components/lists/ListState';
import { MyTab } from '../../components/lists/MyTab';
import { QuantityBox, type Quantity } from '../../components/lists/QuantityBox';
import { ShimmerLoading } from '../../components/lists/ShimmerLoading';
import { usePagedList } from '../../components/lists/usePagedList';
import { LoadingPicture } from '../../components/LoadingPicture';
import { showToast } from '../../components/overlays/toast';
import { Text } from '../../components/Text';
import { wait } from '../../utils/wait';
import type { KitSection } from './kitParts';

/**
 * Lets a control be drawn with a handler while a press on it changes nothing.
 */
const nothing = () => {};
/** The address of a picture that never loads. */
const broken = 'data:image/png,';

function Layout() {
  return (
    <View style={styles.column}>
      <CommonHeader title="Select schedule" progress={35} customFunction={nothing} />
      <CommonHeader title="Consultation" nextLine customFunction={nothing} />
      <ProfileHeader title="Saved IDs" onClose={nothing} />
      <Separator />
      <Heading title="Order summary" size="lg" />
      <LeftRight Left={<Text>Item total</Text>} Right={<Text font="Gilroy-Bold">₱149.00</Text>} />
      <HorizontalRule />
      <SubLabel title="A quiet line in the middle" />
    </View>
  );
}

function Rows() {
  // The first QuantityBox reads and writes this. Its removeItem just shows a toast and doesn't
  // touch the quantity. The disabled box has a constant 3 and no updater.
  const [quantity, setQuantity] = useState<Quantity>(2);
  // The setter is handed to AppItem as it is, so whatever the checkbox reports becomes the new
  // state.
  const [checked, setChecked] = useState(true);
  return (
    <View>
      <AppItem title="Paracetamol 500 mg" subTitle="Box of 100 tablets" quantity={2} localImage={broken} price={1249.5} />
      <AppItem title="Ascorbic acid" subTitle="10 tablets" imageUrl={PrescriptionLogo} quantity={1} updatedQuantity={nothing} price={85} />
      <AppItem title="Saline spray" imageUrl={PrescriptionLogo} handleCheckbox={setChecked} isChecked={checked} pressItem={() => showToast('Saline spray')} onPress={nothing} icon />
      <AppItem title="Your order" subTitle="3 items" isHasReplacementItem view={() => showToast('Summary')} onPress={nothing} />
      <View style={styles.column}>
        <QuantityBox quantity={quantity} updateQuantity={setQuantity} removeItem={() => showToast('Remove?')} />
        <QuantityBox quantity={3} disabled />
        <AppProgressBar progressDivider={4} progressPointer={1} />
        <AppProgressBar progressDivider={4} progressPointer="done" />
      </View>
      <Separator />
      <DropdownCard icon={GCashLogo} title="GCash" subText="Folds out" Content={<Text>You will be taken to GCash to pay.</Text>} />
      <DropdownCard icon={VeloraCareIcon} title="Does something" subText="*4242" onLeftClick={() => showToast('Card')} />
      <MyTab
        content={[
          { tabName: 'Subscription', tabBody: <Text style={styles.body}>Your subscription</Text> },
          { tabName: 'Add-ons', tabBody: <Text style={styles.body}>Your add-ons</Text> },
        ]}
      />
    </View>
  );
}

/**
 * FlatlistLoader gets a box of 200 to fill, since the column sets no height. ItemPicture appears
 * once without an address and once with one that fails, two cases in which no picture can come.
 */
function Loaders() {
  return (
    <View style={styles.column}>
      <ShimmerLoading type="list" />
      <ShimmerLoading type="banner" />
      <ShimmerLoading type="short" iconType="imageInverted" />
      <View style={{ height: 200 }}>
        <FlatlistLoader />
      </View>
      <View style={styles.wrap}>
        <ItemPicture />
        <ItemPicture pictureUrl={broken} size={50} />
        <LoadingPicture size={42} />
      </View>
    </View>
  );
}

/**
 * The numbers start at 1 and make each name unique, which is why the lists below can use the name
 * itself as the key.
 */
const people = Array.from({ length: 200 }, (_, index) => `Patient ${index + 1}`);
/**
 * Each one names a tab and also picks the props of its ListState. 'Nothing' is what remains when
 * no comparison in Lists matches: no rows, no loading and no error. Renaming another state means
 * changing its comparison as well.
 */
const states = ['Rows', 'Loading', 'Failure', 'Nothing'] as const;

/** Its third page fails at first. */
function GrowingList() {
  // Counts the attempts at page 3. A ref keeps the count across renders without causing one; after
  // a remount it starts at 0 and the failure comes back.
  const tries = useRef(0);
  const list = usePagedList({
    of: 'people',
    keyOf: (name: string) => name,
    // Pages count from 1 and hold 20 names: page 3 is slice(40, 60), Patient 41 to Patient 60.
    // Page 10 ends at 200, and page 11 would get an empty array, not an error.
    async load(page) {
      await wait(700);
      // The order of the two conditions matters, as the count goes up only when page 3 is asked
      // for. The first attempt sees 0 and throws, the second sees 1 and gets its rows, so that a
      // retry can be tried out.
      if (page === 3 && tries.current++ === 0) throw new TypeError('Failed to fetch');
      return { docs: people.slice((page - 1) * 20, page * 20) };
    },
  });
  return (
    <View style={styles.list}>
      <ListState {...list} renderItem={(name) => <AppItem title={name} pressItem={() => showToast(name)} />} whileLoading={<FlatlistLoader />} whenEmpty={<Text>Nobody</Text>} />
    </View>
  );
}

function Lists() {
  // One count for all the tabs made from `states`. A refresh waits a second and then adds one,
  // through an updater function so that overlapping refreshes don't lose a step. In the Rows tab
  // `data` is the same array before and after, so the count also goes in as extraData to mark that
  // the rows read something new.
  const [refreshed, setRefreshed] = useState(0);
  return (
    <MyTab
      content={[{ tabName: 'Pages', tabBody: <GrowingList /> }].concat(states.map((state) => ({
        tabName: state,
        tabBody: (
          <View style={styles.list}>
            <ListState
              data={state === 'Rows' ? people : []}
              keyOf={(name) => name}
              renderItem={(name) => <AppItem title={name} pressItem={() => showToast(name)} subTitle={`Refreshed ${refreshed} times`} />}
              loading={state === 'Loading'}
              error={state === 'Failure' ? new TypeError('Failed to fetch') : undefined}
              whileLoading={<FlatlistLoader />}
              whenEmpty={<EmptyRequest title="No prescription found" desc="Prescription/s added by the doctor will be shown here." />}
              refresh={() => wait(1000).then(() => setRefreshed((count) => count + 1))}
              extraData={refreshed}
            />
          </View>
        ),
      })))}
    />
  );
}

export const kitLists: KitSection[] = [
  { title: 'Headers and texts', Content: Layout },
  { title: 'Rows', Content: Rows },
  { title: 'Loading', Content: Loaders },
  { title: 'Lists', Content: Lists },
];

/**
 * The gallery draws these lists inside a vertical ScrollView, whose content has no height limit.
 * The fixed height of `list` gives them a bounded area to scroll in.
 */
const styles = StyleSheet.create({
  column: { gap: space(3) },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space(3) },
  body: { padding: space(4) },
  list: { height: 320, marginTop: space(2), borderRadius: radii.card, backgroundColor: Colors.white },
});
