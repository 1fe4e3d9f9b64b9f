import { Colors } from '../../assets/colors';
import { Text } from '../Text';
import { PaddedPill, type PillProps } from './PaddedPill';

export function TouchButton({ fontColor = Colors.primary, ...rest }: PillProps) {
  return (
    <PaddedPill
      {...rest}
      paddingVertical={13}
      label={
        <Text font="Gilroy-Bold" size="md" color={fontColor} align="center">
          {rest.title}
        </Text>
      }
    />
  );
}
