/*
 * Puts a made-up player into the models, so that windows can open without a game, and then changes
 * what he holds. bringSamplePlayer must run first: it provides the models, makes a login message
 * his user data, and fills backpack and warehouse. The rest work on that same state in place: obey
 * adds what commands name, fillHands and emptyHands go to either extreme, and fillBag and takeAll
 * answer with a function that undoes them. Ids come from the tables through allKinds, and records
 * turns them into items of one container.
 */
import { create } from '@bufbuild/protobuf';
import { PrivilegeCardDataSchema } from '#proto/activity';
import { PlayerDataSchema } from '#proto/common';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { gameContributions, gameModels } from '../src/app/game/features';
import { contributions } from '../src/core/contributions';
import { Global } from '../src/core/Global';
import { midnightOf } from '../src/core/helpers/days';
import { moneyTypes } from '../src/core/helpers/goods';
import { itemInfo } from '../src/core/helpers/itemInfo';
import { provideModels } from '../src/core/ModelFacade';
import { serverClock } from '../src/core/ServerClock';
import { DAY } from '../src/core/timeUnits';
import { PropsModel } from '../src/modules/bag/PropsModel';
import { TipManager } from '../src/modules/tips/TipManager';
import { type UserData, UserModel } from '../src/modules/user/UserModel';
import { LoginModel } from '../src/net/login/LoginModel';
import { AutoPlay } from '../src/world/auto/AutoPlay';
import { BuffCfgMgr } from '../src/world/combat/buff/BuffCfgMgr';
import { BuffSystem } from '../src/world/combat/buff/BuffSystem';
import { EnmityManager } from '../src/world/combat/enmity/EnmityManager';
import { FightClock } from '../src/world/combat/FightClock';
import { SkillConfigManager } from '../src/world/combat/skills/SkillConfigManager';
import { SkillTemplates } from '../src/world/combat/skills/SkillManager';
import { SelectSpriteMouseManager } from '../src/world/combat/targets/SelectSpriteMouseManager';
import { DropManager } from '../src/world/drops/DropManager';
import { EntityMgr } from '../src/world/entity/EntityMgr';
import { Figures } from '../src/world/entity/figure/Figures';
import { SceneModel } from '../src/world/scene/SceneModel';
import { SystemMgr } from '../src/world/SystemMgr';
import { ModelsAsNow } from './modelsAsNow';

const PLENTY = 99_999_999;

/** A player who holds some of everything, for windows that are opened without a game. */
export function bringSamplePlayer() {
  // The models come first, since the login below already reads Global.model for the systems that
  // are open.
  provideModels({
    ...gameModels,
    tips: TipManager,
    figures: Figures,
    scene: SceneModel,
    selection: SelectSpriteMouseManager,
    skillConfig: SkillTemplates,
    buffConfig: BuffCfgMgr,
    buffSystem: BuffSystem,
    systems: SystemMgr,
    entityMgr: EntityMgr,
    login: LoginModel,
    enmity: EnmityManager,
    autoPlay: AutoPlay,
    fightClock: FightClock,
    drops: DropManager,
  });
  Object.assign(contributions, gameContributions);
  const playerData = create(PlayerDataSchema, {
    commonData: { id: '1001', name: '沈青崖', lv: 100 },
    vocation: 1,
    sex: 1,
    vipLv: 3,
  });
  const login = create(SC2_PlayerLoginSchema, {
    playerData,
    serverOpenTime: midnightOf(serverClock.now, -1),
    power: 128_600,
    gold: 2680,
    bindMoney: 1_234_567,
    money: 56_000,
    packIndex: 60,
    storeIndex: 30,
    // Some pages open at a higher level than his.
    openedSystems: Object.keys(Global.model.tabBase.tbSysOpenData).map(Number),
  });
  Object.assign(playerData, { base: {} });
  UserModel.instance.userData = login as UserData;
  SkillConfigManager.init();

  const props = PropsModel.Instance;
  const ids = allKinds();
  const { BACKPACK, WAREHOUSE } = ItemContainerTypeEnum;
  props.init();
  // The two slices overlap: ids 20 to 37 lie in both places. Their realId begins with the
  // container, so the two records of one kind stay apart.
  props.fill(BACKPACK, records(ids.slice(0, 44), BACKPACK));
  props.fill(WAREHOUSE, records(ids.slice(20, 38), WAREHOUSE));
}

/** What a window needs in his bag, he gets, as on the tour, and the card of a privilege. */
export function obey(commands: readonly string[]) {
  const props = PropsModel.Instance;
  const cards = commands.flatMap((command) => /^@privilege (\d+)/.exec(command)?.slice(1).map(Number) ?? []);
  const endTime = serverClock.now + DAY;
  // The cards are replaced as a whole, so without a command for one the earlier cards stay.
  if (cards.length)
    Global.model.privilege.cards = cards.map((id) =>
      create(PrivilegeCardDataSchema, { id, isActive: true, endTime }),
    );
  const wanted = commands.flatMap((command) => {
    const [, id, count = 1] = /^@item (\S+) ?(\d+)?/.exec(command) ?? [];
    return id && !props.getPropCount(id) ? [{ id, count: Number(count) }] : [];
  });
  if (!wanted.length) return;
  const held = props.bagItems.flatMap((item) => item ?? []);
  const place = ItemContainerTypeEnum.BACKPACK;
  // Each is made in a list of its own, where its position is 0, so each gets the "_" of a bound
  // one. The real position is set afterwards: with 44 things held, the first new one goes to 44.
  const news = wanted.map(({ id, count }, i) =>
    Object.assign(records([id], place)[0], { count, position: held.length + i, realId: `wanted_${id}` }),
  );
  props.fill(place, [...held, ...news]);
}

/**
 * The default is read anew at each call, so nothing touches the tables while modules are still
 * loading.
 */
const allKinds = ({ itemVos, equipVos } = PropsModel.Instance) => [
  ...Object.keys(itemVos),
  ...Object.keys(equipVos),
];

/** How many kinds of things there are says nothing of a page that counts them. */
export const withoutSum = (text: string) => text.replaceAll(`: ${allKinds().length}/`, ': all/');

/** He can pay for everything then. */
export function fillHands() {
  const { userData } = UserModel.instance;
  for (const money of Object.values(moneyTypes)) userData![money!] = PLENTY;
  const props = PropsModel.Instance;
  // Whether one is bound hangs on itself: a new kind changes nothing of the others.
  const all = records(allKinds(), ItemContainerTypeEnum.BACKPACK, (id) => Number(id.slice(-2)));
  props.fill(
    ItemContainerTypeEnum.BACKPACK,
    all.map((item) => Object.assign(item, { count: PLENTY })),
  );
}

/** He can pay for nothing then. */
export function emptyHands() {
  const { userData } = UserModel.instance;
  for (const money of Object.values(moneyTypes)) userData![money!] = 0;
  const props = PropsModel.Instance;
  // A copy is walked, so that taking things out cannot shift the list under the loop.
  for (const item of props.allBags.values.slice()) props.take(item.itemContainerType, item.position, item);
}

/** Until what it answers is called, he has no room for anything. */
export function fillBag(): () => void {
  const userData = UserModel.instance.userData!;
  const { packIndex } = userData;
  // With 60 places and 16 of them empty this leaves 44, just as many as are taken.
  userData.packIndex -= PropsModel.Instance.emptyCellNum;
  return () => (userData.packIndex = packIndex);
}

/** Until what it answers is called, he has nothing to pay with. */
export function takeAll(): () => void {
  const props = PropsModel.Instance;
  // This has to remember everything before emptyHands runs, or it would bring back empty bags.
  const held = new ModelsAsNow([], {
    bag: props['_bagItemDic'],
    gear: props['_equipDics'],
    counts: props['_itemNum'],
    all: props.allBags,
    purse: UserModel.instance.userData!,
  });
  emptyHands();
  return () => void held.bringBack();
}

/** Each third is bound, by its place or another number. */
function records(
  ids: readonly string[],
  itemContainerType: ItemContainerTypeEnum,
  numberOf = (_id: string, position: number) => position,
): ItemInfo[] {
  // Numbers 0, 3 and 6 get the "_", 1 and 2 do not. Equipment comes singly. Other counts run from
  // 1 to 98: position 2 gives 14, position 15 gives 105 % 99 = 6, and positions 0 and 99 would
  // give 0, so they become 1.
  return ids.map((id, position) =>
    Object.assign(
      itemInfo(numberOf(id, position) % 3 ? id : `_${id}`, id.startsWith('E') ? 1 : (position * 7) % 99 || 1),
      { itemContainerType, position, realId: `${itemContainerType}_${id}` },
    ),
  );
}
