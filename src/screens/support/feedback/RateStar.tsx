/*
 * Draws one star of the rating as a radio button; the parent decides whether it is coloured and
 * learns of a press through onClick, with the touch area reaching slightly past the picture.
 */
import { starColored, starOutline } from '../../../assets/images/images';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';

type Props = { number: number; isColored: boolean; onClick: () => void };

export function RateStar({ number, isColored, onClick }: Props) {
  return (
    <Press role="radio" aria-label={`${number} of 5 stars`} aria-checked={isColored} onPress={onClick} hitSlop={{ top: 3, bottom: 3, right: 5 }}>
      <Picture source={isColored ? starColored : starOutline} width={45} height={42} />
    </Press>
  );
}
