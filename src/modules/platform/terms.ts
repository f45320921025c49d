/** Its windows. */
export const MICRO_CLIENT = 'MicroClient';
export const ZEMLO_QUN = 'ZemloQun';

/** The system of the desktop client's gift. */
export const ID_MICRO_CLIENT = 724;
