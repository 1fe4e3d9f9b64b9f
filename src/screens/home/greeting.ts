/** By the hour of the phone's clock. */
export function generateGreetings(hour: number): string {
  if (hour < 3) return 'Hi';
  if (hour < 12) return 'Good Morning';
  return hour < 18 ? 'Good Afternoon' : 'Good Evening';
}
