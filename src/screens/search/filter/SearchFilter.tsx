/*
 * Holds a draft of all filter choices in local state and hands it over in one go. Rows open a
 * shared bottom sheet, where `sheetContent` picks between the sort choice and a check list;
 * service types, fees and the certificate switch are set on the page itself. "Apply filters"
 * passes the draft and the sorting to the `onApply` received with the navigation params, then goes
 * back. Leaving the screen any other way drops the draft.
 */
import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Separator } from '../../../components/layout/Separator';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { EventService } from '../../../utils/enumerations';
import { GET_AFFILIATIONS, GET_INSTITUTION_FILTER, GET_SPECIALIZATIONS_FILTER } from '../graphql/FilterQueries';
import { SortType } from '../searchParams';
import { CheckList } from './CheckList';
import { ANY_FEE, Fee } from './Fee';
import { ArrowButton, FilterItem } from './FilterItem';
import { type ServiceTitle, ServiceTypes } from './ServiceType';
import { Sort_Type, SortBy, type Sorting } from './SortBy';
import { type PickList, usePickList } from './usePickList';

/**
 * All but 'Sort' and 'Availability' have to match the keys of `lists`, which `sheetContent` looks
 * up by section. The word is also shown as the check list's title and used as the sheet's label,
 * so its spelling counts in several places.
 */
type Section = 'Sort' | 'Specialization' | 'Afilliation' | 'Institution' | 'Availability';

/** Narrows a search to some doctors. Each visit begins anew; nothing holds before "Apply filters". */
export function SearchFilter() {
  const { onApply } = useParams('SearchFilter');
  const goBack = useGoBack();
  const [sorting, setSorting] = useState<Sorting>(SortType.priceHighToLow);
  // The three hooks run on every render in this order, so the queries start when the screen
  // mounts, not when a sheet opens. Each list keeps its own selection and search text, which
  // therefore outlive the sheet's content.
  const lists = {
    Specialization: usePickList(GET_SPECIALIZATIONS_FILTER, ({ getSpecializations }) => getSpecializations),
    Afilliation: usePickList(GET_AFFILIATIONS, ({ getAffiliations }) => getAffiliations),
    Institution: usePickList(GET_INSTITUTION_FILTER, ({ getInstitutions }) => getInstitutions),
  };
  const [providesMedCert, setProvidesMedCert] = useState(false);
  const [services, setServices] = useState<ServiceTitle[]>([]);
  const [fees, setFees] = useState(ANY_FEE);
  /** `opening`: every opening starts the sheet's content afresh. */
  const [sheet, setSheet] = useState<{ section: Section; isOpen: boolean; opening: number }>();

  // Counts on from the last opening: the first gives 1, the next 2. As the count is the content's
  // key, React mounts it anew, and `SortBy` starts again from the applied choice rather than one
  // left pending.
  const open = (section: Section) => setSheet((last) => ({ section, isOpen: true, opening: (last?.opening ?? 0) + 1 }));
  // Keeps the section, so the content stays in place while the sheet goes away. Calling it again,
  // or before any opening, does no harm.
  const close = () => setSheet((last) => last && { ...last, isOpen: false });

  // Changes the draft only: the search hears nothing until "Apply filters" is pressed. Going
  // through `Object.values` means that a list added to `lists` is cleared too, both its selection
  // and its search text.
  function reset() {
    Object.values(lists).forEach((list) => list.reset());
    setProvidesMedCert(false);
    setServices([]);
    setFees(ANY_FEE);
  }

  function apply() {
    // The ids are sent as they were selected, even when a later search text no longer offers them.
    // `providesMedCert` is present only when true, since spreading `false` adds nothing; switched
    // off, it sets no condition. The fees go out as text, so a lower end of 500 becomes "500".
    onApply(
      {
        specializationIds: lists.Specialization.selected,
        affiliationIds: lists.Afilliation.selected,
        institutionIds: lists.Institution.selected,
        serviceType: services.map(() => EventService.ON_DEMAND_CHAT),
        ...(providesMedCert && { providesMedCert }),
        minCost: String(fees[0]),
        maxCost: String(fees[1]),
      },
      sorting,
    );
    goBack();
  }

  function sheetContent(section: Section) {
    if (section === 'Sort') return <SortBy chosen={sorting} onSelect={setSorting} close={close} />;
    if (section === 'Availability') return null;
    // The two returns above leave only keys of `lists`, which is what lets this lookup pass the
    // type check.
    return <CheckList title={section} list={lists[section]} close={close} />;
  }

  // Builds the row of one pick list. `section` finds the list and the sheet's content, while
  // `title` is only what the row shows, so the two may be spelled differently.
  const pickRow = (section: keyof typeof lists, title: string, details: string) => {
    // The type brings the three lists, each made for its own query, under one shape that the row
    // can use.
    const list: PickList = lists[section];
    return (
      <FilterItem
        title={title}
        details={details}
        button={<ArrowButton />}
        onPress={() => {
          // Asks the backend again only if the last read failed; otherwise it does nothing, and
          // the sheet shows what is already there.
          list.open();
          open(section);
        }}
        checkListData={list.items}
        selectedData={list.selected}
        onPressDeleteSelected={(id) => list.select(list.selected.filter((one) => one !== id))}
      />
    );
  };

  // The sheet stands outside the scrolling form, as a sibling of the page's content. Its
  // `onChange` with -1 means it has closed by itself, as after a swipe, and `close` then brings
  // `isOpen` into line; without that the state would still say open.
  return (
    <BaseScreen>
      <ProfileHeader title="Filters" titleSize="md" viewProfile={false} style={styles.header} />
      <KeyboardAvoidingWrapper scrollable={false}>
        <FormScroll contentContainerStyle={styles.rows}>
          <FilterItem
            title="Sort by"
            button={
              <View style={styles.chosen}>
                <Text size="md" color={Colors.textBlue}>
                  {Sort_Type.find(({ value }) => value === sorting)?.label}
                </Text>
                <ArrowButton />
              </View>
            }
            onPress={() => open('Sort')}
          />
          <Separator />
          {pickRow('Specialization', 'Specialization', 'Doctor filed of specialization')}
          <Separator />
          {pickRow('Afilliation', 'Affiliation', 'Doctor part of hospital group etc...')}
          <Separator />
          {pickRow('Institution', 'Institution', 'Doctor part of insitutions etc...')}
          <Separator />
          <FilterItem title="Availability" button={<ArrowButton />} onPress={() => open('Availability')} />
          <Separator />
          <FilterItem
            title="Issues a medical certificate"
            details="Can provide you a medical certificate"
            button={
              <Switch
                value={providesMedCert}
                onValueChange={setProvidesMedCert}
                trackColor={{ false: Colors.lightGrayer, true: '#E0E2E9' }}
                // Between two pale tracks the knob has to tell; browsers have a colour of their own for it.
                thumbColor={providesMedCert ? Colors.bgBlue : Colors.white}
                {...{ activeThumbColor: Colors.bgBlue }}
                accessibilityLabel="Issues a medical certificate"
              />
            }
          />
          <Separator />
          <Text role="heading" font="Gilroy-Bold" size="md">
            Service type
          </Text>
          <ServiceTypes chosen={services} onChange={setServices} />
          <Separator />
          <FilterItem
            title="Fee/Cost"
            button={
              <Text font="Gilroy-Bold" size="md" color={Colors.secondaryBlack}>
                ₱0 - ₱20,000
              </Text>
            }
          />
          <Fee range={fees} onChange={setFees} />
        </FormScroll>
        <PageFoot line>
          <ActionButtons
            sideBySide
            actions={[
              { label: 'Reset', plain: true, onPress: reset },
              { label: 'Apply filters', onPress: apply },
            ]}
          />
        </PageFoot>
      </KeyboardAvoidingWrapper>
      <BottomSheetModalWithBackDrop open={sheet?.isOpen ?? false} snapPoints={['60%']} label={sheet?.section} onChange={(at) => at === -1 && close()}>
        {sheet && <View key={sheet.opening} style={styles.fill}>{sheetContent(sheet.section)}</View>}
      </BottomSheetModalWithBackDrop>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { paddingHorizontal: space(5) },
  rows: { gap: 20, paddingHorizontal: space(5), paddingVertical: space(4) },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
