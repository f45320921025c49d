/*
 * Plays the equipment extras in two long runs: legend pieces, gems and potions in the first, runes
 * in the second. Items are handed out by command between clicks, so a page is seen first without
 * and then with what it needs, and the counts at the end add up what was given, merged, replaced
 * and resolved. Numbers expected late in a test depend on every earlier gift and click. The rune
 * test also reloads the page and breaks the line, to see that choices outlast both.
 */
import { expect, test } from 'vitest';
import { gemId } from '../realm/content/tables/gemKinds';
import { potionId } from '../realm/content/tables/potionKinds';
import { LEGEND_SHARD, LEGEND_SOUL } from '../realm/content/tables/rows/legendEquip';
import { RUNE_ESSENCE, runeId } from '../realm/content/tables/runes';
import { inventoryOf } from '../realm/server/items/Inventory';
import { breakLine } from './breakLine';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const tab = (index: number) => `Equipment > box_tabs[${index}]`;

test('legend pieces are activated and raised, gems set and upgraded, and potions drunk', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 80, bindMoney: 900_000 });
  const LEGEND = 'LegendEquipMediator';
  const POPUP = 'SuitActivateTip_legend';
  const closeTip = async (name: string) => {
    // The corner lies outside the tip, so the click dismisses it. Waiting for it to go keeps the
    // next click from landing on it.
    await player.page.mouse.click(5, 5);
    await player.seeGone(name);
  };
  await player.click('img_role', tab(2));
  await player.see(`${LEGEND} > lb_link`, '商城购买风云残片×10');
  await player.shot('legend-locked');
  command(`@item ${LEGEND_SHARD} 20`);
  command(`@item ${LEGEND_SOUL} 4`);
  // One button does two things: the first click activates the piece and changes the label to 升 级,
  // the second raises it.
  await player.click(`${LEGEND} > upBtn`);
  await player.see(`${LEGEND} > upBtn`, '升 级');
  await player.click(`${LEGEND} > upBtn`);
  await player.see(`${LEGEND} > list_attribute[0]`, /生命\s*400\s*\+200/);
  await player.click(`${LEGEND} > list[2]`, `${LEGEND} > upBtn`);
  await player.see(`${POPUP} > lb_suitName`, '紫电·疾风(2/4)');
  await player.shot('legend-tier');
  await player.seeGone(POPUP);

  const first = await player.see(`${LEGEND} > list[0]`);
  await player.page.mouse.move(first.x, first.y);
  await player.page.mouse.down();
  // Starts a long press. The time is read after the button goes down and compared with the same
  // page clock, so the press lasts more than 600 ms however slowly the commands travel. Releasing
  // sooner might count as a plain click.
  const pressedAt = await player.page.evaluate(() => performance.now());
  await player.page.waitForFunction((since) => performance.now() - since > 600, pressedAt);
  await player.page.mouse.up();
  await player.see('Tipscommon_legend > lb_name', '金虹宝剑');
  await player.shot('legend-tip');
  await closeTip('Tipscommon_legend');
  await player.click('img_skill');
  // Two pieces are active and one of them was raised. The raised one counts for both tiers, hence
  // 2/8 for 紫电 and 1/8 for 金虹. The s flag lets the dots run across line breaks.
  await player.see('Tipscommon_legendSuits', /紫电·风云\(2\/8\).*未激活.*金虹·风云\(1\/8\)/s);
  await player.shot('legend-skills');
  await closeTip('Tipscommon_legendSuits');

  const held = (id: string) => inventoryOf(inRealm).count(id);
  await player.click(tab(3));
  await player.see('hole3', '90级开启');
  await player.click('hole0 > btn_add');
  await player.see('unGemSp', /没有可镶嵌的宝石/);
  command(`@item ${gemId(1, 1)} 3`);
  command(`@item ${gemId(1, 2)} 2`);
  await player.see('insetList[0] > recImg');
  await player.shot('gems-choice');
  await player.click('insetList["2级赤焰石"]');
  // One of the two level 2 gems is now set. The upgrade asks for the other and for all three of
  // level 1, which stand in for the third level 2 gem.
  await player.see('selectGemSp > itemList', /1\/1.*3\/3/s);
  await player.shot('gems-upgrade');
  await player.click('btn_upDate');
  await player.see('hole0', '3级赤焰石');
  command(`@item ${gemId(1, 8)} 1`);
  await player.click('btn_change', 'insetList["8级赤焰石"]');
  await player.see('ymj');
  await player.shot('gems-top');
  await player.click('btn_change', 'btn_xiexia');
  await player.see('hole0 > btn_add');
  // Levels 1 and 2 went into the upgrade. The level 3 gem came back when level 8 replaced it, and
  // level 8 came back when it was taken off.
  expect([1, 2, 3, 8].map((lv) => held(gemId(1, lv)))).toEqual([0, 0, 1, 1]);
  command(`@item ${gemId(2, 5)} 3`);
  // Fills the open holes in one go: level 8 returns to the first and level 5 goes to the second.
  // The third stays empty for want of a gem, and the fourth is locked until level 90.
  await player.click('btn_inset');
  await player.see('attrSp', /8级赤焰石.*5级翠灵石.*未镶嵌.*90级开启/s);
  await player.shot('gems-all');
  await player.click('hole2 > btn_add', 'btn_getGem');
  await player.see('list_goods["1级沧海石"]');
  await player.click('Shop > btn_back');
  command(`@item ${gemId(3, 1)} 1`);
  await player.click('hole2 > btn_add', 'insetList["1级沧海石"]');
  await player.see('hole2', '1级沧海石');

  const ROW = 'Fortifiers > list_info[2]';
  // Six potions against a limit of five, so the last refusal comes from the limit and not from an
  // empty bag. Five drinks give 160-240, or 32-48 apiece.
  command(`@item ${potionId(2, 3)} 6`);
  await player.click(tab(0), 'btn_fortifiers');
  for (let drunk = 1; drunk <= 5; drunk++) {
    await player.click(`${ROW} > btn_use`);
    await player.see(`${ROW} > lb_value`, `${drunk}/5`);
    if (drunk === 3) await player.shot('potions');
  }
  await player.see(`${ROW} > list_attr1`, /攻击\s*160-240/);
  await player.click(`${ROW} > btn_use`);
  await player.seeText('已达当前上限');
});

test('runes are set, raised, replaced and resolved; a potion’s prompt leads to its tab', async () => {
  // A tower record of 5 leaves the third slot closed, since that one asks for 10.
  const { player, inRealm, command } = await playAs(realm, { lv: 80, fuwentaMaxIndex: 5 });
  const CHOICE = 'RuneItemListMediator';
  const RESOLVE = 'RuneResolveMediator';
  const give = (id: string, count = 1) => command(`@item ${id} ${count}`);
  await openMenu(player, 'btn16110');
  await player.click('Rune > btn_resolve');
  await player.seeText('请先镶嵌一枚符文');
  await player.click('box_icon3');
  await player.seeText('通关符文塔第10层后开启');
  await player.shot('rune-none');

  give(runeId(1, 1));
  give(runeId(7, 3));
  give(RUNE_ESSENCE, 6);
  await player.click('box_icon1 > mcAdd');
  await player.see(`${CHOICE} > list_icon[0]`, /玄品·天罚符.*0\.22%/s);
  await player.shot('rune-choice');
  await player.click(`${CHOICE} > list_icon["破军"] > btn_change`, 'Rune > btn_upgrade');
  await player.see('Rune > lb_now', '凡品·破军符 2级');
  await player.shot('rune-raised');
  await player.click('btn_exchange', `${CHOICE} > list_icon["天罚"] > btn_change`);
  await player.see('Rune > lb_now', '玄品·天罚符 1级');
  // This rune had been raised to level 2 before it was replaced, and it goes into the second slot
  // at level 1 again.
  await player.click('box_icon2 > mcAdd', `${CHOICE} > list_icon["破军"] > btn_change`);
  await player.see('Rune > lb_now', '凡品·破军符 1级');
  await player.click('btn_detailed');
  await player.see('list_attribute', /伤害加深\s*0\.22%.*攻击\s*8-14/s);
  await player.shot('rune-detail');
  await player.click('RuneDetailMediator > btn_close');

  give(runeId(2, 1), 3);
  give(runeId(7, 2), 2);
  give(runeId(1, 4));
  await player.click('Rune > btn_resolve');
  await player.see('lb_add', '+15');
  // The box adds the two runes of runeId(7, 2). The click on 地品·破军符 brings up the question; the
  // same click after declining takes it out again. What remains is 15 + 24 = 39.
  await player.click('list_check[1]', 'list_item["地品·破军符"]', `${RESOLVE} > btn_resolve`);
  await player.seeText('你还用得上的');
  await player.click('Start_alert > btn_n', 'list_item["地品·破军符"]');
  await player.see('lb_add', '+39');
  await player.shot('rune-resolve');

  await player.reload();
  await openMenu(player, 'btn16110');
  await player.see('Rune > lb_now');
  await player.click('Rune > btn_resolve');
  await player.see('lb_add', '+39');
  await player.click(`${RESOLVE} > btn_resolve`);
  await player.seeText('你还用得上的');
  await player.click('Start_alert > btn_y');
  await player.seeGone(RESOLVE);
  // 6 + 39 = 45: the essence spent on raising 破军 was paid back when it was replaced. The 地品 rune
  // was left out of the selection, so it is still there, and the next steps set it.
  expect([RUNE_ESSENCE, runeId(1, 4)].map((id) => inventoryOf(inRealm).count(id))).toEqual([45, 1]);

  // The choice is for the second slot, also on a new line.
  await player.click('box_icon2', 'btn_exchange');
  await player.see(`${CHOICE} > list_icon["地品·破军符"]`);
  // The line breaks while the choice is open, so the slot it was opened for has to survive the new
  // connection.
  await breakLine({ player, inRealm });
  await player.click(`${CHOICE} > list_icon["地品·破军符"] > btn_change`);
  await player.see('Rune > lb_now', '地品·破军符 1级');

  await player.click('Rune > btn_close');
  // The potion arrives after the rune window is closed; its prompt then leads straight to the
  // potions.
  give(potionId(3, 1));
  await player.click('Common_autoUseProp > btn_use');
  await player.see('Fortifiers > list_info[0] > lb_name', '初级金身液');
});
