import { useNavigation } from '@react-navigation/native';

import { mentalHealth } from '../../../assets/images/images';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { ServiceTile } from './ServiceTile';

export function MentalHealth() {
  const navigation = useNavigation();
  function open() {
    void logEventWithUserDetails('home_services_icon_mental_health', 'Mental Health services icon in home screen tapped');
    navigation.navigate('OnDemand');
  }
  return <ServiceTile label="Mental Health" picture={mentalHealth} onPress={open} />;
}
