import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { createPortal } from 'react-dom';

type Props = {
  open: boolean;
  children: ReactNode;
  motion?: 'fade' | 'slide' | 'none';
  label?: string;
};

const CLOSING = 220;

const css = `
dialog.layer { position: fixed; inset: 0; width: 100vw; height: 100dvh; max-width: none; max-height: none; margin: 0; padding: 0;
  border: 0; outline: 0; overflow: hidden; background: transparent; opacity: 0;
  transition: opacity 200ms, transform 220ms cubic-bezier(.2, .8, .2, 1), display 220ms allow-discrete, overlay 220ms allow-discrete }
dialog.layer::backdrop { background: transparent }
dialog.layer[open] { display: flex; flex-direction: column; opacity: 1; transform: none }
dialog.layer.slide:not([open]) { transform: translateY(100%) }
dialog.layer.none { transition: none }
@starting-style { dialog.layer[open] { opacity: 0 } dialog.layer.slide[open] { transform: translateY(100%) } }
@media (prefers-reduced-motion: reduce) { dialog.layer { transition: none } }
`;

/** The browser's own dialog as wide as the window: what lies below can't be reached, and the focus returns on closing. */
export function ModalDialog({ open, children, motion = 'fade', label }: Props) {
  const dialog = useRef<HTMLDialogElement>(null);
  const [mounted, setMounted] = useState(open);
  if (open && !mounted) setMounted(true);

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!open || !element) return undefined;
    element.setAttribute('autofocus', '');
    element.showModal();
    element.setAttribute('aria-label', label || element.innerText.trim().split('\n')[0] || 'Dialog');
    return () => element.close();
  }, [open, label]);

  // The content stays until the closing movement is over.
  useLayoutEffect(() => {
    if (open || !mounted) return undefined;
    const timer = setTimeout(() => setMounted(false), CLOSING);
    return () => clearTimeout(timer);
  }, [open, mounted]);

  if (!mounted) return null;
  return createPortal(
    <dialog ref={dialog} className={`layer ${motion}`} tabIndex={-1} onCancel={(event) => event.preventDefault()}>
      <style href="layer" precedence="default">
        {css}
      </style>
      {children}
    </dialog>,
    document.body,
  );
}
