type LibrarySheet = { present: () => void; dismiss: () => void };
type Phase = 'closed' | 'opening' | 'open' | 'closing';

/**
 * Says when to present and dismiss a sheet so that it ends as its owner last wanted it. The sheet library
 * loses a call that comes while the one before is still under way, and flows open and close in one breath.
 */
export function sheetSwitch() {
  let sheet: LibrarySheet | null = null;
  let phase: Phase = 'closed';
  let wanted = false;
  let reopen = false;

  function settle() {
    if (!sheet) return;
    if (wanted && phase === 'closed') {
      phase = 'opening';
      sheet.present();
    } else if (!wanted && phase === 'open') {
      phase = 'closing';
      sheet.dismiss();
    }
  }

  return {
    attach(drawn: LibrarySheet | null) {
      sheet = drawn;
      settle();
    },
    want(open: boolean) {
      wanted = open;
      reopen = open && phase === 'closing';
      settle();
    },
    /** The sheet sets out for a snap point; -1 is the way out, by a drag too. */
    movesTo(index: number) {
      phase = index === -1 ? 'closing' : 'open';
      settle();
    },
    closed() {
      phase = 'closed';
      wanted = reopen;
      reopen = false;
      settle();
    },
  };
}
