export type Message = { to: string; channel: 'sms' | 'email'; text: string; code?: string };

export const outbox: Message[] = [];

let print = true;

export function printMessages(on: boolean): void {
  print = on;
}

/** "Sends" an SMS or e-mail: it lands in the outbox and on the terminal. */
export function send(message: Message): void {
  outbox.push(message);
  if (print) console.log(`${message.channel === 'sms' ? 'SMS' : 'E-mail'} to ${message.to}: ${message.text}`);
}
