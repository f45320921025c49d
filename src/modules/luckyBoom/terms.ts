/** The system of the windfalls. */
export const ID_BIGBOMM_ICON = 30_120;
