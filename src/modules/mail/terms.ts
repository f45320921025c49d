/** Its window. */
export const EMAIL = 'Email';
