import type { Phone } from '../phone';

/** Moves the map under its pin. */
export async function drag({ page }: Pick<Phone, 'page'>, x: number, y: number) {
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195 + x, 300 + y, { steps: 5 });
  await page.mouse.up();
}

/** Finds a new address its place on the map, by hand. */
export async function pinAddress(phone: Pick<Phone, 'page'>) {
  const confirm = phone.page.getByRole('button', { name: 'Confirm Location' });
  // What has just opened takes no touch yet.
  await confirm.hover({ trial: true });
  await drag(phone, 0, -100);
  await confirm.click();
}
