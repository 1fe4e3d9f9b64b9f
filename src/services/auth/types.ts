/** A mobile number: "63" and ten national digits. */
export type MobileNumberData = { countryCode: string; number: string };

export type TokenPair = { access_token?: string; refresh_token?: string };

/** The tokens of a number whose registration or migration isn't finished. */
export type TempToken = { refreshToken?: string; accessToken?: string; mobileNumber?: MobileNumberData };

export enum BioMetricStatusEnum {
  ENABLED = 'ENABLED',
  NOT_SET = 'NOT_SET',
  DISABLED = 'DISABLED',
}

export class RefreshTokenExpiredError extends Error {
  override name = 'RefreshTokenExpiredError';
  constructor() {
    super('Expired');
  }
}
