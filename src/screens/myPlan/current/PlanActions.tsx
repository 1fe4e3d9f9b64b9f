/*
 * Lists the two actions of the plan sheet and passes each press to a callback, so closing the
 * sheet and navigating are left to the parent.
 */
import { View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { DropdownCard } from '../../../components/lists/DropdownCard';
import { Text } from '../../../components/Text';

/**
 * Both icons are passed on as components, not elements. Defined out here they keep their identity
 * between renders; made inside PlanActions, they would be mounted anew each time.
 */
const Swap = () => <Icon name="swap" size={24} />;
const Stop = () => <Icon name="stop" size={24} color={Colors.red} />;

/** What can be done with a plan, in the sheet behind the three dots. */
export const PlanActions = ({ onChange, onUnsubscribe }: { onChange: () => void; onUnsubscribe: () => void }) => (
  <View style={{ paddingHorizontal: space(5), paddingTop: space(2) }}>
    <DropdownCard Svg={Swap} title="Change my plan" CustomLeft={<></>} onLeftClick={onChange} />
    <DropdownCard
      Svg={Stop}
      title={
        <Text font="Gilroy-Bold" size="md" color={Colors.red}>
          Unsubscribe
        </Text>
      }
      CustomLeft={<></>}
      onLeftClick={onUnsubscribe}
    />
  </View>
);
