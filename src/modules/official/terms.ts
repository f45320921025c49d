/** The link to the record of red packets. */
export const LINK_ID_PACKET_RECORD = 22_110;

/** The system of the red packets. */
export const ID_HONGBAO = 265;
