/** Its window. */
export const MAGIC_BOX = 'MagicBox';
