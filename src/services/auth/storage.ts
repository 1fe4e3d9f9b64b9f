import { secureStorage } from '../../platform/secureStorage';
import { storage } from '../../platform/storage';
import { turns } from '../../utils/turns';
import { BioMetricStatusEnum, type MobileNumberData, type TempToken } from './types';

async function readRecord<T extends object>(key: string): Promise<Partial<T>> {
  const text = await secureStorage.get(key);
  return text ? JSON.parse(text) : {};
}

/** For whoever changes the stored tokens: a renewal must not bring back what a sign-out takes, nor write over a new session. */
export const changeTokens = turns();

export const credentials = {
  getAccessToken: () => secureStorage.get('access_token'),
  getRefreshToken: () => secureStorage.get('refresh_token'),
  /** Whether a token of anybody's is left. */
  hasTokens: async () => Boolean((await secureStorage.get('access_token')) ?? (await secureStorage.get('refresh_token'))),
  getEmail: () => secureStorage.get('email'),
  /** The signed-in user's. The record is empty until the first sign-in on this phone: the backend refuses it then. */
  getMobileNumber: () => readRecord<MobileNumberData>('mobile_number') as Promise<MobileNumberData>,
  saveAccessToken: (token: string) => secureStorage.set('access_token', token),
  saveRefreshToken: (token: string) => secureStorage.set('refresh_token', token),
  saveMobileNumber: (number: MobileNumberData) => secureStorage.set('mobile_number', JSON.stringify(number)),
  getTempToken: (): Promise<TempToken> => readRecord<TempToken>('tempToken'),
  saveTempToken: (record: TempToken) => secureStorage.set('tempToken', JSON.stringify(record)),
};

export const biometricsPreference = {
  async setBiometricsEnabled(status: BioMetricStatusEnum): Promise<void> {
    if (status === BioMetricStatusEnum.NOT_SET) await storage.remove('biometrics');
    else if (status in BioMetricStatusEnum) await storage.set('biometrics', status);
  },
  async getBiometricsStatus(): Promise<BioMetricStatusEnum> {
    const stored = await storage.get('biometrics');
    if (stored === BioMetricStatusEnum.ENABLED || stored === BioMetricStatusEnum.DISABLED) return stored;
    return BioMetricStatusEnum.NOT_SET;
  },
};
