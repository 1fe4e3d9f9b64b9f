import { IdForm } from './IdForm';

/** Adds a saved ID on the way to a discount. */
export const CreateUserDocuments = () => <IdForm save="Save" comingMonths />;
