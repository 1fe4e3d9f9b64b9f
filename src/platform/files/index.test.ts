/*
 * Puts an upload through Expo's own form data conversion and compares the whole multipart body, so
 * the file name is checked in its encoded form.
 */
import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';

import { files } from '.';

// Byte 37 is a percent sign, the content expected between the headers and the closing boundary.
jest.mock('expo-file-system', () => ({ Paths: {}, File: class { bytes = async () => new Uint8Array([37]) } }));

test.each([
  ['arrives as the person knows it', 'Lab result Niño 100%.pdf', 'Lab result Niño 100%.pdf'],
  ['stays in its place', 'a"; name="operations"\r\n\r\n.pdf', 'a%22; name=%22operations%22%0D%0A%0D%0A.pdf'],
])('the name of a file that a phone sends %s', async (_what, name, arrives) => {
  const file = await files.toUpload({ uri: 'file:///cache/1', name, type: 'application/pdf' });
  // Only the entries are supplied, under the field name 0.
  const form = { entries: () => [['0', file]] } as unknown as FormData;
  const { body } = await convertFormDataAsync(form, 'edge');
  expect(new TextDecoder().decode(body)).toBe(
    `--edge\r\ncontent-disposition: form-data; name="0"; filename="${arrives}"\r\ncontent-type: application/pdf\r\n\r\n%\r\n--edge--\r\n`,
  );
});
