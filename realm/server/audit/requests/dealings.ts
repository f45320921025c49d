// For tests: what players ask of each other, and the states in which either may be then.
import { CS670_AuctionBuySchema, CS671_AuctionSellSchema } from '#proto/auction';
import { PkModeEnum } from '#proto/base';
import { ChatChannelEnum, CS202_ChatSchema } from '#proto/chat';
import * as common from '#proto/common';
import * as family from '#proto/family';
import * as friend from '#proto/friend';
import { ItemContainerTypeEnum } from '#proto/item';
import * as team from '#proto/team';
import { GameEnum } from '../../../../src/core/GameEnum';
import type { Place } from '../../../../src/core/helpers/tiles';
import { MINUTE } from '../../../../src/core/timeUnits';
import {
  APPLY,
  ApplicationAnswer,
  FamilyPosition,
  InvitationAnswer,
} from '../../../../src/modules/family/terms';
import { HelpJoin } from '../../../../src/modules/familyHelp/terms';
import { maps } from '../../../content/maps';
import { BossFight } from '../../bosses/BossFight';
import { fieldRows } from '../../bosses/bossStates';
import { fighterOf } from '../../combat/PlayerFighter';
import { FIELD, use } from '../../combat/testField';
import { requestsOf } from '../../game/familyHelp/HelpRequest';
import { listingsOf } from '../../game/market/listings';
import { inventoryOf } from '../../items/Inventory';
import { relationsOf } from '../../rules/friends';
import { guildOf, membershipOf } from '../../rules/guilds';
import { RESIDENTS } from '../../rules/residents';
import { teamOf } from '../../rules/teams';
import { sceneOf } from '../../scene/Scene';
import type { TestClient } from '../../testRealm';
import { leaveRoom } from './lacking';

const { FRIEND, BLACKLIST } = friend.RelationshipEnum;
const { BACKPACK } = ItemContainerTypeEnum;
const [YES, NO] = [1, 0];
/**
 * Taken by place: the first map of the content serves as the town and the second as the wilds. A
 * new map put before either would move the scenes set here, without any error.
 */
const [TOWN, WILDS] = maps.map(({ id }) => id);
export const STONE = 'I0200004';
export const SWORD = 'E0020003';
/**
 * In the order of the cast. A request to add a relation carries a name and no id, and 甲 and 乙 are
 * written out in those requests, so the first two clients must play under just these names.
 */
export const NAMES = ['甲', '乙', '丙'];

function go(one: TestClient, mapId: string, tile?: Place) {
  sceneOf(one.player).switchMap(one.player, mapId, tile);
  one.send(common.CS3_InitEyeShotSchema);
  // Else they would see it with the next step.
  const map = sceneOf(one.player).map(WILDS)!;
  // It is the wilds that look again, whichever map he goes to: one who is sent to the town must
  // vanish for those who stay, and one who comes back must appear to them.
  for (const traveller of map.travellers) map.look(traveller);
}
/** Where all stand unless told otherwise: nobody is safe there. */
export const isAtHome = ({ player }: TestClient) => {
  const traveller = sceneOf(player).travellerOf(player);
  return player.isOnline && traveller?.map.facts.id === WILDS && traveller.hasArrived;
};
export function goHome(one: TestClient) {
  if (!one.player.isOnline) one.logIn();
  go(one, WILDS, FIELD);
}

/** Who asks, whom he asks, and a third. */
export type Cast = readonly [TestClient, TestClient, TestClient];
/**
 * The cast comes in the fixed order 甲, 乙, 丙, and a step that needs fewer just takes fewer
 * parameters. The result is unknown so that short arrows may end in whatever send, command or
 * forEach returns.
 */
export type Step = (...all: Cast) => unknown;

export const idOf = ({ player }: TestClient) => player.id;
/**
 * Reads the bag at each call, since a thing has its place only once it lies there. With none of
 * the wanted item the list is empty: the swap then offers nothing, and the sale sends an undefined
 * indexY.
 */
const positionsOf = ({ player }: TestClient, wanted: string) =>
  inventoryOf(player)
    .all([BACKPACK])
    .flatMap(({ id, position }) => (id === wanted ? position : []));

const befriend: Step = (a, b) => {
  a.send(friend.CS601_AddRelationSchema, { name: '乙', type: FRIEND });
  b.send(friend.CS608_FriendRequestSchema, { type: YES, id: [idOf(a)] });
};
/** `b` joins the team of `a`, who founds it if he has none. */
function teamUp(a: TestClient, b: TestClient) {
  a.send(team.CS552_CreateTeamSchema).send(team.CS557_InviteTeamSchema, { id: idOf(b) });
  // The answer names who invited and not the team, so the id is that of `a`. The states rely on
  // the same order of arguments: teamUp(c, b) puts 乙 into the team of 丙.
  b.send(team.CS561_ResInviteTeamSchema, { chrId: idOf(a), type: YES });
}
/**
 * The team is read off `b` at the moment of the call, so he must be in one by then. Where the
 * second argument is itself a.send(...), it is worked out first, and the team is founded before
 * its id is read.
 */
const applyToTeam = (a: TestClient, b: TestClient) =>
  a.send(team.CS551_ApplyForTeamSchema, { teamId: b.player.data.teamId });
function pairUp(a: TestClient, b: TestClient) {
  a.send(common.CS951_SendTradeCommandSchema, { playerId: idOf(b) });
  b.send(common.CS953_RespondTradeCommandSchema, { playerId: idOf(a), type: YES });
}
const applyToGuild = (a: TestClient, b: TestClient) =>
  a.send(family.CS852_FamilyApplyOrCancelSchema, { id: b.player.common.familyId, type: APPLY });
const guild = (one: TestClient, name: string) => one.command(`@guild ${name}`);
/**
 * 甲 enters first, and later requests have him appoint, expel and hand over the lead. The forEach
 * yields undefined, and the red packet request needs that: it goes on with ?? to the command for
 * the packet, which a result other than null or undefined would skip.
 */
const shareGuild: Step = (a, b) => [a, b].forEach((one) => guild(one, '甲门'));
const talk = (one: TestClient, channel: ChatChannelEnum, targetId = '') =>
  one.send(CS202_ChatSchema, { channel, targetId, content: '走，打坐去' });

/** What leads to it, and what 甲 then asks of 乙. */
export const requests: Record<string, [before: Step, ask: Step]> = {
  'asks him to be friends': [
    () => {},
    (a) => a.send(friend.CS601_AddRelationSchema, { name: '乙', type: FRIEND }),
  ],
  'agrees to be his friend': [
    (a, b) => b.send(friend.CS601_AddRelationSchema, { name: '甲', type: FRIEND }),
    (a, b) => a.send(friend.CS608_FriendRequestSchema, { type: YES, id: [idOf(b)] }),
  ],
  'wants to be no friend of his': [
    (a, b) => b.send(friend.CS601_AddRelationSchema, { name: '甲', type: FRIEND }),
    (a, b) => a.send(friend.CS608_FriendRequestSchema, { type: NO, id: [idOf(b)] }),
  ],
  'ends their friendship': [
    befriend,
    (a, b) => a.send(friend.CS603_DeleteRelationSchema, { id: idOf(b), type: FRIEND }),
  ],
  'shuns him': [() => {}, (a) => a.send(friend.CS601_AddRelationSchema, { name: '乙', type: BLACKLIST })],
  'looks at his friends': [befriend, (a) => a.send(friend.CS610_FriendListSchema)],
  'whispers to him': [() => {}, (a, b) => talk(a, ChatChannelEnum.SECRET, idOf(b))],

  'invites him to the team': [
    (a) => a.send(team.CS552_CreateTeamSchema),
    (a, b) => a.send(team.CS557_InviteTeamSchema, { id: idOf(b) }),
  ],
  'accepts his invitation to a team': [
    (a, b) => b.send(team.CS552_CreateTeamSchema).send(team.CS557_InviteTeamSchema, { id: idOf(a) }),
    (a, b) => a.send(team.CS561_ResInviteTeamSchema, { chrId: idOf(b), type: YES }),
  ],
  'refuses his invitation to a team': [
    (a, b) => b.send(team.CS552_CreateTeamSchema).send(team.CS557_InviteTeamSchema, { id: idOf(a) }),
    (a, b) => a.send(team.CS561_ResInviteTeamSchema, { chrId: idOf(b), type: NO }),
  ],
  'applies for his team': [(a, b) => b.send(team.CS552_CreateTeamSchema), applyToTeam],
  'takes him into the team': [
    (a, b) => applyToTeam(b, a.send(team.CS552_CreateTeamSchema)),
    (a, b) => a.send(team.CS560_ResApplyForTeamSchema, { id: idOf(b), type: YES }),
  ],
  'refuses him for the team': [
    (a, b) => applyToTeam(b, a.send(team.CS552_CreateTeamSchema)),
    (a, b) => a.send(team.CS560_ResApplyForTeamSchema, { id: idOf(b), type: NO }),
  ],
  'has him lead the team': [teamUp, (a, b) => a.send(team.CS554_EntrustTeamLeaderSchema, { id: idOf(b) })],
  'kicks him out of the team': [teamUp, (a, b) => a.send(team.CS558_KickTeamMemberSchema, { id: idOf(b) })],
  'dissolves their team': [teamUp, (a) => a.send(team.CS553_DissolveTeamSchema)],
  'leaves his team': [(a, b) => teamUp(b, a), (a) => a.send(team.CS559_LeaveTeamSchema)],
  'calls for more members': [teamUp, (a) => a.send(team.CS566_RecruitTeamSchema)],
  'looks at the team': [teamUp, (a) => a.send(team.CS555_GetTeamMemberMsgSchema)],
  'talks to the team': [teamUp, (a) => talk(a, ChatChannelEnum.TEAM)],

  'invites him to trade': [
    () => {},
    (a, b) => a.send(common.CS951_SendTradeCommandSchema, { playerId: idOf(b) }),
  ],
  'agrees to trade with him': [
    (a, b) => b.send(common.CS951_SendTradeCommandSchema, { playerId: idOf(a) }),
    (a, b) => a.send(common.CS953_RespondTradeCommandSchema, { playerId: idOf(b), type: YES }),
  ],
  'swaps his stones for two swords': [
    (a, b) => {
      // Goods go in before the locks, and the locks before any consent. 乙 has already consented at
      // the end, so that the one message 甲 sends as his request is the last that the swap waits
      // for.
      pairUp(a, b);
      for (const currentIndexY of positionsOf(a, STONE))
        a.send(common.CS955_TradeAddItemSchema, { currentIndexY });
      for (const currentIndexY of positionsOf(b, SWORD))
        b.send(common.CS955_TradeAddItemSchema, { currentIndexY });
      for (const one of [a, b]) one.send(common.CS959_TradeLockCommandSchema);
      b.send(common.CS963_TradingCommandSchema, { type: YES });
    },
    (a) => a.send(common.CS963_TradingCommandSchema, { type: YES }),
  ],
  'buys what he sells': [
    (a, b) =>
      b.send(CS671_AuctionSellSchema, {
        indexX: BACKPACK,
        indexY: positionsOf(b, SWORD)[0],
        count: 1,
        price: 1000,
      }),
    (a, { player }) => {
      // The listing is read only when 甲 asks, because its id comes into being with the sale, and
      // the price goes back just as the listing states it. If 乙 has nothing on sale by then,
      // taking apart the missing first entry throws.
      const [{ id, price }] = listingsOf(player);
      a.send(CS670_AuctionBuySchema, { id, singleprice: price });
    },
  ],

  'invites him to the guild': [
    (a) => guild(a, '甲门'),
    (a, b) => a.send(family.CS873_FamilyInviteSchema, { id: idOf(b) }),
  ],
  'accepts his invitation to a guild': [
    (a, b) => guild(b, '乙门').send(family.CS873_FamilyInviteSchema, { id: idOf(a) }),
    (a, b) =>
      a.send(family.CS875_FamilyInviteResultSchema, {
        type: InvitationAnswer.ACCEPT,
        id: b.player.common.familyId,
        realId: idOf(b),
      }),
  ],
  'applies for his guild': [(a, b) => guild(b, '乙门'), applyToGuild],
  'takes him into the guild': [
    (a, b) => applyToGuild(b, guild(a, '甲门')),
    (a, b) =>
      a.send(family.CS868_FamilyAgreeOrRefuseSchema, { type: ApplicationAnswer.AGREE, id: [idOf(b)] }),
  ],
  'refuses him for the guild': [
    (a, b) => applyToGuild(b, guild(a, '甲门')),
    (a, b) =>
      a.send(family.CS868_FamilyAgreeOrRefuseSchema, { type: ApplicationAnswer.REFUSE, id: [idOf(b)] }),
  ],
  'has whoever waits join the guild': [
    (a, b) => applyToGuild(b, guild(a, '甲门')),
    (a) => a.send(family.CS866_FamilyAutoSchema, { type: YES }),
  ],
  'makes him vice leader': [
    shareGuild,
    (a, b) =>
      a.send(family.CS858_FamilyAppointPositionSchema, { id: idOf(b), type: FamilyPosition.VICE_LEADER }),
  ],
  'has him lead the guild': [
    shareGuild,
    (a, b) => a.send(family.CS862_FamilyLeaderChangeSchema, { id: idOf(b) }),
  ],
  'expels him from the guild': [shareGuild, (a, b) => a.send(family.CS860_ExpelSchema, { id: [idOf(b)] })],
  'leaves the guild to him': [shareGuild, (a) => a.send(family.CS865_FamilyLeaveSchema)],
  'looks at the guild': [shareGuild, (a) => a.send(family.CS857_FamilyMemberSchema)],
  'talks to the guild': [shareGuild, (a) => talk(a, ChatChannelEnum.FAMILY)],
  'takes from his red packet': [
    (a, b) => shareGuild(a, b, a) ?? b.command('@guildPacket 100'),
    (a) => a.send(family.CS897_FamilyRedPacketReceiveSchema, { id: '1' }),
  ],
  'comes to help him': [
    (a, b, c) => {
      // Requests for help are looked up by realm and not by player, so one from an earlier scene
      // could still stand beside the new one. They are ended before 乙 joins a fight and calls for
      // help.
      for (const request of requestsOf(b.realm.game)) request.end();
      shareGuild(a, b, c);
      b.realm.game.turn.run(() => BossFight.join(b.player, fieldRows()[0]));
      b.send(common.CS3_InitEyeShotSchema).send(family.CS945_FamilyHelpRequestHelpSchema);
    },
    (a, b) =>
      a.send(family.CS946_FamilyHelpJoinOrOutHelpSchema, { join: HelpJoin.JOIN, requestPlayerId: idOf(b) }),
  ],

  ...Object.fromEntries(
    [PkModeEnum.PEACE, PkModeEnum.TEAM, PkModeEnum.FAMILY, PkModeEnum.NOLIMIT].map((mode) => [
      `strikes at him in the mode ${PkModeEnum[mode]}`,
      [
        ({ player }: TestClient, other: TestClient) => {
          // Four requests strike with the same attack, one for each mode, and a cooldown left by
          // one would spoil the next. Setting sparedUntil to 0 likewise ends any respite the other
          // still has, so that the mode is left to decide.
          fighterOf(player).cooldowns.clear();
          fighterOf(other.player).sparedUntil = 0;
          player.data.attackMode = mode;
        },
        (a: TestClient, b: TestClient) => use(a, fighterOf(a.player).attackId, fighterOf(b.player)),
      ],
    ]),
  ),
};

const SOMEBODY = 'somebody';
/**
 * Pads the list itself, not a copy, up to `most` entries: 2 members with a limit of 6 are joined
 * by 4 times the same id. A full list gains nothing, but a longer one makes the length negative,
 * say 6 - 7 = -1, and Array throws a RangeError.
 */
const fill = (ids: string[], most: number) => ids.push(...Array<string>(most - ids.length).fill(SOMEBODY));
const knowMany = ({ player }: TestClient) => {
  const { friends, blacklist, applicants } = relationsOf(player);
  for (const list of [friends, blacklist, applicants]) fill(list, 50);
};
/**
 * Level 1 alone would not do, for the systems he has opened are kept apart from his level. That
 * list is emptied too, before changed is called once for both.
 */
const weaken = ({ player }: TestClient) => {
  player.common.lv = 1;
  player.state.openedSystems = [];
  player.game.turn.run(() => player.changed());
};
/**
 * Only the bar is set; he is taken out of no guild here. It ends a minute ahead on the game's
 * clock, so a request sent at once still falls within it.
 */
const justLeft = ({ player }: TestClient) =>
  void (membershipOf(player).barredUntil = player.game.now() + MINUTE);

/** They begin when all is ready for the request. */
export const states: Record<string, Step> = {
  'he is away': (a, b) => b.logOut(),
  'he has gone elsewhere': (a, b) => go(b, TOWN),
  'he is dead': (a, { player }) => void (player.common.death = true),
  "he is one of the realm's own people": (a, { player }) =>
    void Object.assign(player.character, { account: RESIDENTS }),
  'he is a beginner': (a, b) => weaken(b),
  'his bag is full': (a, { player }) => leaveRoom(player, 0),
  'he shuns the other': (a, b) => b.send(friend.CS601_AddRelationSchema, { name: '甲', type: BLACKLIST }),
  'he is shunned': (a) => a.send(friend.CS601_AddRelationSchema, { name: '乙', type: BLACKLIST }),
  'they are friends': befriend,
  'his lists of people are full': (a, b) => knowMany(b),
  'he is in a team with a third': (a, b, c) => teamUp(c, b),
  'he trades with a third': (a, b, c) => pairUp(b, c),
  'he is in a guild with a third': (a, b, c) => [c, b].forEach((one) => guild(one, '丙门')),
  'he has just left a guild': (a, b) => justLeft(b),

  '甲 is elsewhere': (a) => go(a, TOWN),
  '甲 is dead': ({ player }) => void (player.common.death = true),
  '甲 is at the siege': ({ player }) => void (player.common.mapId = GameEnum.MAP_ID_SHOBAK),
  '甲 is a beginner': weaken,
  "甲's bag is full": ({ player }) => leaveRoom(player, 0),
  "甲's lists of people are full": knowMany,
  '甲 is in a team with a third': (a, b, c) => teamUp(c, a),
  '甲 trades with a third': (a, b, c) => pairUp(a, c),
  '甲 is in a guild with a third': (a, b, c) => [c, a].forEach((one) => guild(one, '丙门')),
  '甲 has just left a guild': justLeft,
  '甲 leads no more': (a, b, c) => {
    // 丙 has to be in the team before he can be given the lead. In the guild nothing is handed over
    // by message: 甲 merely drops to the lowest office used here, and only if he is in a guild at
    // all.
    teamUp(a, c);
    a.send(team.CS554_EntrustTeamLeaderSchema, { id: idOf(c) });
    if (guildOf(a.player)) a.player.common.familyOffice = FamilyPosition.NORMAL;
  },

  'they share a team and a guild': (a, b) => {
    teamUp(a, b);
    for (const one of [a, b]) guild(one, '甲门');
  },
  'their teams and guilds are full': (...all) => {
    // Clients who share a team share its list: with two members the first pass adds 4, and the
    // second finds 6 and adds none. Whoever has no team or guild fills an empty array that is
    // thrown away.
    for (const { player } of all) {
      fill(teamOf(player)?.members ?? [], 6);
      fill(guildOf(player)?.members ?? [], 100);
    }
  },
  'they have left teams and guilds': (...all) => {
    for (const one of all) one.send(team.CS559_LeaveTeamSchema).command('@guild');
  },
};
