/** The link to the record of red packets. */
export const LINK_ID_PACKET_RECORD = 22_110;
