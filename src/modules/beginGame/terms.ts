/** Its window. */
export const BEGIN_GAME = 'BeginGame';

/** The guide's first step. */
export const GUIDE_ID_BEGIN_GAME = 100000;
