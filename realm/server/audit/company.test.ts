// Three players deal with each other at random. Whatever the client of one of them shows of it is so.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import * as common from '#proto/common';
import * as guild from '#proto/family';
import * as friend from '#proto/friend';
import { SC2_PlayerLoginSchema } from '#proto/login';
import * as party from '#proto/team';
import { Global } from '../../../src/core/Global';
import { provideModels } from '../../../src/core/ModelFacade';
import { giveModels } from '../../../src/core/testModels';
import { MINUTE, SECOND } from '../../../src/core/timeUnits';
import * as family from '../../../src/modules/family/feature';
import { APPLY, FamilyPosition, FamilyQuanxian } from '../../../src/modules/family/terms';
import * as friends from '../../../src/modules/friends/feature';
import * as team from '../../../src/modules/team/feature';
import * as trade from '../../../src/modules/trade/feature';
import { TradeEnum } from '../../../src/modules/trade/TradeEnum';
import { type UserData, UserModel } from '../../../src/modules/user/UserModel';
import { ClientSocket } from '../../../src/net/ClientSocket';
import { ScenePlayerData } from '../../../src/world/entity/data/ScenePlayerData';
import { RoleProxy } from '../../../src/world/scene/RoleProxy';
import { contentFolder } from '../../content/building/folders';
import type { Player } from '../Player';
import { relationsOf, shuns } from '../rules/friends';
import { guildOf, hasRight, leaderOf, membershipOf, membersOf } from '../rules/guilds';
import { teamOf } from '../rules/teams';
import { type TestClient, testRealm } from '../testRealm';
import { seeded } from './Forger';

/**
 * Seeds the draws that decide who does what to whom, so a failing run can be repeated by giving
 * its number again.
 */
const SEED = Number(process.env.SEED ?? 1);
/**
 * Too few rounds fail at the very end, where every kind of knowledge must have turned up at least
 * once.
 */
const ROUNDS = Number(process.env.ROUNDS ?? 1000);
const LEVEL = 100;
/** In which a map looks who comes and goes. */
const STEP = 200;
const { FRIEND, BLACKLIST } = friend.RelationshipEnum;

// What draws.
vi.mock('../../../src/kit/stage/Stage', () => ({ stage: {} }));
vi.mock('../../../src/ui/layers', () => ({ layers: {} }));
// No window ever counts as open, so code that asks for one takes the way without it.
vi.mock('../../../src/ui/UIManager', () => ({ UIManager: { show() {}, hide() {}, isShow: () => false } }));
vi.mock('../../../src/ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue() {}, updateHongdianList() {}, noticeOids: {} } },
}));
vi.mock('../../../src/world/combat/display/SkillEffect', () => ({
  EffectConstant: {},
  SkillEffect: class {
    bindTo() {}
  },
}));
vi.mock('../../../src/world/combat/results/BloodEffect', () => ({ BloodEffect: class {} }));

/**
 * The parts of the client under test. Each brings its models, its start and the presses of its
 * menus and notices; all but trade are also entered at each login.
 */
const doors = [team, friends, family, trade];
const idOf = ({ player }: TestClient) => player.id;
/**
 * Sorted, because the client and the realm may hold the same people in a different order.
 */
const ids = (list: readonly { id: string }[]) => list.map(({ id }) => id).sort();

/** His client, but for what it draws: it hears all that the realm tells him, and asks by its own requests. */
class Client {
  /** What it asks him, until he has answered. */
  question?: (yes: boolean) => void;
  /**
   * Whom he has in view, by id. Each entry has only as much of an entity as the client's code asks
   * for here.
   */
  private readonly _sight = new Map<
    string,
    { key: string; dataInfo: ScenePlayerData; getComponent(): void }
  >();
  /**
   * The place in his frames of the first one not yet read.
   */
  private _heard = 0;

  /**
   * Tables and models come first, then the way to the realm and the listeners, and the doors start
   * last. The client's models are reached through Global and by their instances, so there can be
   * only one such client at a time.
   */
  constructor(private readonly _me: TestClient) {
    Global.initTable(readFileSync(join(contentFolder, 'assets/data/all.data')));
    provideModels(Object.assign({ user: UserModel }, ...doors.map(({ models }) => models)));
    giveModels({
      autoPlay: {},
      autoUse: {},
      chat: { secretMsg: new Map() },
      entityMgr: {
        list: [],
        // Looked up in his sight at the time of the call, so the client's code finds only those
        // who are in view at that moment.
        getEntity: (id: string) => this._sight.get(id),
        hasEntity: (id: string) => this._sight.has(id),
        getMainChar() {},
      },
      gameSetting: { getData() {}, setData() {} },
      scene: {},
      selection: { mark() {} },
      settings: { getData: () => '2', isOn: () => false },
      systemPrem: { checkSysOpen: () => true, isSatisfyTerm: () => true },
      tabBase: { tbSysOpenData: new Proxy({}, { get: () => ({ level: 1 }) }) },
      tips: {
        // A tip that wants an answer leaves its callback here for a later round to call. One
        // without an answer leaves an older question standing.
        showTip: (_: number, answer?: (yes: boolean) => void) => (this.question = answer ?? this.question),
        showCommonTip() {},
      },
    });
    // Whatever the client's code sends goes straight to the realm in his name, so its own requests
    // are tested along with its reading of the answers.
    vi.spyOn(ClientSocket, 'send').mockImplementation((schema, fields) => void _me.send(schema, fields));
    // Read only for what the getter does; the value itself is not needed.
    void RoleProxy.instance;
    ClientSocket.listen(SC2_PlayerLoginSchema, this, (reply) => {
      Object.assign(reply.playerData!, { base: {} });
      UserModel.instance.userData = reply as UserData;
    });
    // Only sprites that carry player data are kept. Somebody shown again replaces his former
    // entry, and with it what was known of his team and guild.
    ClientSocket.listen(common.SC4_BroadcastSpriteSchema, this, ({ list }) => {
      for (const { playerData } of list)
        if (playerData) {
          const dataInfo = new ScenePlayerData(playerData);
          this._sight.set(dataInfo.id, { key: dataInfo.id, dataInfo, getComponent() {} });
        }
    });
    // Who has left the view is forgotten, and from then on neither side of the comparison speaks
    // of him.
    ClientSocket.listen(common.SC173_NoticeMultipleToLeaveSchema, this, ({ id }) => {
      for (const one of id) this._sight.delete(one);
    });
    for (const { start } of doors) start();
  }

  /**
   * Has to follow each login. Reading begins at the first frame with nobody in sight, as what he
   * saw before no longer holds.
   */
  enter() {
    this._heard = 0;
    this._sight.clear();
    // His window does that.
    Global.model.trade.reset();
    // The login's frames are read before the doors are entered, since their requests may need his
    // user data. The second listening reads what these requests have brought.
    this.listen();
    for (const { enter } of [team, friends, family]) enter();
    this.listen();
  }

  /** Also to the answers of what it asks meanwhile. His pages stand open. */
  listen() {
    // The array is taken once, so the second reading relies on new frames being added to this same
    // array.
    const { frames } = this._me;
    const read = () => {
      // The length is looked at anew each turn, so frames that arrive while one is being handled
      // are read in the same go.
      for (; this._heard < frames.length; this._heard++) {
        const { id, body } = frames[this._heard];
        // Messages that nobody has registered for are passed over, but still count as heard.
        if (ClientSocket.SCPROTOLIST.has(id)) ClientSocket.websocket['handle'](id, body);
      }
    };
    read();
    const { family: own, familyProxy } = Global.model;
    // Lists are asked for only while they are lacking, so once the client drops one it is fetched
    // again. The applicants are asked for only with the right to see them. The last reading takes
    // in the answers, so the comparison finds the pages filled.
    if (own.myFamily && !own.memberDatas) familyProxy.send857_memberList();
    if (own.hasRight(FamilyQuanxian.SAW_APPLY) && !own.applyDatas) familyProxy.send867_familyApplyList();
    read();
  }

  /** Whom his menu is about, as it knows him. */
  atHand(id: string) {
    // He must be in sight, or this throws; the caller checks that first.
    const { name, lv, teamId, commonData } = this._sight.get(id)!.dataInfo;
    return { id, name, lv, teamId, familyId: commonData.familyId };
  }

  sees(id: string) {
    return this._sight.has(id);
  }

  /**
   * Every value is a string or a list, so that its length tells whether there is anything to know.
   * Lists are sorted where their order means nothing. The members of the team are not, because the
   * first of them is the captain.
   */
  get knows() {
    const { team: own, teamProxy, friends: known, family: home, trade: desk, user } = Global.model;
    const { familyId, familyOffice } = user.data.commonData;
    const others = [...this._sight.values()].map(({ dataInfo }) => dataInfo);
    return {
      team: own.myTeamId,
      members: own.myTeamList.map(({ id }) => id),
      'who applies to his team': own.applyInfoArr.map(({ chrId }) => chrId).sort(),
      'who invites him to a team': teamProxy['receiveInviteInfo']['_waiting']
        .map(({ chrId }) => chrId)
        .sort(),
      'who invites him to a guild': home.inviteFamilyInfo.map(({ realId }) => realId),
      'who invites him to trade': desk.applyInfo.map(({ playerId }) => playerId),
      'teams of others': others.map(({ id, teamId }) => `${id} ${teamId}`).sort(),
      friends: ids(known.friendList),
      shunned: ids(known.blackList),
      'who asks to be his friend': ids(known.friendApply),
      guild: `${familyId} ${familyOffice}`,
      'its state': home.myFamily
        ? [
            home.myFamily.familyname,
            home.myFamily.name,
            home.myFamily.count,
            home.myFamily.familyMoney,
          ].join()
        : '',
      'its members': home.memberDatas?.map(({ id, rank }) => `${id} ${rank}`).sort() ?? [],
      'who applies to it': home.hasRight(FamilyQuanxian.SAW_APPLY) ? ids(home.applyDatas ?? []) : [],
      'guilds of others': others.map(({ id, commonData }) => `${id} ${commonData.familyId}`).sort(),
      'his partner': desk.curTradeTarget?.playerId ?? '',
    };
  }
}

/**
 * Taken from the getter, so a fact added there doesn't compile until the realm's side can tell it
 * too.
 */
type Knowledge = Client['knows'];

/**
 * The same facts as the realm holds them. Only three lists of invitations lean on what the client
 * itself says, since those can't be told from the realm's side alone.
 */
function truthOf({ player }: TestClient, client: Client): Knowledge {
  const { game, common: own } = player;
  const [crew, home] = [teamOf(player), guildOf(player)];
  const { friends: known, blacklist, applicants } = relationsOf(player);
  // Applicants to his team whom he shuns are left out, as his client is not to show them.
  const isHeard = (id: string) => !shuns(player, game.character(id)!);
  // Of strangers he can know only what he sees, so those out of his view are not compared.
  const others = game.characters.filter(({ id }) => client.sees(id));
  // One that has lapsed meanwhile tells him so when he agrees. But nobody asks who has joined another.
  const {
    'who invites him to a team': captains,
    'who invites him to a guild': officers,
    'who invites him to trade': traders,
  } = client.knows;
  const desk = player.visit('trade', (): { invitedBy: Set<string>; side?: { partner: Player } } => ({
    invitedBy: new Set(),
  }));
  // Inside a team or guild he may show no invitation to one; outside, whatever he shows is
  // accepted. For trade each inviter known to the realm must be shown, while more are allowed: if
  // he shows A and the realm has A and B, the truth is A and B, and the test fails. If he shows
  // both and the realm has only A, it passes. Applicants to the team are for the captain alone,
  // those to the guild for who has the right.
  return {
    team: crew?.id ?? '',
    members: crew?.members ?? [],
    'who applies to his team': crew?.members[0] === player.id ? crew.applicants.filter(isHeard).sort() : [],
    'who invites him to a team': crew ? [] : captains,
    'who invites him to a guild': home ? [] : officers,
    'who invites him to trade': [...new Set([...traders, ...desk.invitedBy])],
    'teams of others': others.map(({ id, data }) => `${id} ${data.teamId}`).sort(),
    friends: known.toSorted(),
    shunned: blacklist.toSorted(),
    'who asks to be his friend': applicants.toSorted(),
    guild: `${own.familyId} ${own.familyOffice}`,
    'its state': home
      ? [home.name, leaderOf(game, home)?.common.name, home.members.length, home.funds].join()
      : '',
    'its members': home
      ? membersOf(game, home)
          .map((one) => `${one.id} ${one.common.familyOffice}`)
          .sort()
      : [],
    'who applies to it': home && hasRight(player, FamilyQuanxian.SAW_APPLY) ? home.applicants.toSorted() : [],
    'guilds of others': others.map(({ id, common: his }) => `${id} ${his.familyId}`).sort(),
    'his partner': desk.side?.partner.id ?? '',
  };
}

test('what his client knows of the others is so', () => {
  const random = seeded(SEED);
  // The draw must lie below 1, and the list must have entries: an empty one yields undefined.
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  const realm = testRealm();
  const all = Array.from({ length: 3 }, () => realm.play({ lv: LEVEL, gold: 1e6 }));
  const [me] = all;
  // He founds the guild and logs in again before the client is built, so the login's frames lie
  // waiting until it enters and reads them.
  const client = new Client(me.command('@guild 三人行').logOut().logIn());
  client.enter();

  // Pairs the message's name, for the story, with the deed. The fields are a function, so that
  // team and guild ids are those of the moment when it is sent, not of the start.
  const ask = <T extends DescMessage>(
    schema: T,
    fields: (one: TestClient, other: TestClient) => MessageInitShape<T>,
  ) => [schema.name, (one: TestClient, other: TestClient) => one.send(schema, fields(one, other))] as const;
  // Yields 1 in seven cases of ten and 0 otherwise, so that dealings get somewhere more often than
  // they fail.
  const [type, id] = [() => Number(random() < 0.7), idOf];
  /** What anybody may ask of another, whether or not it makes sense now. */
  const deals = [
    ask(party.CS552_CreateTeamSchema, () => ({})),
    ask(party.CS551_ApplyForTeamSchema, (_, b) => ({ teamId: b.player.data.teamId })),
    ask(party.CS553_DissolveTeamSchema, () => ({})),
    ask(party.CS554_EntrustTeamLeaderSchema, (_, b) => ({ id: id(b) })),
    ask(party.CS557_InviteTeamSchema, (_, b) => ({ id: id(b) })),
    ask(party.CS558_KickTeamMemberSchema, (_, b) => ({ id: id(b) })),
    ask(party.CS559_LeaveTeamSchema, () => ({})),
    ask(party.CS560_ResApplyForTeamSchema, (_, b) => ({ id: id(b), type: type() })),
    ask(party.CS561_ResInviteTeamSchema, (_, b) => ({ chrId: id(b), type: type() })),
    ask(friend.CS601_AddRelationSchema, (_, b) => ({
      name: b.player.common.name,
      type: pick([FRIEND, FRIEND, BLACKLIST]),
    })),
    ask(friend.CS603_DeleteRelationSchema, (_, b) => ({ id: id(b), type: pick([FRIEND, BLACKLIST]) })),
    ask(friend.CS608_FriendRequestSchema, (_, b) => ({ id: [id(b)], type: pick([1, 2]) })),
    ask(guild.CS851_FamilyCreateSchema, (a) => ({ name: `${id(a)}门`, type: 0 })),
    ask(guild.CS852_FamilyApplyOrCancelSchema, (_, b) => ({
      id: b.player.common.familyId,
      type: pick([APPLY, APPLY, 0]),
    })),
    ask(guild.CS858_FamilyAppointPositionSchema, (_, b) => ({
      id: id(b),
      type: pick(Object.values(FamilyPosition)),
    })),
    ask(guild.CS860_ExpelSchema, (_, b) => ({ id: [id(b)] })),
    ask(guild.CS862_FamilyLeaderChangeSchema, (_, b) => ({ id: id(b) })),
    ask(guild.CS865_FamilyLeaveSchema, () => ({})),
    ask(guild.CS868_FamilyAgreeOrRefuseSchema, (_, b) => ({ id: [id(b)], type: type() })),
    ask(guild.CS873_FamilyInviteSchema, (_, b) => ({ id: id(b) })),
    ask(guild.CS875_FamilyInviteResultSchema, (_, b) => ({
      id: b.player.common.familyId,
      realId: id(b),
      type: type(),
    })),
    ask(common.CS951_SendTradeCommandSchema, (_, b) => ({ playerId: id(b) })),
    ask(common.CS953_RespondTradeCommandSchema, (_, b) => ({ playerId: id(b), type: type() })),
    ask(common.CS963_TradingCommandSchema, () => ({ type: TradeEnum.CONFIRM_TYPE.CANCEL })),
  ];
  // Gathers the presses of all doors by name; of two with the same name, the later door's would
  // stay. Their parameter is typed as never so that presses about different things fit into one
  // list.
  const pressesOf = (list: 'playerActions' | 'noticeActions') =>
    Object.entries<(about: never) => unknown>(Object.assign({}, ...doors.map((door) => door[list])));
  const [menu, notices] = [pressesOf('playerActions'), pressesOf('noticeActions')];
  /** What has ever been so: else the deals are too wild to get anywhere. */
  const met = new Set<string>();
  // The others change between being there and being away. He himself is back within the same deed,
  // after a second or two minutes, so there is always a client to compare. It must enter again,
  // for its sight and frames are those of the former login.
  const comeAndGo = (one: TestClient) => {
    if (one !== me) return void (one.player.isOnline ? one.logOut() : one.logIn());
    one.logOut().realm.pass(pick([SECOND, 2 * MINUTE]));
    one.logIn();
    client.enter();
  };
  /** What somebody does, and to whom. */
  const act = (one: TestClient, other: TestClient): string => {
    // Somebody who is away can do nothing but come back. For those present it is a chance of 4 in
    // 100.
    if (random() < 0.04 || !one.player.isOnline) {
      comeAndGo(one);
      return 'comes or goes';
    }
    const { question } = client;
    // The others have no client here and send bare messages. He does so half of the time, so his
    // client must also cope with answers to what it never asked.
    if (one !== me || random() < 0.5) {
      const [name, deal] = pick(deals);
      deal(one, other);
      return name;
    }
    // An open question goes before any other press. It is cleared before it is answered, because
    // the answer may raise the next question, which clearing afterwards would wipe out.
    if (question) {
      client.question = undefined;
      question(random() < 0.8);
      return 'answers';
    }
    // Menus are about somebody in view, so when the other is out of sight a notice is pressed
    // instead.
    const isNotice = random() < 0.5 || !client.sees(idOf(other));
    const [name, press] = pick(isNotice ? notices : menu);
    press(isNotice ? (undefined as never) : (client.atHand(idOf(other)) as never));
    return `presses ${name}`;
  };
  const story: string[] = [];
  for (let round = 1; round <= ROUNDS; round++) {
    const one = pick(all);
    // Nobody deals with himself, but the other may well be away.
    const other = pick(all.filter((each) => each !== one));
    // The deed is done while the line is being put together, so one that throws is missing from
    // the story.
    story.push(`${idOf(one)} ${act(one, other)} ${idOf(other)}`);
    // Mostly one step of the map, so that comings and goings are noticed. In 2 of 100 rounds more
    // time goes by, up to 31 minutes, to let what has a term run out.
    realm.pass(random() < 0.02 ? pick([SECOND, 2 * MINUTE, 31 * MINUTE]) : STEP);
    // Who has left a guild need not wait for half an hour.
    for (const { player } of all) membershipOf(player).barredUntil = 0;
    client.listen();
    const { knows } = client;
    // The client must have listened after the time has passed, or it would be compared with news
    // it has not read. On failure the last twelve deeds and the round are shown.
    expect(knows, `${story.slice(-12).join('\n')}\n(round ${round})`).toEqual(truthOf(me, client));
    for (const [name, what] of Object.entries(knows)) if (what.length) met.add(name);
  }
  // Guards the test itself: a fact that was empty in every round was never really compared. The
  // guild's line is never empty, as it has a blank between its two parts, so it counts from the
  // first round.
  expect(Object.keys(client.knows).filter((name) => !met.has(name))).toEqual([]);
});
