import { Switch } from 'react-native';

import { Colors } from '../../assets/colors';

type Props = {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Of the track while it is on. */
  color?: string;
};

/** The phone's own switch, with a white knob in browsers too. */
export const Toggle = ({ label, value, onChange, disabled, color = Colors.lighterGreen }: Props) => (
  <Switch
    accessibilityLabel={label}
    value={value}
    onValueChange={onChange}
    disabled={disabled}
    trackColor={{ true: color, false: Colors.bgLightGray }}
    thumbColor={Colors.white}
    {...{ activeThumbColor: Colors.white }}
  />
);
