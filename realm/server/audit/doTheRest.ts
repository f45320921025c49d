// For tests: what no red dot leads a player to, but he does all the same.
import * as activity from '#proto/activity';
import * as auction from '#proto/auction';
import * as base from '#proto/base';
import * as cangbaotu from '#proto/cangbaotu';
import { ChatChannelEnum, CS202_ChatSchema } from '#proto/chat';
import { CS161_OutCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { CS3020_FastExchangeOpenSchema } from '#proto/exchange';
import { CS601_AddRelationSchema, RelationshipEnum } from '#proto/friend';
import * as item from '#proto/item';
import { CS2801_JinShenUpDateSchema } from '#proto/jinshen';
import { CS406_NpcExchangeSchema } from '#proto/npc';
import { CS532_PetAttackModeSchema } from '#proto/pet';
import * as packets from '#proto/redpacket';
import * as shenjian from '#proto/shenjian';
import * as task from '#proto/task';
import * as team from '#proto/team';
import { CS3102_StopTargetGiftBagSchema } from '#proto/welfare';
import { CS1680_WingEquipUpSchema } from '#proto/wings';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { rareKind } from '../../../src/modules/battleBoss/terms';
import { materialCopyTables } from '../../../src/modules/materialCopy/tables';
import { shopTables } from '../../../src/modules/shop/tables';
import { fastBuyId } from '../../../src/modules/shop/terms';
import { soulSlots, swordPositions } from '../../../src/modules/sword/tables';
import { WING_SLOTS, wingTables } from '../../../src/modules/wing/tables';
import { slotStep } from '../../../src/modules/wing/terms';
import { FENGMO_MAP } from '../../content/maps/places/familyActive';
import { GOLD_GOD_MAP } from '../../content/maps/places/goldGod';
import { demonStoreys } from '../../content/tables/demonStoreys';
import { branchTaskId } from '../../content/tables/tasks/branch';
import { fieldRows } from '../bosses/bossStates';
import { Challenges } from '../bosses/Challenges';
import { runOf } from '../copies/CopyRun';
import { enterCopy, fellEverything, fellWave, minutesUntil } from '../copies/testRuns';
import { bountiesFor, recyclingFor } from '../game/bountyTask';
import { earnedToday } from '../game/familyHelp';
import { oweThanks } from '../game/familyHelp/postStation';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import { residentsOf } from '../rules/residents';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import type { TestClient } from '../testRealm';
import { holdEverything, hunt } from './develop';
import { win } from './remedies';

const { BACKPACK, HeroEquip1 } = item.ItemContainerTypeEnum;

/**
 * A player without an entry reads as an empty list, so this is false until a piece has been
 * recorded.
 */
const hasGoldPiece = ({ player }: TestClient) => player.keep('goldBodyPieces', () => []).length > 0;

/** With all that a bag may hold, some of each at a time. */
function spend(hero: TestClient) {
  // `holdEverything` calls this once per batch, so the fixed requests below are repeated with
  // different things in the bag each time.
  const bag = inventoryOf(hero.player);
  for (const { id, realId, position } of bag.all([BACKPACK])) {
    // Things without an equipment template, or with one that names no positions, are used as
    // items. Equipment is offered for its first position instead, and the check is made anew for
    // each piece, so the offers go on until one has been recorded.
    const slots = equipTemplate(id)?.poss;
    if (!slots) hero.ask(item.CS303_ItemsUseSchema, { itemContainerType: BACKPACK, realId, position });
    else if (!hasGoldPiece(hero)) hero.ask(CS2801_JinShenUpDateSchema, { pos: slots[0], equipID: realId });
  }
  for (const id of Object.keys(rowsOf(shopTables.fastExchangeVos)))
    hero.ask(CS3020_FastExchangeOpenSchema, { id, type: 1 });
  hero.ask(activity.CS848_DailyPreExchangeSchema, { id: 1, count: 1 });
  hero.ask(CS406_NpcExchangeSchema, { id: 1, type: 1 });
  hero.ask(base.CS2626_FireBossActiveSchema);
  // The activation for a position is asked for before the requests for its soul slots.
  for (const equipPos of swordPositions) {
    hero.ask(shenjian.CS2503_ShenJianActivateSchema, { equipPos });
    for (const pos of soulSlots) hero.ask(shenjian.CS2502_ShenJianProSchema, { equipPos, pos });
  }
}

/** Activities that run for a few minutes of a day; he ends in the last of them. The first night shows him what he has missed. */
export function takePart(hero: TestClient) {
  const { realm, player } = hero;
  realm.pass(DAY);
  // The wait is measured from the moment reached after the first night, so the two passes can't
  // change places.
  realm.pass(minutesUntil(player.game, ActivityIds.GOLD_GOD) * MINUTE);
  enterCopy(hero, GOLD_GOD_MAP);
  // `runOf` finds a run only once he is inside. Time then moves exactly to the next wave, so that
  // there is something for `fellWave` to beat.
  realm.pass(runOf(player)!.nextWaveTime - realm.game.now());
  fellWave(player);
  hero.ask(CS161_OutCopyMapSchema).ask(CS3_InitEyeShotSchema);
  // An official's red packet is open until then.
  realm.pass((minutesUntil(player.game, ActivityIds.DEMON_TOWER) - 1) * MINUTE);
  // Raising him to this rank brings the message with the packet's `uid`, so the command must come
  // before the request that uses it.
  const { uid } = hero.command('@vip 10').last(packets.SC2616_RedPacketStaticSchema)!;
  hero.ask(packets.CS2615_GetRedPacketSchema, { uid });
  realm.pass(MINUTE);
  enterCopy(hero, demonStoreys[0].mapId);
  fellEverything(player);
  hero.ask(copymap.CS1313_NineTowerExitSchema).ask(CS3_InitEyeShotSchema);
}

/** In a wing's slot the first piece is paid for: he takes off what he has found, and pays. */
function openWingSlot(hero: TestClient) {
  const { player } = hero;
  // The first wing slot stands for the rest; the others aren't touched.
  const [pos] = WING_SLOTS;
  const bag = inventoryOf(player);
  const found = bag.at(HeroEquip1, pos);
  if (found)
    hero.ask(item.CS305_EquipGetOffSchema, {
      itemContainerType: HeroEquip1,
      position: pos,
      realId: found.realId,
    });
  // With nothing in the list of payments, `trade` hands him the price of the slot's step, and the
  // request after it is what spends it. The step must exist for this slot.
  trade(player, [], slotStep(rowsOf(wingTables.wingequipvos), pos)!.cost);
  hero.ask(CS1680_WingEquipUpSchema, { pos });
}

/**
 * Sends one request after another for a hero who is already developed, and checks no answers
 * itself. Several steps lean on earlier ones: money comes before purchases, and the bounty is
 * accepted before the hunt near the end. `pieces` limits the equipment as in `holdEverything`.
 */
export function doTheRest(hero: TestClient, pieces?: number) {
  const { player } = hero;
  // One resident serves for friendship, the private message and the thanks owed further down. He
  // must be above level 60 and in no team; if nobody fits, the first use of `friend` throws.
  const friend = residentsOf(player.game).find(({ common, data }) => common.lv > 60 && !data.teamId)!;

  hero.command('@money gold 1000000').command('@money money 1000000');
  // `spend` takes the place of following the dots. The backpack is empty afterwards, so later
  // steps that need an item have to hand it out themselves.
  holdEverything(hero, () => spend(hero), pieces);
  hero.ask(CS601_AddRelationSchema, { name: friend.common.name, type: RelationshipEnum.FRIEND });
  hero.ask(CS202_ChatSchema, { channel: ChatChannelEnum.WORD, content: '大家好' });
  hero.ask(CS202_ChatSchema, { channel: ChatChannelEnum.SECRET, targetId: friend.id, content: '在吗' });
  hero.ask(CS532_PetAttackModeSchema, { attackMode: 1 });
  hero.ask(item.CS2150_SaveRecycleItemIdSchema, { itemId: ['E0020003'] });
  hero.ask(CS3102_StopTargetGiftBagSchema, { stop: 1 });
  hero.ask(copymap.CS1049_YeWaiBossClickRemindSchema, { id: fieldRows()[0].id, isClick: true });
  hero.ask(copymap.CS1305_TianGuanDailyAwardSchema);
  for (const id of ['SHOP_I0400002', 'SHOP_STONES', fastBuyId(new Challenges(player, rareKind.type).itemId)])
    hero.ask(item.CS326_BuyGoodsSchema, { id, count: 1 });
  hero.ask(task.CS726_ClickZhiXianMissionSchema, {
    taskId: branchTaskId(TaskConditionType.ZHI_XIAN_PURCHASE, 1),
  });
  // The ware is taken from the answer to the request just sent, so its id and price are current.
  // At least one must be on show, or reading `ware.id` throws.
  const [ware] = hero
    .ask(auction.CS666_AuctionShowSchema, { param: '0,0' })
    .last(auction.SC667_AuctionAllInfoSchema)!.dataList;
  hero.ask(auction.CS670_AuctionBuySchema, { id: ware.id, singleprice: ware.singleprice, gold: Infinity });
  // The order matters: recruiting needs the team that was just created, and dissolving it leaves
  // him without one for the steps that follow.
  hero.ask(team.CS552_CreateTeamSchema).ask(team.CS566_RecruitTeamSchema).ask(team.CS553_DissolveTeamSchema);
  hero.ask(packets.CS2618_RedPacketBuyCountSchema);
  for (const mapId of Object.keys(rowsOf(materialCopyTables.tbMaterialCopyData)))
    hero.ask(copymap.CS1994_MaterialCopyDoubleSchema, { mapId });
  // This and the next line write to the server's state directly, without a request from the
  // client.
  earnedToday(player).value = 20;
  oweThanks(player, fieldRows()[0].id, [friend]);
  win(() => [{ mapId: FENGMO_MAP }])(hero);
  // Read once and kept, since the hunt below takes its kind of monster from this same bounty.
  const [bounty] = bountiesFor(player);
  const [recycling] = recyclingFor(player);
  hero.ask(task.CS729_BountyTaskAcceptSchema, { taskId: bounty.id });
  hero.ask(task.CS742_RecycleTaskAcceptSchema, { taskId: recycling.id });
  // Started and given up at once, so no escort is under way when the quality is refreshed in the
  // next step.
  hero.ask(task.CS715_StartYabiaoSchema).ask(task.CS718_GiveupYabiaoSchema);
  hero.command('@item I2210001 6').ask(task.CS714_FlushYabiaoQualitySchema, { isOneKeyFlush: true });
  hero
    .ask(cangbaotu.CS3001_BuyCangBaoTuSchema)
    .ask(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType: 1 })
    .ask(CS3_InitEyeShotSchema);
  hero.command('@buff shield');
  openWingSlot(hero);
  // A single kill of the kind that the accepted bounty names.
  hunt(hero, [String(bounty.conditionpars[0])]);
  hero.command('@summon');
}
