/** Its window. */
export const FenghaoEnter = 'Common_fenghaoEnter';
