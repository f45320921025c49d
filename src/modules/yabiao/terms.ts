/** Its window. */
export const YABIAO = 'Yabiao';
