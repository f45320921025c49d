import type { SC2_PlayerLogin } from '#proto/login';
import { forgoTargetPacks } from '../../realm/server/game/targetGiftBag';
import type { Realm } from '../../realm/server/main';
import { newCharacter } from '../../realm/server/newCharacter';
import { newAccount } from '../../realm/server/passwords';
import type { Player as RealmPlayer } from '../../realm/server/Player';
import { command } from '../../realm/server/rules/commands';
import { fortuneOf } from '../../realm/server/rules/windfalls';
import { servers } from '../../realm/server/servers';
import type { Account, Character } from '../../realm/server/Store';
import type * as core from '../../src/core/Global';
import type * as activity from '../../src/modules/daily/HuodongTempVo';
import type * as screen from '../../src/modules/login/LoginGameMediator';
import type * as packets from '../../src/modules/positionRedpacket/PositionRedpacketProxy';
import type * as dues from '../../src/modules/systemOpen/dues';
import type * as login from '../../src/net/login/LoginModel';
import { Player, type Seat } from '../Player';

type Amount = {
  [K in keyof SC2_PlayerLogin]-?: SC2_PlayerLogin[K] extends number | undefined ? K : never;
}[keyof SC2_PlayerLogin];

/** Who plays: a newcomer, but for what is said here. `gold`, `bindMoney` and every other number of the login count. */
export interface Role extends Partial<Pick<SC2_PlayerLogin, Amount>> {
  name?: string;
  /** The first server's, if not given. */
  serverId?: string;
  /** 1 male, 2 female. */
  gender?: number;
  lv?: number;
  vipLv?: number;
  /** What the realm obeys before he logs in: "@item I0100001 5". */
  commands?: string[];
  /** What another realm has kept of somebody who has played there: he goes on as that one. */
  past?: Past;
  /** Changes anything else before he logs in. What it sends reaches nobody. */
  prepare?: (character: RealmPlayer) => void;
  /** Left alone, he goes on with the main task or off to fight, as in the game. Else he stays where he is. */
  actsWhenIdle?: boolean;
  /** Systems that open announce themselves, what is due to him is offered, and low health warns; else nothing gets into the story's way. */
  popups?: boolean;
  /** New levels bring packs, whose window opens by itself. */
  targetPacks?: boolean;
  /** Timed activities announce their start, red packets drop and fights bring windfalls; else none of that. */
  notices?: boolean;
  /** The guide points the way, and may act for him; else no arrow shows, and he has unfolded the menu. */
  guides?: boolean;
  /** What his page's clock shows, in place of the machine's. */
  now?: () => number;
  /** His device: `{ hasTouch: true, viewport }`, or `{ draws: true }`. */
  seat?: Seat;
}

export type Past = Pick<Character, 'state' | 'kept'>;

export interface Playing {
  player: Player;
  /** The same character in the realm. */
  inRealm: RealmPlayer;
  /** Has the realm obey a developer's command, such as "@level 80". */
  command(text: string): void;
}

const PASSWORD = 'secret1';
/** Hashing a password takes its time: all share one. */
let hashed: Promise<Account> | undefined;

/** Makes a character in the realm's store, and brings him into the world without a click. */
export async function playAs(
  realm: Realm,
  { seat, actsWhenIdle = false, popups, guides = false, notices, now, ...role }: Role = {},
): Promise<Playing> {
  const [player, secret] = await Promise.all([Player.sitDown(seat), (hashed ??= newAccount(PASSWORD))]);
  const inRealm = seed(realm, role);
  if (!notices) fortuneOf(inRealm).factor = 0;
  realm.store.accounts.set(inRealm.character.account, { ...secret });
  player.comeBack = async () => {
    await logIn(player, inRealm.character, { actsWhenIdle, guides, notices, popups });
    if (popups) return;
    await player.ask(({ tabBase, tips }) => {
      tips.isshowHptips = false;
      for (const row of Object.values(tabBase.tbSysOpenData)) Object.assign(row, { openType: 0 });
    });
  };
  if (now) await player.setClock(now());
  await player.visit(realm.address);
  await player.comeBack();
  return { player, inRealm, command: (text) => obey(inRealm, text) };
}

function obey(character: RealmPlayer, text: string) {
  if (!command(character, text)) throw new Error(`The realm has refused "${text}"`);
}

function seed({ store, game }: Realm, { serverId = servers[0].sid, ...role }: Role) {
  const { name, gender = 1, lv = 1, vipLv = 0, commands = [], past, prepare, targetPacks, ...amounts } = role;
  const number = store.characters.size + 1;
  const choice = { account: `player${number}`, serverId, name: name ?? `侠客${number}`, vocation: 1, gender };
  const character = newCharacter(String(1_000_000 + number), choice);
  if (past) {
    const { playerData } = past.state as { playerData: { commonData: object } };
    Object.assign(playerData.commonData, { id: character.id, name: character.name });
    Object.assign(character, past);
  }
  store.characters.set(character.id, character);
  const absent = game.character(character.id)!;
  if (past) return absent;
  Object.assign(absent.state, amounts);
  absent.common.lv = lv;
  if (!targetPacks) forgoTargetPacks(absent);
  absent.data.vipLv = vipLv;
  for (const text of commands) obey(absent, text);
  prepare?.(absent);
  absent.save();
  return absent;
}

function keepUnnotified({ page }: Player) {
  return page.evaluate(async () => {
    const { HuodongTempVo } = await eyes.load<typeof activity>('/src/modules/daily/HuodongTempVo.ts');
    const { PositionRedpacketProxy } = await eyes.load<typeof packets>(
      '/src/modules/positionRedpacket/PositionRedpacketProxy.ts',
    );
    Object.defineProperty(HuodongTempVo.prototype, 'showTip', { value: false });
    PositionRedpacketProxy.prototype['stateRspd'] = () => {};
  });
}

/** Of what was due to him before the story. */
function keepUnoffered({ page }: Player) {
  return page.evaluate(async () => {
    const { Dues } = await eyes.load<typeof dues>('/src/modules/systemOpen/dues.ts');
    Dues.prototype.enter = () => {};
  });
}

async function logIn(
  player: Player,
  { account, serverId }: Character,
  { actsWhenIdle, guides, notices, popups }: Role,
) {
  await player.seeLater('btn_enter');
  if (!actsWhenIdle) await player.keepStill();
  if (!guides) {
    await player.keepUnguided();
    await player.page.evaluate(() => localStorage.setItem('isMenuUnfolded', 'true'));
  }
  if (!notices) await keepUnnotified(player);
  if (!popups) await keepUnoffered(player);
  await player.page.evaluate(
    async ([userid, password, sid]) => {
      const { Global } = await eyes.load<typeof core>('/src/core/Global.ts');
      const { LoginModel } = await eyes.load<typeof login>('/src/net/login/LoginModel.ts');
      const { LoginGameMediator } = await eyes.load<typeof screen>('/src/modules/login/LoginGameMediator.ts');
      Object.assign(Global, { userid, password });
      LoginModel.instance.rungameInfo.sid = sid;
      LoginGameMediator.instance['enterGame']();
    },
    [account, PASSWORD, serverId],
  );
  await player.seeWorld();
}
