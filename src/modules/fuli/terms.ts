/** Its window. */
export const FULI = 'Fuli';
