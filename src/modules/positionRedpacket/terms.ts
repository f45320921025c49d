import { HOUR, MINUTE } from '../../core/timeUnits';

/** Its windows. */
export const MAIN_POSITION_REDPACKET = 'PositionRedpacket_hud';
export const OFFICIAL_RECORD = 'PositionRedpacket_record';

/** A packet opens at twenty past each hour. Milliseconds. */
export const Schedule = { PERIOD: HOUR, OFFSET: 20 * MINUTE, LASTS: 10 * MINUTE } as const;
