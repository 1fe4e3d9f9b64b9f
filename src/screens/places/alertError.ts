/*
 * Turns a failure into text and shows it as an alert.
 */
import { showAlert } from '../../platform/alert';
import { errorText } from '../../utils/errorText';

export const alertError = (failure: unknown) => showAlert({ title: 'Error', message: errorText(failure) });
