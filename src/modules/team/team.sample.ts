/*
 * Supplies sample states for showing the team's windows in the gallery. The led and followed
 * samples write a made-up team into the shared model before their window is shown, and differ only
 * in who comes first. The message at the end provides a nearby team.
 */
import { create } from '@bufbuild/protobuf';
import {
  SC551_ApplyForTeamSchema,
  SC562_TeamPanelRefSchema,
  type TeamMemberData,
  TeamMemberDataSchema,
} from '#proto/team';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { TeamApplyMediator } from './popups/TeamApplyMediator';
import { TeamInviteMediator } from './popups/TeamInviteMediator';
import { TeamsMediator } from './TeamsMediator';

/** Two are in the team, and two more would like to be. */
function team(captainFirst: (members: TeamMemberData[]) => TeamMemberData[]) {
  const { team: model, user } = Global.model;
  const me = create(TeamMemberDataSchema, { id: user.id, name: user.playerName, lv: 100, vocation: 1 });
  const other = create(TeamMemberDataSchema, { id: 'other', name: '风清扬', lv: 76, sex: 1, vocation: 2 });
  // Written straight into the model, past setTeam and the message handlers, so no tip is given for
  // it.
  Object.assign(model, {
    myTeamId: 'sample',
    myTeamList: captainFirst([me, other]),
    applyInfoArr: ['阿青', '燕十三'].map((name, i) =>
      create(SC551_ApplyForTeamSchema, { chrId: `applicant${i}`, name, lv: 60 + i, familyName: '青云宗' }),
    ),
  });
}

/** Its tab of the teams nearby is open. */
class TeamsNearby extends TeamsMediator {
  protected override opened() {
    // Has to run first: it may choose the own team's tab, and would undo the choice made below.
    super.opened();
    // The change of index calls the tab list's handler, which shows the nearby teams.
    this._view.teamList.selectedIndex = 1;
  }
}

/**
 * The first member is the captain, so as given the player leads.
 */
const led = () => team((members) => members);
/**
 * Now the other member comes first and leads. toReversed returns a new array and leaves the given
 * one as it was.
 */
const followed = () => team((members) => members.toReversed());

export const windowSamples: WindowSamples = {
  TeamInvite: { type: TeamInviteMediator },
  TeamApply: { type: TeamApplyMediator },
  TeamApplicants: { type: TeamApplyMediator, withoutRealm: true, params: led },
  TeamLed: { type: TeamsMediator, withoutRealm: true, params: led },
  TeamsNearby: { type: TeamsNearby, withoutRealm: true },
  TeamFollowed: { type: TeamsMediator, withoutRealm: true, params: followed },
};

/**
 * One team of two, in the message that onNearbyTeams takes its list from. Only the captain's entry
 * is listed, under the same id as resId.
 */
export const told: Told = () => [
  create(SC562_TeamPanelRefSchema, {
    list: [
      { id: 'team', name: '风清扬', lv: 76, resId: 'captain', list: [{ id: 'captain', sex: 1 }], count: 2 },
    ],
  }),
];
