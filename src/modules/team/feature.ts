/*
 * Ties the team module to the rest of the program through exported tables and hooks for its
 * models, page, conditions and actions. The declarations at the end add their types to the core's
 * interfaces, so that Global.model.team and the team events are known to the compiler.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { NOTICE_BUTTON_6 } from './TeamEnum';
import { TeamModel } from './TeamModel';
import { TeamProxy } from './TeamProxy';

export const models = { team: TeamModel, teamProxy: TeamProxy };

/**
 * Imported only when the page is asked for, which keeps its code out of the first load.
 */
export const pages = { TeamsMediator: async () => (await import('./TeamsMediator')).TeamsMediator };

export const requirements: Contributions['requirements'] = {
  checkHasTeam: { isMet: () => Global.model.team.myTeamList.length > 0 },
};

export const entityFacts: Contributions['entityFacts'] = {
  // The player is in the list himself, so mates begin at two entries.
  hasMates: () => Global.model.team.myTeamList.length > 1,
};

export const start = () => TeamProxy.instance.init();

/** A team outlasts a short absence, and may have ended during it. */
export function enter() {
  // The reply goes through onMembers, so start must have registered the handlers before.
  TeamProxy.instance.getTeamMember();
}

export const noticeActions: Contributions['noticeActions'] = {
  [NOTICE_BUTTON_6]: () => TeamProxy.instance.teamInviteClickHandler(),
};

export const playerActions: Contributions['playerActions'] = {
  // Without a teamId the player counts as having no team.
  team: ({ id, name, lv, teamId = '' }) => Global.model.team.inviteToTeam(String(lv), id, name, teamId),
  joinTeam: ({ teamId }) => teamId && Global.model.team.applyForTeam(teamId),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    LEAVE_TEAM: [];
    UPDATE_APPLY_TEAM: [];
    NEARBY_TEAMS: [];
  }
}
