/*
 * Takes one smith through the forging pages in turn: strengthening, souls, stars, luck and
 * synthesis. prepare dresses him and brings the slots close to their next thresholds, so that a
 * single click reaches a suit, a cap or the highest luck. Materials are handed out just before the
 * page that uses them, which lets the same run check both a shortage and a success. After a reload
 * the levels are read once more from the client, to see that they were kept.
 */
import { expect, test } from 'vitest';
import { equipId } from '../realm/content/tables/rows/equipment';
import { pieceId } from '../realm/content/tables/rows/equipmentSets';
import { stones } from '../realm/content/tables/rows/forging';
import { type Art, raise } from '../realm/server/game/forging/slots';
import { inventoryOf } from '../realm/server/items/Inventory';
import { dress } from '../realm/server/items/looks';
import type { Player } from '../realm/server/Player';
import { countOf } from '../realm/server/rules/conditions';
import { openFromBar } from './openFromBar';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const [WEAPON, HELMET] = [1, 2];
const SEALS = [21, 22, 23, 24];
/**
 * The helmet he wears and the loose pieces that stars consume share this id.
 */
const SPARE = equipId(0, HELMET, 3);
const POPUP = 'Forging_tips';
const SUPER = 'Forging_superStar';
const STRENGTHEN = 'Forging > btn_streng';
const tab = (index: number) => `Forging > box_tabs[${index}]`;
const cell = (index: number) => `Forging > list_equip[${index}]`;

/** Only his weapon and his seals are good enough for stars. He is a step short of a cap, a tier and the top luck. */
function prepare(smith: Player) {
  const gear: [number, string][] = [
    [WEAPON, equipId(1, WEAPON, 4)],
    [HELMET, SPARE],
    ...SEALS.map((slot): [number, string] => [slot, pieceId(slot)]),
  ];
  // The comma makes the callback return true whatever dress returns.
  inventoryOf(smith).transaction(() => (dress(smith, gear), true));
  // Levels are reached by repeated single raises, so the target is right for a slot that starts at
  // 0.
  const set = (art: Art, pos: number, lv: number) => {
    for (let i = 0; i < lv; i++) raise(smith, art, { zhuanshengLv: 0, pos });
  };
  set('strengthen', WEAPON, 29);
  set('strengthen', HELMET, 30);
  // Slot 23 is one behind the other three seals. It is thus the lowest, the page opens on it at
  // +4, and one step brings all four to +5, shown as 4/4.
  for (const slot of SEALS) set('strengthen', slot, slot === 23 ? 4 : 5);
  set('luck', WEAPON, 6);
}

test('a smith strengthens, casts a soul, adds stars and luck, and makes what he lacks', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 80, bindMoney: 900_000, prepare });
  const give = (id: string, count: number) => command(`@item ${id} ${count}`);
  await give(stones.strength, 12);
  await openFromBar(player, 'btn16100');

  // It opens on the lowest slot, whose step completes a suit.
  await player.see('Forging > box_selectitem', /社稷玉佩 \+4/);
  await player.shot('forging-strengthen');
  await player.click(STRENGTHEN);
  await player.see(`${POPUP} > list_attr1`, /攻击.*20-30/);
  // Accepts a countdown from 0 to 19 seconds, so 9秒 and 15秒 pass while 20秒 does not.
  await player.see(`${POPUP} > lal_count`, /^1?\d秒$/);
  await player.shot('forging-suit');
  await player.click(`${POPUP} > btn_sure`);
  await player.see('Forging > list_taozhuang', /全套强化\+5\s*4\/4/);
  // The weapon was prepared at 29, so this one step takes it to the cap of 30.
  await player.click(cell(0), STRENGTHEN);
  await player.see(cell(0), /\+30/);
  await player.see('Forging > sp_maxlv');
  await player.shot('forging-capped');

  await give(stones.soul, 1);
  await player.click(tab(1), STRENGTHEN);
  await player.see('Forging > lbl_curlv', '铸魂 +1');
  await player.shot('forging-soul');

  await give(stones.star, 1);
  await give(stones.holyStar, 3);
  await player.click(tab(2), cell(1));
  // The helmet's refusal is shown as a picture without text, so the image's skin is what gets
  // checked.
  await expect
    .poll(async () => (await player.find('Forging > img_tip'))?.skin)
    .toBe('Forging/img_needCs.png');
  await player.shot('forging-too-poor');
  await player.click(cell(0), 'Forging > btn_upStar');
  await player.seeText('需要1件闲置的0转紫色普通装备，是否前往获取？');
  await player.click('Start_alert > btn_n');
  // The pieces arrive while the page shows.
  await give(SPARE, 2);
  // The third material appears on the open page, without the tab being chosen again, once the
  // pieces have arrived.
  await player.see('Forging > list_consume[2]');
  await player.shot('forging-star');
  await player.click('Forging > btn_upStar');
  await player.see('Forging > lbl_curlv', '一星');
  await player.see('Forging > list_taozhuang', /追加伤害\s*9/);
  await player.click('Forging > btn_upstarSuper');
  await player.see(`${SUPER} > list_consume[2]`);
  await player.shot('forging-super');
  await player.click(`${SUPER} > btn_upstar`);
  await player.see(`${SUPER} > img_noUpStar`);
  await player.click(`${SUPER} > btn_back`);
  // Two pieces were given: the star took one and the super star the other. The helmet he wears has
  // the same id but is not counted.
  expect(countOf(inRealm, SPARE)).toBe(0);

  await give(stones.luck, 7);
  await player.click(tab(3));
  await player.see('Forging > lb_luck', '幸运 +6');
  // Luck adds evenly: 36-54 at +6 is 6-9 a level, which makes 42-63 at +7, the highest.
  await player.see('Forging > list_attribute', /攻击\s*36-54\s*42-63/);
  await player.shot('forging-luck');
  await player.click('Forging > btn_cuilian');
  await player.see('Forging > sp_max');
  await player.shot('forging-luckiest');

  await give(stones.strength, 7);
  await give(stones.iron, 3);
  await player.click(tab(4), 'Forging > tabList[1]', 'Forging > panle_list > "铸魂石"');
  await player.see('Forging > nameTxt', '铸魂石');
  await player.click('Forging > btnMax');
  // Three pieces of iron were handed out for this, and the largest batch offered is 3.
  await player.see('Forging > lb_value', '3');
  await player.shot('forging-synthesis');
  await player.click('Forging > hecBtn');
  await player.seeText('合成成功');
  // The one soul stone given earlier went into the cast, so the three here are the new ones. Of 12
  // + 7 strength stones, the two strengthening steps and this synthesis must leave exactly 1;
  // changing either gift changes this number.
  expect([stones.soul, stones.strength].map((id) => countOf(inRealm, id))).toEqual([3, 1]);
  await player.click('Forging > panle_list > "圣星石"');
  await player.see('Forging > itemBg5');
  await player.click('Forging > hecBtn');
  await player.seeText('合成材料不足');
  await player.shot('forging-ring');

  await player.reload();
  const kept = () =>
    player.ask(({ equipStrengThen: forge }) => [
      forge.getStrengthenPosLvByZslv(0, 1),
      forge.getUpstarLv(0, 1),
      forge.getUpstarSuperLv(0, 1),
      forge.getLuckLv(0, 1),
    ]);
  // These are the weapon's values: 29 + 1 strengthened, one star, one super star, and luck 6 + 1.
  // Polling gives the reloaded client time to receive them.
  await expect.poll(kept).toEqual([30, 1, 1, 7]);
  await player.click('img_role');
  await player.see('EquipmentMediator > box_star');
});
