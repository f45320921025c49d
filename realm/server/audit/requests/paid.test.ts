/*
 * Has a rich hero heal, buy, rename, swap, sweep and claim by message, and lets expectSame compare
 * the outcome under the name 'paid'. He goes through places, things, windows and dungeons in that
 * order and keeps his bag and purses throughout, so each part starts from what the last one left.
 * Where a payment needs a certain state, such as low health or a storey reached, it is written
 * straight into the player first. Two further players cover the rebirth and an offer at level 40.
 */
import { test } from 'vitest';
import * as activity from '#proto/activity';
import { CS2606_ArenaFastChallengeSchema } from '#proto/arena';
import { CS2861_BlessOnceSchema, CS2863_LvBlessOnceSchema } from '#proto/bless';
import { CS161_OutCopyMapSchema, CS3_InitEyeShotSchema, CS45_NpcAddHpSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import * as family from '#proto/family';
import * as item from '#proto/item';
import { CS2899_JingyanCopyBuyCountSchema } from '#proto/jingyancopy';
import * as lottery from '#proto/lottery';
import { CS2882_LuckBoxLotterySchema, CS2883_LuckBoxCloseSchema } from '#proto/luckbox';
import { CS46_UseHuiChengFuSchema, CS47_UseRandomFuSchema } from '#proto/map';
import { PropertyType } from '#proto/property';
import { CS2872_BuyTimeLimitLiBaoSchema } from '#proto/shop';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import { CS760_SubmitGoldTaskSchema } from '#proto/task';
import { CS2631_BuyFuliPackSchema } from '#proto/welfare';
import * as rebirth from '#proto/zhuansheng';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { HOME_SCROLL, RANDOM_SCROLL } from '../../../../src/core/commonItems';
import { moneyTypes } from '../../../../src/core/helpers/goods';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { MINUTE } from '../../../../src/core/timeUnits';
import { propsTables } from '../../../../src/modules/bag/tables';
import { Claim } from '../../../../src/modules/demonTower/terms';
import { LUCKY_COIN } from '../../../../src/modules/luckBox/tables';
import { SweepType } from '../../../../src/modules/runeTower/tables';
import { treasureTables } from '../../../../src/modules/treasure/tables';
import { people } from '../../../content/fieldPlay';
import { GREAT_POTION } from '../../../content/items';
import { maps } from '../../../content/maps';
import { GUILD_BOSS_MAP } from '../../../content/maps/places/familyActive';
import { WORLD_BOSS_MAP } from '../../../content/maps/places/worldBossAct';
import { demonStoreys } from '../../../content/tables/demonStoreys';
import { ALL_OPEN } from '../../../content/tables/laterLevels';
import { setProperties } from '../../amounts';
import { fighterOf } from '../../combat/PlayerFighter';
import { strike } from '../../combat/strike';
import { enterCopy, fellAll, fellEverything, minutesUntil } from '../../copies/testRuns';
import { inventoryOf } from '../../items/Inventory';
import { did } from '../../rules/deeds';
import { itemPairs } from '../../rules/itemPairs';
import { trade } from '../../rules/trade';
import { tileOf } from '../../scene/places';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';
import { type TestClient, testRealm } from '../../testRealm';
import { expectSame, listener } from './takeNotes';

const [town, fields] = maps;
const TWICE = [1, 2];
/** Tasks of a rebirth's first stage: one counts kills, one takes gold. */
const [HUNT, OFFERING] = [16, 19];
const DEADLY = 1e9;

/** He is away meanwhile, or the realm would move him step by step. */
function waitFor(hero: TestClient, activityId: string) {
  const { game } = hero.realm;
  hero.logOut();
  hero.realm.pass(minutesUntil(game, activityId) * MINUTE);
  hero.logIn();
}

const leave = (hero: TestClient) => hero.ask(CS161_OutCopyMapSchema).ask(CS3_InitEyeShotSchema);

function atPlaces(hero: TestClient) {
  const { player } = hero;
  hero.ask(item.CS2890_ItemExtendGridSchema, { gridNum: player.state.packIndex + 3 });
  for (const id of TWICE) hero.ask(item.CS313_BuyItemSchema, { id: `SUISHEN_I010000${id}` });
  const healer = town.npcs.find(({ id }) => id === people.healer)!;
  // He is nearly dead and stands on the healer's own tile, so that there is something to heal and
  // no distance to refuse it for.
  setProperties(player, { [PropertyType.nowHp]: 1 });
  sceneOf(player).switchMap(player, town.id, tileOf(healer.at));
  hero.ask(CS45_NpcAddHpSchema);
  sceneOf(player).switchMap(player, fields.id);
  hero.ask(CS3_InitEyeShotSchema);
  // He falls eight times on end, so that a price or limit that moves with the number of revivals
  // would show. Each beast is taken off the map before he rises; otherwise they would pile up on
  // the tiles where he fell.
  for (let falls = 0; falls < 8; falls++) {
    const fighter = fighterOf(player);
    const beast = fighter.map.spawn(fields.monsters[0].id, fighter.sprite.tile, 0);
    strike(beast, [fighter], { skillId: '', amount: DEADLY });
    fighter.map.remove(beast);
    hero.ask(CS359_PlayerRebirthSchema, { type: 1 });
  }
}

/** By hunting alone. */
function beReborn(hero: TestClient) {
  hero.ask(rebirth.CS215_ZhuanShengOpenStepSchema, { step: 1 });
  // The tasks are 16, 26 and 36, from HUNT + 10 * i, and each is handed in five times: 5 * 30, 5 *
  // 40 and 5 * 50 make 600 kills. These are only reported as deeds, with no beast on the map. The
  // reward is fetched after the fifth round of each task, and step 2 is opened only when all three
  // are through.
  for (const [i, kills] of [30, 40, 50].entries()) {
    for (let round = 0; round < 5; round++) {
      for (let kill = 0; kill < kills; kill++)
        did(hero.player, { kind: 'kill', monsterId: fields.monsters[0].id, mapId: fields.id });
      hero.ask(rebirth.CS216_ZhuanShengSubmitTaskSchema, { taskId: HUNT + 10 * i });
    }
    hero.ask(rebirth.CS213_ZhuanShengReceiveSchema);
  }
  hero.ask(rebirth.CS215_ZhuanShengOpenStepSchema, { step: 2 }).ask(rebirth.CS212_ZhuanShengSchema);
}

function withThings(hero: TestClient) {
  const itemContainerType = item.ItemContainerTypeEnum.BACKPACK;
  // Looked up anew for each message, as the one before may have changed the stack. He is given 9
  // at the start and deletes 2, which leaves some for the drop; with none left, find would give
  // undefined and taking it apart would throw.
  const held = () => {
    const { position, realId } = inventoryOf(hero.player)
      .all([itemContainerType])
      .find(({ id }) => id === GREAT_POTION)!;
    return { itemContainerType, position, realId };
  };
  hero.ask(item.CS321_ItemsDeleteSchema, { ...held(), count: 2 });
  hero.ask(item.CS317_ItemsDropSchema, held());
  for (const scroll of [CS46_UseHuiChengFuSchema, CS47_UseRandomFuSchema])
    hero.ask(scroll).ask(CS3_InitEyeShotSchema);
}

function inWindows(hero: TestClient) {
  const { player } = hero;
  hero.ask(family.CS851_FamilyCreateSchema, { name: '揽月楼', type: 0 });
  // The guild has to exist by now, since the first card renames it; the second renames him. A card
  // is found by its subtype and not by a fixed id, and it is given first because the message needs
  // the position and realId it gets in the bag.
  for (const [kind, rename] of [
    [PropTypeEnum.CHANG_FAMILYNAME, family.CS925_FamilyModifyNameSchema],
    [PropTypeEnum.CHANG_ROLENAME, item.CS2006_ChangeNameCardSchema],
  ] as const) {
    const card = Object.values(rowsOf(propsTables.itemVos)).find(({ subType }) => subType === kind)!;
    inventoryOf(player).give({ id: card.id, count: 1 });
    const { position, realId } = inventoryOf(player)
      .all([item.ItemContainerTypeEnum.BACKPACK])
      .find(({ id }) => id === card.id)!;
    hero.ask(rename, { name: '望月', position, realId });
  }
  for (const isWeekly of [false, true])
    for (const id of [1, 2, 3, 4, 5, 6]) hero.ask(CS2631_BuyFuliPackSchema, { id, isWeekly });
  hero.ask(activity.CS819_MysteryShopOptSchema, { activityId: 'yyhd07' });
  for (let prayers = 0; prayers < 4; prayers++)
    hero.ask(CS2861_BlessOnceSchema).ask(CS2863_LvBlessOnceSchema);
  hero
    .ask(rebirth.CS215_ZhuanShengOpenStepSchema, { step: 1 })
    .ask(CS760_SubmitGoldTaskSchema, { taskId: OFFERING });
  did(player, { kind: 'loot', monsterId: '1', itemIds: [] });
  for (const position of [1, 2, 3]) hero.ask(CS2882_LuckBoxLotterySchema, { id: 1, position });
  hero.ask(CS2883_LuckBoxCloseSchema, { id: 1 });
  for (const [table, swap] of [
    [treasureTables.tbLotteryExchangeData, lottery.CS686_LotteryExchangeSchema],
    [treasureTables.tbLotteryRecycleData, lottery.CS685_LotteryRecyclingSchema],
  ] as const)
    for (const { id, consumeMagicAtt } of Object.values(
      rowsOf<Record<string, { id: number; consumeMagicAtt: string }>>(table),
    )) {
      // He is handed just what the row consumes right before the swap, so no row goes short
      // because of an earlier one.
      trade(player, [], itemPairs(consumeMagicAtt));
      hero.ask(swap, { id });
    }
}

function inDungeons(hero: TestClient) {
  const { player } = hero;
  hero.ask(CS2606_ArenaFastChallengeSchema, { count: 1 });
  // Written straight in, so that there are storeys behind him to sweep without his climbing them.
  player.state.fuwentaMaxIndex = 4;
  for (const type of Object.values(SweepType)) hero.ask(copymap.CS1301_TianGuanSweepSchema, { type });
  hero.ask(copymap.CS1995_MaterialCopyBuyCountSchema, { mapId: 'F403' });
  hero.ask(CS2899_JingyanCopyBuyCountSchema);
  fellAll(enterCopy(hero, 'F400'));
  // The map is taken from the message of success, so a run that brought none ends here with an
  // error. He claims the double reward while still inside and leaves only afterwards.
  const { mapId } = hero.last(copymap.SC1992_MaterialCopySuccessOrFailSchema)!;
  hero.ask(copymap.CS1994_MaterialCopyDoubleSchema, { mapId, type: 1 });
  leave(hero);

  waitFor(hero, ActivityIds.WORLD_BOSS);
  enterCopy(hero, WORLD_BOSS_MAP);
  for (const type of TWICE) hero.ask(activity.CS1096_BossZhuWeiBuffSchema, { type });
  leave(hero);
  waitFor(hero, ActivityIds.GUILD_BOSS);
  enterCopy(hero, GUILD_BOSS_MAP);
  for (const type of [0, 1]) hero.ask(family.CS891_FamilyBossInspireSchema, { type });
  leave(hero);
  waitFor(hero, ActivityIds.DEMON_TOWER);
  enterCopy(hero, demonStoreys[0].mapId);
  // A storey has to be cleared before its reward is claimed, so everything is felled anew for the
  // double claim after the single one.
  for (const type of [Claim.SINGLE, Claim.DOUBLE]) {
    fellEverything(player);
    hero.ask(copymap.CS1312_NineTowerTakeSchema, { type }).ask(CS3_InitEyeShotSchema);
  }
}

test('what no dot leads to takes and gives as much as it did, and from the same purse', () =>
  expectSame('paid', () => {
    const realm = testRealm({ features: [listener] });
    // Ten million of each kind of money, so that want never decides which purse pays and a change
    // of purse shows in the comparison.
    const wealth = Object.fromEntries(Object.values(moneyTypes).map((of) => [of!, 1e7]));
    const tickets = {
      I2001013: 9,
      I2001001: 9,
      I0100001: 1,
      [LUCKY_COIN]: 99,
      [GREAT_POTION]: 9,
      [HOME_SCROLL]: 3,
      [RANDOM_SCROLL]: 3,
    };
    const hero = realm.play({ lv: ALL_OPEN, ...wealth, items: tickets });
    hero.player.data.nobleLv = 2;
    hero.command('@fortune 1000');
    atPlaces(hero);
    withThings(hero);
    inWindows(hero);
    inDungeons(hero);
    // A second player, because the hero has opened the first step and handed in the offering by
    // now, which would mix the two ways through the rebirth.
    beReborn(realm.play({ lv: 99 }).command('@exp 400000'));
    // He starts at 39 and is then raised, so that he passes the step to 40 instead of beginning
    // there.
    const other = realm.play({ lv: 39, gold: 1000 }).command('@level 40');
    other.ask(CS2872_BuyTimeLimitLiBaoSchema, { shopId: 1, libaoId: 2, count: 1 });
  }));
