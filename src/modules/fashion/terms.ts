/** A window that no other feature opens. */
export const FASHION = 'Fashion';
