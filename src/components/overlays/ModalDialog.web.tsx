import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { createPortal } from 'react-dom';

import { SecondTap } from './SecondTap';
import { CLOSING, usePresence } from './usePresence';

type Props = {
  open: boolean;
  /** Out of sight for now; what was typed in it stays. */
  hidden?: boolean;
  children: ReactNode;
  motion?: 'fade' | 'slide' | 'none';
  label?: string;
};

const css = `
dialog.layer { position: fixed; inset: 0; width: 100vw; height: 100dvh; max-width: none; max-height: none; margin: 0; padding: 0;
  border: 0; outline: 0; overflow: hidden; background: transparent; opacity: 0;
  transition: opacity 200ms, transform ${CLOSING}ms cubic-bezier(.2, .8, .2, 1), display ${CLOSING}ms allow-discrete, overlay ${CLOSING}ms allow-discrete }
dialog.layer::backdrop { background: transparent }
dialog.layer[open] { display: flex; flex-direction: column; opacity: 1; transform: none }
dialog.layer.slide:not([open]) { transform: translateY(100%) }
dialog.layer.none { transition: none }
@starting-style { dialog.layer[open] { opacity: 0 } dialog.layer.slide[open] { transform: translateY(100%) } }
@media (prefers-reduced-motion: reduce) { dialog.layer { transition: none } }
`;

/** The browser's own dialog as wide as the window: what lies below can't be reached, and the focus returns on closing. */
export function ModalDialog({ open, hidden = false, children, motion = 'fade', label }: Props) {
  const dialog = useRef<HTMLDialogElement>(null);
  const isPresent = usePresence(open);

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!open || hidden || !element) return undefined;
    element.setAttribute('autofocus', '');
    element.showModal();
    element.setAttribute('aria-label', label || element.innerText.trim().split('\n')[0] || 'Dialog');
    return () => element.close();
  }, [open, hidden, label]);

  if (!isPresent) return null;
  return createPortal(
    <dialog
      ref={dialog}
      className={`layer ${motion}`}
      tabIndex={-1}
      onCancel={(event) => event.preventDefault()}
      // React hands it on to the form that the dialog belongs to, which would scroll after it.
      onFocus={(event) => event.stopPropagation()}
    >
      <style href="layer" precedence="default">
        {css}
      </style>
      {children}
      {open && <SecondTap />}
    </dialog>,
    document.body,
  );
}
