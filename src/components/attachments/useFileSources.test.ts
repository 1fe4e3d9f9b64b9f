/*
 * Tests the hook that fetches files, with the pickers, file sizes, alerts and navigation replaced
 * by mocks. Each test sets what the phone would answer, runs one source through choose, and then
 * looks at the alerts and at what onFileSelect received. The rules for size and permission run for
 * real.
 */
import { act, renderHook } from '@testing-library/react-native';

import { showAlert } from '../../platform/alert';
import { files } from '../../platform/files';
import { cameraPermission, pickers } from '../../platform/pickers';
import { useFileSources, type FileSource } from './useFileSources';

/**
 * Jest moves the mock calls above the imports and lets their factories use outer variables only
 * when the name begins with "mock".
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useNavigation: () => ({ navigate: mockNavigate }) }));
jest.mock('../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../../platform/files', () => ({ files: { size: jest.fn() } }));
jest.mock('../../platform/pickers', () => ({
  pickers: { takePhoto: jest.fn(), pickPhoto: jest.fn(), pickDocument: jest.fn() },
  cameraPermission: { read: jest.fn(), ask: jest.fn() },
}));

const mocked = jest.mocked;
const onClose = jest.fn();
const onFileSelect = jest.fn();
const photo = { uri: 'file:///cache/a.jpg', name: 'a.jpg', type: 'image' as const };

/**
 * By default every source used here is checked against the limit of five megabytes.
 */
async function choose(source: FileSource, checked: FileSource[] = ['take_photo', 'upload_photos', 'select_files']) {
  const rules = { limit: 5, tooLarge: 'Image size must be smaller than 5mb' };
  const { result } = renderHook(() => useFileSources({ onClose, onFileSelect, rules, checked }));
  await act(() => result.current(source));
}

const alerts = () => mocked(showAlert).mock.calls.map(([{ title }]) => title);

// The reset removes the implementations as well as the calls, so the answers of the usual case are
// set anew before each test: camera allowed, one photo picked.
beforeEach(() => {
  jest.resetAllMocks();
  mocked(cameraPermission.read).mockResolvedValue('granted');
  for (const pick of [pickers.takePhoto, pickers.pickPhoto, pickers.pickDocument]) mocked(pick).mockResolvedValue(photo);
});

// The limit is decimal and exclusive: 4,999,999 bytes pass and 5,000,000 don't. Zero counts as
// unknown, just like null.
it.each([
  [4_999_999, []],
  [5_000_000, ['Image size must be smaller than 5mb']],
  [0, ["Can't select this file as the size is unknown."]],
  [null, ["Can't select this file as the size is unknown."]],
])('hands over a file of %s bytes only when it may be sent', async (bytes, refusals) => {
  mocked(files.size).mockResolvedValue(bytes);
  await choose('select_files');
  expect(alerts()).toEqual(refusals);
  expect(onFileSelect).toHaveBeenCalledTimes(refusals.length ? 0 : 1);
});

// Nine megabytes are over the limit, but take_photo isn't among the checked sources here.
it('leaves sources without a limit unchecked', async () => {
  mocked(files.size).mockResolvedValue(9_000_000);
  await choose('take_photo', ['upload_photos']);
  expect(onFileSelect).toHaveBeenCalledWith(photo);
});

it('shows the way to the settings once the camera was refused, and says nothing at the first refusal', async () => {
  mocked(cameraPermission.read).mockResolvedValue('undetermined');
  mocked(cameraPermission.ask).mockResolvedValue('denied');
  await choose('take_photo');
  expect(alerts()).toEqual([]);

  // The second run reads "denied" at once, so the alert appears. The sheet stays open both times,
  // because the permission comes before onClose.
  mocked(cameraPermission.read).mockResolvedValue('denied');
  await choose('take_photo');
  expect(alerts()).toEqual(['Camera permission is denied']);
  expect(pickers.takePhoto).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
});

// The hook turns the rejection into undefined, which leads to the app's own camera even though the
// camera option is left at "phone".
it('takes the photo with its own camera when the phone’s can’t be opened', async () => {
  mocked(pickers.takePhoto).mockRejectedValue(new Error('No camera app'));
  await choose('take_photo');
  const [route, { setImageData }] = mockNavigate.mock.calls[0];
  // Plays the part of the camera screen. This photo goes straight to onFileSelect without a size
  // check, so no size is set here, and its name is the last part of its address.
  setImageData({ uri: 'file:///cache/own.jpg', width: 1, height: 1 });
  expect(route).toBe('ImageCamera');
  expect(onFileSelect).toHaveBeenCalledWith({ uri: 'file:///cache/own.jpg', name: 'own.jpg' });
});
