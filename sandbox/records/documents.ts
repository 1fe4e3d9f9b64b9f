/*
 * Makes the files that medical records link to. signedDocument prints one section of a record as a
 * PDF with a password, while attachedFile makes up a laboratory letter or a chest picture from
 * nothing but a file name. Both PDFs go through drawn, which gathers the output of pdfkit into one
 * Buffer.
 */
import PDFDocument from 'pdfkit';

import { word } from '../signs';
import type { MedicalRecord, Section } from './records';

type Patient = { firstName: string; lastName: string; birthdate: string };

/**
 * A prescription's entry has a medicine and an instruction, a laboratory request's has diagnostics
 * and remarks. One loop prints both.
 */
type Entry = { medicine?: { label: string }; instruction?: string; diagnostics?: { label: string }; remarks?: string };

const titles: Record<string, string> = { prescription: 'Prescription', diagnostics: 'Laboratory request', certifications: 'Medical certificate' };

function drawn(options: PDFKit.PDFDocumentOptions, draw: (page: PDFKit.PDFDocument) => void): Promise<Buffer> {
  return new Promise((done) => {
    const page = new PDFDocument({ size: 'A5', margin: 40, ...options });
    const parts: Buffer[] = [];
    // The listeners are set before drawing starts so that no part is missed. The promise resolves
    // on 'end', which comes only after page.end(), so draw has to finish its work synchronously.
    page.on('data', (part: Buffer) => parts.push(part));
    page.on('end', () => done(Buffer.concat(parts)));
    draw(page);
    page.end();
  });
}

/**
 * The time zone is fixed so that the day doesn't depend on the server: 2018-09-01T17:00Z is
 * already 2 September in Manila.
 */
const day = (moment: string) => new Date(moment).toLocaleDateString('en-PH', { timeZone: 'Asia/Manila', dateStyle: 'long' });

/** What a doctor signs, locked with the patient's birthday as MMDDYYYY. */
export function signedDocument({ context }: MedicalRecord, { name, values }: Section, { firstName, lastName, birthdate }: Patient): Promise<Buffer> {
  // A birthdate of 2018-09-02 gives the password 09022018; a time after the date is cut off.
  const [year, month, date] = birthdate.slice(0, 10).split('-');
  // pdfkit chooses the encryption by the PDF version, and 1.6 means AES with 128 bits.
  return drawn({ userPassword: month + date + year, pdfVersion: '1.6' }, (page) => {
    const { author, startTime } = context;
    page.font('Helvetica-Bold').fontSize(20).fillColor('#377CE3').text('VeloraMD').moveDown(0.5);
    page.fillColor('#444C66').fontSize(15).text(titles[name] ?? name).moveDown();
    page.font('Helvetica').fontSize(11).text(`Patient: ${firstName} ${lastName}`).text(`Born: ${day(birthdate)}`).text(`Seen on: ${day(startTime)}`).moveDown(1.5);
    // Prescriptions and requests are lists, and an empty one prints no entries. A certificate is a
    // single object with its purpose.
    if (Array.isArray(values)) {
      (values as Entry[]).forEach((entry, index) => {
        page.font('Helvetica-Bold').text(`${index + 1}. ${entry.medicine?.label ?? entry.diagnostics?.label}`);
        page.font('Helvetica').text(entry.instruction ?? entry.remarks ?? '').moveDown();
      });
    } else page.text((values as { purpose: string }).purpose);
    page.moveDown(4).font('Helvetica-Bold').text(`${author.firstName} ${author.lastName}, MD`).font('Helvetica').text(`PRC ${author.prcNumber}`);
  });
}

/** A file that a patient sent along, as its name has it: a letter, or a picture. */
export async function attachedFile(name: string): Promise<{ bytes: string | Buffer; type: string }> {
  if (name.endsWith('.pdf')) {
    const bytes = await drawn({}, (page) => page.fontSize(18).text(name.replace('.pdf', '')).fontSize(11).moveDown().text('Hemoglobin 13.1 g/dL').text('Leukocytes 11.8 x 10^9/L').text('Platelets 264 x 10^9/L'));
    return { bytes, type: 'application/pdf' };
  }
  // Six pairs of curves, 62 units apart from 210 down to 520, start on both sides of the spine at
  // x 300.
  const ribs = [0, 1, 2, 3, 4, 5].map((row) => `M290 ${210 + row * 62}q-150 -50 -170 70M310 ${210 + row * 62}q150 -50 170 70`).join('');
  const bytes = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 760"><rect width="600" height="760" fill="#10141C"/>
<path d="M300 130V690" stroke="#C9D3DF" stroke-width="26" stroke-dasharray="30 8"/><path d="${ribs}" fill="none" stroke="#AEBBC9" stroke-width="13" stroke-linecap="round"/>
<path d="${word(name, 22, 24, 44, 500)}" fill="#fff"/></svg>`;
  return { bytes, type: 'image/svg+xml' };
}
