/** Its window. */
export const CAIJI_LOAD = 'Caiji_progress';
