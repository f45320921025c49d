// For tests: what a player asks of the realm where a red dot leads him.
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import * as activity from '#proto/activity';
import * as arena from '#proto/arena';
import * as artifact from '#proto/artifact';
import { RankingTypeEnum } from '#proto/base';
import * as bless from '#proto/bless';
import * as pass from '#proto/combatcertify';
import * as common from '#proto/common';
import * as copymap from '#proto/copymap';
import * as elf from '#proto/elf';
import * as slots from '#proto/equippos';
import * as family from '#proto/family';
import { CS1155_FashionActiveOrUpSchema } from '#proto/fashion';
import { CS661_FengHaoSchema } from '#proto/fenghao';
import * as fuwen from '#proto/fuwen';
import { CS2371_HandBookUpSchema } from '#proto/handbook';
import * as horse from '#proto/horse';
import { CS724_HuoYueDuOptSchema } from '#proto/huoyuedu';
import * as item from '#proto/item';
import { CS2802_JinShenUpLevelSchema } from '#proto/jinshen';
import { CS1952_LegendActivateSchema } from '#proto/legend';
import * as lottery from '#proto/lottery';
import * as mail from '#proto/mail';
import { CS1936_NvShenLevelUpSchema } from '#proto/nvshen';
import * as orderwar from '#proto/orderwar';
import * as pet from '#proto/pet';
import * as player from '#proto/player';
import { CS749_RankMoBaiAwardSchema } from '#proto/rank';
import { CS1252_RisingStarSchema } from '#proto/risingstar';
import { CS695_SandCityRewardInfoSchema } from '#proto/sandcity';
import { CS508_SecretPutOnSchema } from '#proto/secret';
import * as shenbing from '#proto/shenbing';
import { CS2501_ShenJianLvSchema } from '#proto/shenjian';
import * as skill from '#proto/skill';
import * as task from '#proto/task';
import * as vip from '#proto/vip';
import * as welfare from '#proto/welfare';
import * as wings from '#proto/wings';
import { CS3051_YaoShuiEatSchema } from '#proto/yaoshui';
import * as rebirth from '#proto/zhuansheng';
import * as recovery from '#proto/zsrecycle';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { GameEnum } from '../../../src/core/GameEnum';
import { groupBy } from '../../../src/core/helpers/groupBy';
import type { TableUse } from '../../../src/core/tables/readLater';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { MINUTE } from '../../../src/core/timeUnits';
import { arenaTables } from '../../../src/modules/arena/tables';
import { propsTables } from '../../../src/modules/bag/tables';
import { rareKind, abyssKind } from '../../../src/modules/battleBoss/terms';
import { dailyTables, HuoyueduOpt } from '../../../src/modules/daily/tables';
import { dragonTables } from '../../../src/modules/dragonEquip/tables';
import { equipmentTables } from '../../../src/modules/equipment/tables';
import { familyTables } from '../../../src/modules/family/tables';
import { ApplicationAnswer } from '../../../src/modules/family/terms';
import { fashionTables } from '../../../src/modules/fashion/tables';
import { DayReward } from '../../../src/modules/firstTopUp/tables';
import { StarType } from '../../../src/modules/forging/terms';
import { fuliTables } from '../../../src/modules/fuli/tables';
import { gemTables } from '../../../src/modules/gem/tables';
import { GemOperation } from '../../../src/modules/gem/terms';
import { goldRecoveryTables, BossClaim } from '../../../src/modules/goldRecovery/tables';
import { goldRewardTables } from '../../../src/modules/goldReward/tables';
import { handBookTables } from '../../../src/modules/handBook/tables';
import { horseTables } from '../../../src/modules/horse/tables';
import { investTables } from '../../../src/modules/invest/tables';
import { SOULS } from '../../../src/modules/knifeSoul/tables';
import { legendEquipTables } from '../../../src/modules/legendEquip/tables';
import { FIRST_STEP } from '../../../src/modules/legendEquip/terms';
import { lilianTables } from '../../../src/modules/lilian/tables';
import { orderWarTables } from '../../../src/modules/orderWar/tables';
import { potionTables } from '../../../src/modules/potions/tables';
import { privilegeTables } from '../../../src/modules/privilege/tables';
import { pushTables } from '../../../src/modules/pushActivity/tables';
import { recoveryTables } from '../../../src/modules/recovery/tables';
import { runeTables } from '../../../src/modules/rune/tables';
import { SweepType } from '../../../src/modules/runeTower/tables';
import { shenqiTables } from '../../../src/modules/shenqi/tables';
import { shopTables } from '../../../src/modules/shop/tables';
import { branches } from '../../../src/modules/skill/terms';
import { targetTables } from '../../../src/modules/target/tables';
import { trialCopyTables } from '../../../src/modules/trialCopy/tables';
import { TurnplateOpt } from '../../../src/modules/turnplateActivity/terms';
import { vipCopyTables } from '../../../src/modules/vipCopy/tables';
import { weekMonthCardTables } from '../../../src/modules/weekMonthCard/tables';
import { WING_SLOTS, wingTables } from '../../../src/modules/wing/tables';
import { RebirthStep } from '../../../src/modules/zhuansheng/tables';
import { EXP_COPY_MAP } from '../../content/maps/places/expCopy';
import { ARENA_MAP } from '../../content/tables/arenaTiers';
import { materialCopies } from '../../content/tables/materialCopies';
import { RUNE_TOWER_MAP } from '../../content/tables/runeLayers';
import { TRIAL_MAP } from '../../content/tables/trials';
import { waitingFor } from '../activities/news';
import { mainRow } from '../activities/schedule';
import { fieldRows, mapOf, personalRows } from '../bosses/bossStates';
import { runOf } from '../copies/CopyRun';
import { Pass } from '../game/battlePass/Pass';
import { wornPlaces } from '../game/forging/slots';
import { goldBodies } from '../game/goldEquipment';
import { firstRows } from '../game/horse/stable';
import { souls } from '../game/sword';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import { wornAt } from '../items/raiseWorn';
import { guildOf } from '../rules/guilds';
import { mailboxOf } from '../rules/post';
import { rankingOf } from '../rules/rankings';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import type { TestClient } from '../testRealm';

/**
 * BACKPACK is the only container that `bagOf` searches. HeroEquip1 goes along as heroIndex with
 * each piece that `wear` puts on.
 */
const { BACKPACK, HeroEquip1 } = item.ItemContainerTypeEnum;

/**
 * Presses every button of the page once, and tells of each press. True says that the dot may stay: he was let in to a fight
 * which is not played here.
 */
export type Remedy = (hero: TestClient, pressed?: () => void) => boolean | void;

/**
 * Takes both forms of table, since Object.values gives the rows of a record and the elements of an
 * array alike. The remedies call it inside their wishes, so a table is read when a button is
 * pressed and not when this module loads.
 */
const all = <Row>(table: TableUse<Record<string, Row> | Row[]>): Row[] => Object.values(rowsOf(table));
/**
 * Counts from 1, not from 0: upTo(3) is [1, 2, 3], and upTo(0) is empty, so it leads to no
 * request.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
/**
 * What he wears is not in here. Whoever needs that asks the inventory for `worn`, as DragonEquip_1
 * does.
 */
const bagOf = (hero: TestClient) => inventoryOf(hero.player).all([BACKPACK]);

/** One request for each of the wishes, or one without fields. */
const ask =
  <T extends DescMessage>(schema: T, wishes?: (hero: TestClient) => MessageInitShape<T>[]): Remedy =>
  (hero, pressed) => {
    // Without a function for wishes the list is [undefined], so one request goes out without
    // fields. A function that returns an empty list sends nothing at all. The list is complete
    // before the first request, so a wish can't take account of what an earlier one in the same
    // list has changed.
    for (const wish of wishes?.(hero) ?? [undefined]) {
      hero.ask(schema, wish);
      // Called after each single request, whether the realm granted it or not, so the caller can
      // look at the hero between two presses and not just at the end.
      pressed?.();
    }
  };

/**
 * The order of the arguments counts: the wishes of a later remedy are made only when its turn
 * comes, so they see what the earlier ones did. DragonEquip_1 thus raises the pieces that `wear`
 * has just put on. What the single remedies return is dropped by forEach, so one that answers
 * true, to let its dot stay, loses that answer in here.
 */
const both =
  (...remedies: Remedy[]): Remedy =>
  (hero, pressed) =>
    remedies.forEach((remedy) => remedy(hero, pressed));

/** Puts on the pieces of a kind that are better than what he wears. */
const wear =
  (kind: string): Remedy =>
  (hero) => {
    // Sends its requests without calling `pressed`. The bag is gone through in its own order, not
    // from the best piece down, so one slot may be filled several times until the piece of the
    // highest phase sits there.
    for (const { id, realId } of bagOf(hero)) {
      const piece = equipTemplate(id);
      // An item that is no equipment has no template, so it differs from every kind and is passed
      // over here too.
      if (piece?.subType !== kind) continue;
      // Finds the first slot where the piece would be a gain. An empty slot counts as phase -1, so
      // even a piece of phase 0 goes there. With phases 3 and 1 in its two slots, a piece of phase
      // 2 takes the second. An equal phase is no gain, otherwise two like pieces would change
      // places each time the dot is followed. The slots are looked up anew for each piece, so the
      // next one is measured against what was just put on.
      const position = piece.poss.find((slot) => (wornAt(hero.player, slot)?.phase ?? -1) < piece.phase);
      if (position) hero.ask(item.CS304_EquipPutOnSchema, { heroIndex: HeroEquip1, position, realId });
    }
  };

/**
 * Brings him back through the scene itself and not by a request. The request comes second, so that
 * it is asked from the place he has returned to.
 */
export function leave(hero: TestClient) {
  sceneOf(hero.player).goBack(hero.player);
  hero.ask(common.CS3_InitEyeShotSchema);
}

/** Each dungeon that lets him in counts as won. */
export const win =
  (wishes: () => { mapId: string; param?: string }[]): Remedy =>
  (hero) => {
    // The wishes are fixed before the first dungeon, so one that opens only through a victory in
    // this loop is not tried until the remedy is used again. Neither `pressed` nor a return value
    // is used: a dot that stays after this is not excused.
    for (const wish of wishes()) {
      // Whether he was let in is read from the run he is in afterwards, not from the answer.
      // Without a run the next dungeon is tried, so a refusal ends nothing.
      const run = runOf(hero.ask(common.CS160_InCopyMapSchema, wish).player);
      if (!run) continue;
      hero.ask(common.CS3_InitEyeShotSchema);
      // The victory is declared here and not reached by a request, so it has to be wrapped in a
      // turn of the game by hand.
      hero.player.game.turn.run(() => run.finish('won'));
      // He must be out before the next wish. If he stayed, a refused entry could still find the
      // old run, and that dungeon would count as won in place of the other.
      leave(hero);
    }
  };

/**
 * Serves both BattleBoss_1 and BattleBoss_4, and doesn't tell them apart: either dot leads through
 * all personal rows. The rows are fetched at each use.
 */
const personalBosses = win(() => personalRows().map(({ id }) => ({ mapId: id })));

/**
 * One open boss is enough: `some` stops at the first row that lets him in, and its true becomes
 * the answer of the remedy, so the dot may stay although nobody was beaten. If every row refuses
 * him the answer is false, and the dot has no excuse.
 */
const fieldBosses =
  (type: number): Remedy =>
  (hero) =>
    fieldRows(type).some((row) => {
      // The request is judged by where he stands afterwards. Only the map that belongs to this row
      // counts as being let in.
      const isIn =
        hero.ask(common.CS157_SwitchMapFreeSchema, { id: row.id }).player.common.mapId === mapOf(row);
      // He is still where he was, so there is nothing to leave and no time to let pass before the
      // next row.
      if (!isIn) return false;
      // He must not stay on the boss's map, or the remedies for other dots would start from there.
      leave(hero);
      // Who has left must wait a little.
      hero.realm.pass(MINUTE);
      return true;
    });

/**
 * Each place is used as the fields of a request just as it is, by Forging_0, Forging_1 and
 * Forging_3, and `raiseStars` spreads it into a larger one. So its shape has to fit all of these
 * requests. Somebody who wears nothing that counts gets an empty list, and no request is sent.
 */
const placesOf = (hero: TestClient) => wornPlaces(hero.player);

/** What the last super star takes. */
const MOST_PIECES = 10;

/**
 * Tries instead of reckoning: for each worn place it offers each group of like pieces, with each
 * type of star, in each number up to MOST_PIECES. A group of 3 gives the numbers 1, 2 and 3 for
 * every type, a group of 12 stops at 10. All wishes are made before the first is sent, so a later
 * one may name pieces which an earlier one has already used up.
 */
const raiseStars = ask(CS1252_RisingStarSchema, (hero) =>
  placesOf(hero).flatMap((place) => {
    // Only items with a template get through, which is why the template can be taken for granted
    // when the groups are made.
    const pieces = bagOf(hero).filter(({ id }) => equipTemplate(id)?.subType === GameEnum.NOMAL_EQUIP);
    // Pieces are offered together only if they are alike, so that no wish mixes groups. Mixed
    // offers would also make the number of wishes grow out of hand.
    const alike = groupBy(pieces, ({ id }) => {
      const { quality, rct, poss } = equipTemplate(id)!;
      // The first slot stands for the whole piece when its suit type is looked up. The spaces keep
      // the numbers apart: a quality of 1 with rct 12 and a quality of 11 with rct 2 would
      // otherwise begin with the same 112.
      return `${quality} ${rct} ${EquipPosEnum.getEquipSuitType(poss[0])}`;
    });
    // The names of the groups no longer matter here. With no normal pieces in the bag there are no
    // groups, and so no wishes for any place.
    return [...alike.values()].flatMap((group) =>
      Object.values(StarType).flatMap((type) =>
        upTo(Math.min(group.length, MOST_PIECES)).map((count) => ({
          ...place,
          type,
          consumeItems: group.slice(0, count).map(({ realId }) => realId),
        })),
      ),
    );
  }),
);

/**
 * Only packs without a price are taken, so following this dot spends nothing. `isWeekly` does two
 * things: it chooses the table, and it goes along in the request, because an id alone doesn't say
 * which of the two tables it is from.
 */
const packs = (isWeekly: boolean) =>
  ask(welfare.CS2631_BuyFuliPackSchema, () =>
    all(isWeekly ? fuliTables.weekPacks : fuliTables.dayPacks)
      .filter(({ price }) => !price)
      .map(({ id }) => ({ id, isWeekly })),
  );

/**
 * Each fashion he holds an item of is asked for twice, first with `active` true and then with
 * false, so two fashions make four requests. Whether he holds it is checked before the first of
 * them: the second still goes out if the first has used up the item. The three Fashion dots share
 * this and each tries every type.
 */
const fashion = ask(CS1155_FashionActiveOrUpSchema, (hero) =>
  all(fashionTables.tbFanshionTypeData)
    .filter(({ id }) => hero.count(id))
    .flatMap(({ id }) => [true, false].map((active) => ({ fashionId: id, active }))),
);

/**
 * Asks for every row of the table, due or not, and leaves it to the realm to tell them apart.
 * Three dots share it. The row's `module` goes along as the type, so a dot doesn't limit what is
 * claimed.
 */
const invest = ask(activity.CS838_InvestReceiceRewardSchema, () =>
  all(investTables.tbInvestData).map(({ id, module }) => ({ id, type: module })),
);

/**
 * The types begin at 1 and the dots at 0: Shengwu_0 asks for type 1, and Shengwu_3 for type 4.
 */
const relic = (type: number) => ask(player.CS221_ShengWuUpSchema, () => [{ type, orderby: 1 }]);
/**
 * Already has the shape of a wish, so GoldRecovery_2 sends it as it is, and others filter it
 * first. It gives one entry for each cell of the bag and not for each kind, so an item lying in
 * two cells is named twice.
 */
const held = (hero: TestClient) => bagOf(hero).map(({ id }) => ({ itemId: id }));
/**
 * Rows with a star are left out, as the empty list vanishes in flatMap. A pet with rows for the
 * stars 0, 1 and 2 is therefore asked for once and not three times.
 */
const petKinds = () => all(sharedTables.tbPetBaseData).flatMap(({ star, petId }) => (star ? [] : { petId }));
/**
 * Skills of other vocations would only be refused. The id is turned into text here, and both
 * RoleSkill_0 and RoleSkill_1 send it in that form.
 */
const ownSkills = (hero: TestClient) =>
  all(sharedTables.tbSkillData).flatMap(({ id, pro }) =>
    pro === hero.player.data.vocation ? String(id) : [],
  );

/** For a dot that rows of events name, or for all of them. */
export const claimEvents = (dot?: string) =>
  ask(activity.CS817_ReciveRewardSchema, (hero) =>
    [...waitingFor(hero.player)].flatMap(([id, subs]) =>
      dot && mainRow(id)?.otherparam !== dot ? [] : [...subs.keys()].map((index) => ({ id, index })),
    ),
  );

/**
 * The keys are those of the dots, and a key without an entry gives undefined, which the type makes
 * the caller deal with. Most entries ask for every row of a table without looking whether it is
 * due, so a new row needs no change here. Where an entry has several steps, their order is that of
 * the game: ZhuanSheng opens its steps, hands in the tasks, takes the reward and only then asks
 * for the rebirth itself. FamilyPackets first has to ask for the list, because the ids it needs
 * are in the answer.
 */
export const remedies: Record<string, Remedy | undefined> = {
  BattleBoss_1: personalBosses,
  BattleBoss_2: fieldBosses(rareKind.type),
  BattleBoss_3: fieldBosses(abyssKind.type),
  BattleBoss_4: personalBosses,
  BountyTask_0: ask(task.CS730_BountyTaskSubmitSchema),
  BountyTask_1: ask(task.CS743_RecycleTaskSubmitSchema),
  CopyHall_0: win(() => [{ mapId: EXP_COPY_MAP }]),
  CopyHall_1: win(() => materialCopies.map(({ id }) => ({ mapId: id }))),
  Daily_0: ask(CS724_HuoYueDuOptSchema, () => [
    ...all(dailyTables.huoyueduTaskVos).map(({ id }) => ({ type: HuoyueduOpt.TASK, param: id })),
    ...all(dailyTables.huoyueduAwardVos).map(({ value }) => ({ type: HuoyueduOpt.CHEST, param: value })),
    { type: HuoyueduOpt.RISE },
  ]),
  Daily_2: both(
    ask(arena.CS2611_ArenaMatchSchema),
    win(() => [{ mapId: ARENA_MAP }]),
    ask(arena.CS2607_ArenaChallengeReceiveSchema, () =>
      all(arenaTables.tbArenaChallengeData).map(({ conts }) => ({ count: conts })),
    ),
  ),
  Daily_3: ask(welfare.CS1209_RecoveryResourceSchema, () =>
    [...new Set(all(recoveryTables.resources).map(({ id }) => id))].map((recoveryId) => ({
      recoveryId,
      recoveryNum: 1,
    })),
  ),
  DiamondCopy_0: ask(vip.CS491_ReceiveVipTrialSchema, () =>
    all(vipCopyTables.vipCopyVos).flatMap(({ id, awardCount }) =>
      awardCount.map((at) => ({ ceng: id, id: Number(at) })),
    ),
  ),
  DoubleEdgedActivity_3: ask(activity.CS842_ActivityZhuanPanOptSchema, () =>
    Object.values(TurnplateOpt).map((type) => ({ type })),
  ),
  DragonEquip_0: ask(item.CS328_DragonChangeSchema, (hero) =>
    all(dragonTables.dragonexchangvos).flatMap(({ id }) => (hero.count(id) ? [] : { itemId: id })),
  ),
  DragonEquip_1: both(
    wear(GameEnum.DRAGON_EQUIP),
    ask(item.CS327_DragonEquipUpSchema, (hero) =>
      inventoryOf(hero.player).worn.flatMap(({ id, position }) =>
        equipTemplate(id)?.subType === GameEnum.DRAGON_EQUIP ? { pos: position } : [],
      ),
    ),
  ),
  DragonEquip_2: ask(common.CS350_ResolveSchema, (hero) =>
    bagOf(hero).flatMap(({ id }) =>
      equipTemplate(id)?.subType === GameEnum.DRAGON_EQUIP ? { itemId: [id] } : [],
    ),
  ),
  DualBlades_up: ask(shenbing.CS2343_ShuangRenUpSchema),
  EarnDiamond: both(
    ask(pass.CS3044_CertifyReceiveExpSchema, (hero) => new Pass(hero.player).tasks.map(({ id }) => ({ id }))),
    ask(pass.CS3042_CertifyOneKeyAwardSchema),
  ),
  // Written out and not made with `ask`, since two different requests belong to each mail: it is
  // read first, and then its contents are taken. `pressed` is not called.
  Email_New: (hero) => {
    // Each mail is received by itself, in a list of one, so a mail that can't be received doesn't
    // hold up the others.
    for (const { id } of mailboxOf(hero.player).mails)
      hero.ask(mail.CS804_ReadMailSchema, { id }).ask(mail.CS805_ReceiveMailSchema, { id: [id] });
  },
  Equipment_Baihu: wear(GameEnum.BAIHU_EQUIP),
  Equipment_Fenghao: ask(CS661_FengHaoSchema),
  Equipment_Gems: ask(slots.CS1241_BaoShiSchema, () => [
    { optType: GemOperation.INSET_ALL },
    ...all(gemTables.gemData).map(({ id, place }) => ({ id, pos: place, optType: GemOperation.UPGRADE })),
  ]),
  Equipment_Legend: ask(CS1952_LegendActivateSchema, () =>
    all(legendEquipTables.tbLegendEquipData).flatMap(({ zsLv, equipPos, quality }) =>
      quality === FIRST_STEP ? { zhuansheng: zsLv, id: equipPos } : [],
    ),
  ),
  Equipment_Potions: ask(CS3051_YaoShuiEatSchema, (hero) =>
    held(hero).filter(({ itemId }) => rowsOf(potionTables.fortifiersVos)[itemId]),
  ),
  Equipment_Zodiac: wear(GameEnum.SHENGXIAO_EQUIP),
  EquipmentCollection_active: ask(item.CS1961_EquipmentCollectActivateSchema, () =>
    all(equipmentTables.equipmentCollectVos).map(({ id }) => ({ id })),
  ),
  FamilyApplications: ask(family.CS868_FamilyAgreeOrRefuseSchema, (hero) => [
    { type: ApplicationAnswer.AGREE, id: guildOf(hero.player)?.applicants },
  ]),
  FamilyPackets: both(
    ask(family.CS897_FamilyRedPacketReceiveSchema, (hero) =>
      hero
        .ask(family.CS894_FamilyRedPacketInfoSchema)
        .last(family.SC894_FamilyRedPacketInfoSchema)!
        .hongbaoDataList.map(({ id }) => ({ id })),
    ),
    ask(family.CS896_FamilyRedPacketReceiveExtraSchema),
  ),
  FamilySalary: ask(family.CS855_FamilyReceiveSalarySchema),
  FamilyShare: ask(family.CS912_FamilyGongXiangPrizeGetSchema, () =>
    all(familyTables.familyShare).map(({ id }) => ({ id })),
  ),
  FamilyTask: ask(family.CS879_FamilyTaskSubmitSchema),
  FamilyUpgrade: ask(family.CS880_FamilyLevelUpSchema),
  FamilyXinfa: ask(family.CS981_FamilyXinfaLevelUpSchema),
  Fashion_0: fashion,
  Fashion_1: fashion,
  Fashion_2: fashion,
  FirstCharge: ask(activity.CS850_FirstRechargeReceiveSchema, () =>
    upTo(3).flatMap((day) => Object.values(DayReward).map((index) => ({ day, index }))),
  ),
  Forging_0: ask(slots.CS1237_StrengthenSchema, placesOf),
  Forging_1: ask(slots.CS1232_CastingSoulPosSchema, placesOf),
  Forging_2: raiseStars,
  Forging_3: ask(slots.CS1245_LuckUpSchema, placesOf),
  Forging_4: ask(item.CS2160_SynthesisSchema, (hero) =>
    // A second spare piece would only lie there.
    all(propsTables.mixtureitem).flatMap(({ id, consumeiteminfo }) =>
      bagOf(hero).some((cell) => String(consumeiteminfo).includes(cell.id)) &&
      !(equipTemplate(id) && bagOf(hero).some((cell) => cell.id === id))
        ? { id, num: 1 }
        : [],
    ),
  ),
  Fuli_0: packs(false),
  Fuli_1: packs(true),
  Fuli_2: both(ask(bless.CS2861_BlessOnceSchema), ask(bless.CS2863_LvBlessOnceSchema)),
  Fuli_3: ask(welfare.CS2601_OfflineRevenueRewardSchema),
  GodPower_promote: ask(shenbing.CS2361_ShenWeiLvUpSchema),
  GoldEquipment_raise: ask(CS2802_JinShenUpLevelSchema, (hero) =>
    goldBodies.map((body, type) => ({ type, id: body.at(hero.player)?.id })),
  ),
  GoldRecovery_0: ask(recovery.CS2101_ZsRecycleEquipCollectReceiveSchema, () =>
    all(goldRecoveryTables.equipCollectionTask).map(({ id }) => ({ taskId: id })),
  ),
  GoldRecovery_1: ask(recovery.CS2103_ZsRecycleBossKillReceiveSchema, () =>
    all(goldRecoveryTables.fistKillAward).flatMap(({ monsterID }) =>
      Object.values(BossClaim).map((type) => ({ monsterId: monsterID, type })),
    ),
  ),
  GoldRecovery_2: ask(recovery.CS2105_ZsRecycleHongbaoRecycleSchema, held),
  GoldReward_0: ask(common.CS2331_GetYBRewardSchema, () =>
    all(goldRewardTables.bounties).map(({ id }) => ({ id })),
  ),
  HandBook_0: ask(CS2371_HandBookUpSchema, () =>
    all(handBookTables.HandBookListVos2).map(({ id }) => ({ key: id })),
  ),
  HefuActivity_4: invest,
  Horse_1: ask(horse.CS1175_SkinActivateSchema, () =>
    all(horseTables.tbHorseSkinData).map(({ id }) => ({ skinId: id })),
  ),
  Horse_suit: ask(horse.CS1179_HorseSuitActivateSchema, () =>
    all(horseTables.tbHorseSuitData).map(({ id }) => ({ suitId: id })),
  ),
  Horse_up: both(
    ask(horse.CS1171_HorseActivateSchema, () => firstRows().map(({ id }) => ({ horseId: id }))),
    ask(horse.CS1173_HorseLevelUpSchema, () => firstRows().map(({ horseId }) => ({ horseId }))),
  ),
  Invest_0: invest,
  Invest_1: invest,
  KnifeSoul: ask(shenbing.CS2345_DaoPoUpSchema, () => upTo(SOULS).map((type) => ({ type }))),
  NewAtRank: both(
    claimEvents('NewAtRank'),
    ask(item.CS326_BuyGoodsSchema, () =>
      all(shopTables.meiritehuiShopVos)
        .filter(({ price }) => !price)
        .map(({ shopId }) => ({ id: shopId, count: 1 })),
    ),
  ),
  OrderWar_rewards: ask(orderwar.CS1402_GetOrderWarRewardSchema, () => [{ isOneKey: true }]),
  OrderWar_tasks: ask(orderwar.CS1405_ReceiveOrderWarTaskSchema, () =>
    all(orderWarTables.datasTask).map(({ id }) => ({ taskId: id })),
  ),
  PeakRank_0: ask(CS749_RankMoBaiAwardSchema, ({ player: { game } }) => [
    { type: RankingTypeEnum.PLAYERPOWER, id: rankingOf(game, RankingTypeEnum.PLAYERPOWER)[0].player.id },
  ]),
  Pet_0: both(ask(pet.CS524_PetActivateSchema, petKinds), ask(pet.CS522_PetLevelUpSchema, petKinds)),
  Pet_1: both(ask(elf.CS1674_ElfActivateLevelUpSchema), ask(elf.CS1671_ElfLevelUpSchema)),
  Pet_2: ask(CS1936_NvShenLevelUpSchema),
  Privilege: ask(activity.CS3061_PrivilegesRewardSchema, () =>
    all(privilegeTables.tbPrivilegeList).map(({ type }) => ({ id: type })),
  ),
  PushActivity: ask(common.CS2300_GetSysPushAwardSchema, () =>
    all(pushTables.pushActVo).map(({ id }) => ({ id })),
  ),
  RoleSkill_0: ask(skill.CS361_LearnSkillSchema, (hero) => ownSkills(hero).map((id) => ({ id }))),
  RoleSkill_1: ask(skill.CS367_SkillJueXueLevelUpSchema, (hero) =>
    ownSkills(hero).flatMap((skillId) => branches.map((type) => ({ skillId, type }))),
  ),
  RoleSkill_2: ask(CS508_SecretPutOnSchema, (hero) => held(hero).map(({ itemId }) => ({ itemId }))),
  // Fills each slot with the best rune that the realm accepts there, then raises the slot. The
  // runes are listed once at the start, so one that has gone into a slot is still offered to the
  // next, and there the realm has to refuse it.
  Rune_slots: (hero) => {
    const runes = held(hero).filter(({ itemId }) => rowsOf(runeTables.tbRuneItemData)[itemId]);
    // Needs nothing but an itemId, so it serves for runes from the bag as well as for those
    // already in a slot.
    const qualityOf = ({ itemId }: { itemId: string }) => rowsOf(propsTables.itemVos)[itemId].quality;
    // The best come first, because the search below ends with the first rune that is accepted.
    // Runes of equal quality keep the order they have in the bag.
    runes.sort((a, b) => qualityOf(b) - qualityOf(a));
    // Somebody who has never put on a rune has nothing kept, and both defaults together make that
    // an empty set of slots. Each slot is looked up only before its own request, so reading this
    // once is enough.
    const { slots = {} } = (hero.player.character.kept.runes ?? {}) as {
      slots?: Record<number, { itemId: string }>;
    };
    // Goes through all positions of the table, whether he may use them yet or not. For a closed
    // one the requests come to nothing.
    for (const { id: pos } of all(runeTables.tbRunePosData)) {
      // Those that are as good would else take each other's place for ever.
      const old = slots[pos]?.itemId ?? '';
      // An empty slot takes any rune. Otherwise a rune must be of higher quality, or its id must
      // not come before the old one. With '105' of quality 4 in the slot, '101' of quality 5
      // passes and so does '107' of quality 4, but '103' of quality 4 doesn't. Among equals the
      // change thus goes in one direction only and comes to an end. The ids are compared as text.
      const later = runes.filter(
        (rune) => !old || qualityOf(rune) > qualityOf(slots[pos]) || rune.itemId >= old,
      );
      // `some` is used for its early end, not for its result: a request that brings no tip counts
      // as granted, and the weaker runes after it are not tried.
      later.some(({ itemId }) => !hero.ask(fuwen.CS2421_FuWenPutOnSchema, { pos, itemId }).tips.length);
      // Comes after the exchange, so it raises the slot with the new rune in it. It is also sent
      // if nothing was exchanged, since the old rune may be what lit the dot.
      hero.ask(fuwen.CS2422_FuWenLvSchema, { pos });
    }
  },
  RuneTower_start: win(() => [{ mapId: RUNE_TOWER_MAP }]),
  RuneTower_sweep: ask(copymap.CS1301_TianGuanSweepSchema, () => [{ type: SweepType.FREE }]),
  RuneTower_wheel: both(
    ask(copymap.CS1306_TianGuanProduceAailySchema),
    ask(copymap.CS1303_TianGuanLotterySchema),
  ),
  Shengwu_0: relic(1),
  Shengwu_1: relic(2),
  Shengwu_2: relic(3),
  Shengwu_3: relic(4),
  Shenqi_activate: ask(artifact.CS2203_ArtifactActivateSchema, () =>
    all(shenqiTables.shenqiDic).map(({ id }) => ({ type: id })),
  ),
  Shenqi_reward: ask(artifact.CS2205_ArtifactOnlineRewardSchema),
  // No dot, but the button that counts down to the next reward.
  Shenqi_waiting: () => true,
  ShobakShow_2: ask(CS695_SandCityRewardInfoSchema, () => upTo(3).map((type) => ({ type }))),
  Sword_item: both(
    wear(GameEnum.SWORD_EQUIP),
    ask(CS2501_ShenJianLvSchema, () => souls.map(({ equipPos, slot }) => ({ equipPos, pos: slot }))),
  ),
  TargetSystem_popup: ask(task.CS781_TargetSystemRewardSchema, () =>
    all(targetTables.tbTargetSystemTaskData).map(({ id }) => ({ taskId: id })),
  ),
  Treasure_0: ask(lottery.CS683_LotteryDrawSchema, () => [{ drawCount: 1 }]),
  Treasure_1: ask(lottery.CS687_LotteryTakeSchema),
  Turnplate: both(ask(player.CS2391_ZhuanPanOpenSchema), ask(player.CS2392_GetZhuanPanRewardSchema)),
  VIP_trial: win(() =>
    all(trialCopyTables.tbTrialCopyData).map(({ id }) => ({ mapId: TRIAL_MAP, param: String(id) })),
  ),
  VIP_1: ask(player.CS2381_XiangYaoRewardSchema),
  VipLiLian_0: ask(task.CS752_LilianTaskRewardSchema, () =>
    all(lilianTables.tbLilianTaskData).map(({ id }) => ({ taskId: id })),
  ),
  WeaponCut_0: ask(shenbing.CS2341_GetWeaponCutUpSchema),
  WeaponCut_1: ask(shenbing.CS2351_RemoveBoneUpSchema),
  WeekMonthCard: ask(vip.CS2634_WeekMonthCardRewardSchema, () =>
    all(weekMonthCardTables.tbWeekMonthCardData).map(({ id }) => ({ id })),
  ),
  Wing_0: both(
    ask(wings.CS1681_WingsAdvanceSchema),
    ask(wings.CS1686_WingsEatSomethingSchema, () =>
      all(wingTables.wingDanYaoVos).map(({ id }) => ({ templateId: id })),
    ),
  ),
  Wing_1: both(
    wear(GameEnum.WING_EQUIP),
    ask(wings.CS1680_WingEquipUpSchema, () => WING_SLOTS.map((pos) => ({ pos }))),
  ),
  ZhuanSheng: both(
    ask(rebirth.CS215_ZhuanShengOpenStepSchema, () => [
      { step: RebirthStep.TASKS },
      { step: RebirthStep.WAITING },
    ]),
    ask(rebirth.CS216_ZhuanShengSubmitTaskSchema, (hero) =>
      hero
        .ask(rebirth.CS210_ZhuanShengInfoSchema)
        .last(rebirth.SC210_ZhuanShengInfoSchema)!
        .taskList.map(({ id }) => ({ taskId: id })),
    ),
    ask(rebirth.CS213_ZhuanShengReceiveSchema),
    ask(rebirth.CS212_ZhuanShengSchema),
  ),
};
