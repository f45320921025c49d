/** Its windows. */
export const MAIN_POSITION_REDPACKET = 'PositionRedpacket_hud';
export const OFFICIAL_RECORD = 'PositionRedpacket_record';
