/*
 * Looks up one kind of consent in a user's list.
 */
import type { GetUserConsentsQuery } from '../graphql/ConsentQueries.generated';

type Consents = NonNullable<GetUserConsentsQuery['getUserConsents']>['consents'];

/**
 * A missing list, entry or answer counts as no consent.
 */
export const hasConsent = (consents: Consents | undefined, type: 'PROMOTIONS' | 'PERSONAL_INFO') =>
  consents?.find((consent) => consent?.type === type)?.hasUsersConsent ?? false;
