let last = { url: '', at: 0 };

/** Two taps in a row ask for one page: the phone takes a moment to show it. */
export function isSecondTap(url: string): boolean {
  const now = Date.now();
  const again = url === last.url && now - last.at < 600;
  last = { url, at: now };
  return again;
}
