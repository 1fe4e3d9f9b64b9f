import { ApolloLink } from '@apollo/client';
import { map } from 'rxjs';

/** An answer that holds errors and not one value counts as none: what is known of its fields stays known. */
export const nothingAnswered = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    map((result) =>
      'data' in result && result.errors?.length && Object.values(result.data ?? {}).every((value) => value === null) ? { ...result, data: null } : result,
    ),
  ),
);
