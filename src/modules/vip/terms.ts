/** The system of the blessing bag. */
export const ID_YUANBAOFUDAI = 262;
