/*
 * Shows the mental health tile and the modal it opens. A tap is logged without being awaited and
 * sets showsInfo; the modal gets the setter itself, so closing it logs nothing here.
 */
import { useState } from 'react';

import { mentalHealth } from '../../../assets/images/images';
import { MentalHealthInfo } from '../../../components/consultations/MentalHealthInfo';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { ServiceTile } from './ServiceTile';

export function MentalHealth() {
  const [showsInfo, setShowsInfo] = useState(false);
  function open() {
    void logEventWithUserDetails('home_services_icon_mental_health', 'Mental Health services icon in home screen tapped');
    setShowsInfo(true);
  }
  return (
    <>
      <ServiceTile label="Mental Health" picture={mentalHealth} onPress={open} />
      <MentalHealthInfo showModal={showsInfo} setShowModal={setShowsInfo} />
    </>
  );
}
