/*
 * Lays out a specialization's page as one long list of doctors, with the featured doctor and the
 * institutions in the list's header. Both sections report whether they have anything to show, and
 * those answers decide the tabs, the dividers and the spacing. Rows are held back until the
 * featured section is settled, so they do not jump. The collapsing header follows the list's
 * scroll offset, and its tabs scroll the list to a section.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useParams } from '../../../navigation/useParams';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseScreen } from '../../../components/BaseScreen';
import { DoctorListContainer } from '../../../components/doctors/DoctorListContainer';
import { pageMargin } from '../../../components/layout/Container';
import { Picture } from '../../../components/Picture';
import { useScreen } from '../../../components/useScreen';
import type { DoctorSummary } from '../../../graphql/doctorRecords';
import { LOGO_SIZE } from '../header/collapse';
import { CollapsingHeader } from '../header/CollapsingHeader';
import { useCollapsingHeader } from '../header/useCollapsingHeader';
import { SpecializationInstitutionContainer } from '../institutions/SpecializationInstitutionContainer';
import type { DoctorsParams } from '../routes';
import { SectionHeading } from '../SectionHeading';
import { AnchorTabs } from './AnchorTabs';
import { FeaturedDoctorContainer } from './FeaturedDoctorContainer';
import { type Section, sections, useAnchors } from './useAnchors';

const sizes = { H_MAX_HEIGHT: 255, H_MIN_HEIGHT: 98, LOGO_MARGIN_TOP: 15 };

/** One specialization: who stands out, where it is practised, and all its doctors. */
export function Specialization() {
  useScreen();
  const params = useParams('Specialization');
  // Another specialization gets a fresh mount, so the shown flags, the settled flag and the timer
  // start over.
  return <SpecializationPage key={params.item._id} {...params} />;
}

function SpecializationPage({ item, onDemand }: DoctorsParams['Specialization']) {
  const list = useRef<FlashListRef<DoctorSummary>>(null);
  const { header, maxHeight, renderScrollComponent } = useCollapsingHeader(sizes);
  const { active, section, scrollToView, handleScroll } = useAnchors(list, header.y, maxHeight);
  // Both flags start as true because the sections count as shown while they load. Starting with
  // false would make the tabs appear a moment later.
  const [showFeatured, setShowFeatureDoctor] = useState(true);
  const [showInstitutions, setShowInstitutions] = useState(true);
  // Where nobody is featured, all below moves up: no row shows before that is known, or has taken too long.
  const [isSettled, setSettled] = useState(false);
  // Needs a stable identity: a new function on each render would restart the timer below and
  // defeat the memo of the featured section.
  const settle = useCallback(() => setSettled(true), []);
  // The upper limit of the wait. If the featured query finishes after 300 ms the rows are released
  // then, otherwise after 1000 ms. Settling twice changes nothing, and the cleanup stops the timer
  // when the page goes.
  useEffect(() => {
    const timer = setTimeout(settle, 1000);
    return () => clearTimeout(timer);
  }, [settle]);
  // Specialist is always shown, so the row of tabs is never empty.
  const shown: Record<Section, boolean> = { Featured: showFeatured, Institutions: showInstitutions, Specialist: true };

  // The wrappers stay when a section is empty, since the component inside must remain mounted to
  // report again. If Featured hides, its divider goes too, and the 16 of padding on Institutions
  // replaces the divider's lower margin.
  const above = (
    <View style={{ paddingTop: maxHeight }}>
      <View {...section('Featured')}>
        <FeaturedDoctorContainer specializationId={item._id} setShowFeatureDoctor={setShowFeatureDoctor} onKnown={settle} />
        {shown.Featured && <View style={styles.divider} />}
      </View>
      <View {...section('Institutions')} style={!shown.Featured && styles.first}>
        <SpecializationInstitutionContainer specialization={item} viewAll isHeld={!isSettled} setShowInstitutions={setShowInstitutions} />
        {shown.Institutions && <View style={styles.divider} />}
      </View>
      <View {...section('Specialist')} style={!shown.Institutions && styles.first}>
        <SectionHeading title="Specialist" about="Wide-range of specialists" />
      </View>
    </View>
  );

  // The same hold goes to the doctor list and to the institutions, so both are released together.
  // The tabs are filtered from sections, which keeps them in its order whichever of them are
  // hidden.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.page}>
        <DoctorListContainer
          ref={list}
          specializationId={item._id}
          onDemand={onDemand}
          isHeld={!isSettled}
          ListHeaderComponent={above}
          renderScrollComponent={renderScrollComponent}
          contentContainerStyle={styles.content}
          onMomentumScrollBegin={handleScroll}
          onMomentumScrollEnd={handleScroll}
        />
        <CollapsingHeader
          header={header}
          title={item.alias ?? ''}
          description={item.descriptions ?? ''}
          picture={item.pictureUrl && <Picture source={item.pictureUrl} width={LOGO_SIZE} height={LOGO_SIZE} style={styles.logo} />}
        >
          <AnchorTabs tabs={sections.filter((name) => shown[name])} active={active} onPress={scrollToView} />
        </CollapsingHeader>
      </View>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: pageMargin, paddingBottom: 20 },
  divider: { height: 0.5, marginVertical: 16, backgroundColor: '#F5F6F7' },
  first: { paddingTop: 16 },
  logo: { width: '100%', height: '100%' },
});
