type Mail = { subject: string; link: string };

const lastMails = new Map<string, Mail>();

/** Nothing leaves this machine: the link stands where the back end was started. */
export function sendMail(address: string, mail: Mail): void {
  lastMails.set(address, mail);
  console.log(`\n  Mail to ${address}, "${mail.subject}":\n  ${mail.link}\n`);
}

export const lastMailTo = (address: string) => lastMails.get(address);
