import type { ReactNode } from 'react';

import { Press } from '../buttons/Press';

type Props = { label: string; onPress: () => void; disabled?: boolean; children: ReactNode };

/** A sign in a header: 25 points of room, 44 for the finger. */
export function HeaderButton({ label, onPress, disabled, children }: Props) {
  return (
    <Press aria-label={label} disabled={disabled} onPress={onPress} feedback="dim" style={{ width: 44, height: 44, margin: -9.5, alignItems: 'center', justifyContent: 'center' }}>
      {children}
    </Press>
  );
}
