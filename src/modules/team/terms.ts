import { names } from '../../core/names';
/** The least level for a team, its most members, and the milliseconds between two calls for more. */
export const TeamSetting = names(['teamlv', 'teamPM', 'teamRecruitCD']);
