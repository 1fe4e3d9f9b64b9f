import { ItemLoading } from '../lists/ItemLoading';

/** Stands in for one thing that a plan brings. */
export const SegmentsLoading = () => <ItemLoading />;
