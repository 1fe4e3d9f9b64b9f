import { isInOtherRoom, leaveRoomsBelow } from '../../navigation/rooms';
import { showAlert } from '../../platform/alert';

/** Enters the room of a consultation. Nobody is in two at once: whoever is in another one leaves that first, or stays there. */
export function enterAlone(eventId: string, enter: () => unknown): void {
  if (!isInOtherRoom(eventId)) return void enter();
  showAlert({
    title: 'You are still in another consultation',
    message: 'Leave it to enter this one? You will find it in Activities.',
    buttons: [
      { text: 'Stay', style: 'cancel' },
      {
        text: 'Leave it',
        onPress() {
          // It may have ended meanwhile.
          if (isInOtherRoom(eventId)) leaveRoomsBelow();
          enter();
        },
      },
    ],
  });
}
