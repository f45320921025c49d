/*
 * Follows a character's worn equipment from the server's containers to the panel, and on to the
 * eyes of another player. The first test dresses him before he enters, then adds pieces by command
 * and puts them on through the panel, a prompt or the zodiac page. What he has gathered by the
 * end, titles and signs included, is what the onlooker must find, so its later figures rest on the
 * earlier steps. The second test fills a collection and claims its stages.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { equipId } from '../realm/content/tables/rows/equipment';
import { propertyOf } from '../realm/server/amounts';
import { raise } from '../realm/server/game/forging/slots';
import { showRider, stableOf } from '../realm/server/game/horse/stable';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openRealm, playAs } from './playAs';

const { HeroEquip1, Zhuansheng1 } = ItemContainerTypeEnum;
const PANEL = 'EquipmentMediator';
/**
 * Consecutive slot numbers: slots(150, 4) gives 150, 151, 152 and 153.
 */
const slots = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i);

/**
 * Slots 1 and 3 have pieces of their own for each job; in the other slots the piece is the same
 * for all, under job 0.
 */
const gear = (job: number, slot: number, tier: number) =>
  equipId(slot === 1 || slot === 3 ? job : 0, slot, tier);

const realm = await openRealm();

test('the head leads to the worn pieces, the title and the zodiac; another player sees them all', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 120,
    zhuanshengLv: 1,
    prepare(hero) {
      const inventory = inventoryOf(hero);
      const job = hero.data.vocation;
      // Five raises give position 10 its five stars before a reborn piece lies there. They are
      // kept for the position, so the piece put on later shows them.
      for (let star = 0; star < 5; star++) raise(hero, 'star', { zhuanshengLv: 1, pos: 10 });
      for (const slot of slots(1, 10)) {
        // The first set is filled whole with tier 6. The second gets tier 7 in slots 1 to 8, which
        // leaves 9 and 10 free for the pieces that come during the test.
        inventory.wear(HeroEquip1, slot, gear(job, slot, 6));
        if (slot < 9) inventory.wear(Zhuansheng1, slot, gear(job, slot, 7));
      }
      for (const slot of slots(150, 4)) inventory.wear(HeroEquip1, slot, `E9${slot}04`);
      // Among these are 101 to 110, the first ten signs of the zodiac; 111 and 112 are added on
      // its page.
      for (const slot of [21, 22, 11, ...slots(101, 10)]) inventory.wear(HeroEquip1, slot, `E9${slot}`);
    },
  });
  const worn = (slot: number) => inventoryOf(inRealm).at(HeroEquip1, slot)?.id;

  await player.click('img_role');
  // The panel counts tiers from one: tier 7 reads 8阶 and tier 6 reads 7阶. That tells which of the
  // two sets is on view.
  await player.see(`${PANEL} > box_lattice1 > txt_phase`, '8阶');
  await player.shot('equipment-reborn');
  command(`@item ${gear(0, 10, 7)} 1`);
  // The client must have the new piece before the empty place is clicked, or there would be
  // nothing to put on.
  await expect.poll(() => player.ask(({ props }) => !!props.getEquipByPos(10, '0', 3, 1))).toBe(true);
  await player.click('box_lattice10');
  await player.see(`${PANEL} > box_lattice10 > txt_phase`, '8阶');
  await player.see(`${PANEL} > box_lattice10 > box_star`, '5');
  await player.shot('equipment-stars');
  await player.click(`${PANEL} > box_zsbtns[0]`);
  await player.see(`${PANEL} > box_lattice1 > txt_phase`, '7阶');
  await player.shot('equipment-panel');
  // A prompt puts a piece on for the other level, and he still looks at this one.
  command(`@item ${gear(0, 9, 7)} 1`);
  await expect
    .poll(() =>
      player.ask(({ props }) => {
        const piece = props.getEquipByPos(9, '0', 3, 1);
        return !!piece && props.isBetter(piece, 2);
      }),
    )
    .toBe(true);
  await expect.poll(() => inventoryOf(inRealm).at(Zhuansheng1, 9)).toBeTruthy();
  await expect.poll(() => player.ask(({ autoUse }) => autoUse.curEquipID)).toBe('');
  // The piece just put on would read 8阶; 7阶 shows that the panel has stayed with the other set.
  await player.see(`${PANEL} > box_lattice9 > txt_phase`, '7阶');
  await player.click('btn_changEquip');
  await player.shot('equipment-other-slots');

  for (const id of ['E9221', 'E9208']) command(`@item ${id} 1`);
  await player.click('btn_special', 'box_protect');
  await expect.poll(() => worn(208)).toBe('E9208');
  await player.shot('equipment-dragon');
  await player.click('btn_suit');
  await player.see('NorSuitTipsMediator > "真·潜龙在渊"');
  await player.shot('equipment-suits');
  await player.page.mouse.click(1270, 700);
  await player.click('box_suit2');
  await player.shot('equipment-tiger');
  await player.click('box_baihu1');
  await expect.poll(() => worn(221)).toBe('E9221');

  command('@money heavenlyCoin 1400');
  command('@item I1510001 30');
  await player.click('box_tabs[4]');
  await player.see('lb_lv', '当前：0阶');
  await player.click('btn_act');
  await player.see('lb_lv', '当前：一阶');
  await player.shot('equipment-titles');
  command('@title 8');
  command('@level 280');
  command('@money heavenlyCoin 99999');
  command('@item I1510001 30');
  await player.see('lb_lv', '当前：八阶');
  await player.page.mouse.down();
  // The button is held down until the last title is reached, which takes him from the eighth to
  // the tenth; the property read below confirms it.
  await player.see('lb_last');
  await player.page.mouse.up();
  expect(propertyOf(inRealm, PropertyType.fengHaoId)).toBe(10);

  // Two of these fit slot 112, and the click must choose the higher, E911202.
  for (const id of ['E9111', 'E9112', 'E911202']) command(`@item ${id} 1`);
  await player.click('box_tabs[5]');
  await player.see('list[11] > mcAdd');
  await player.shot('equipment-zodiac');
  await player.click('list[10] > mcAdd', 'list[11] > mcAdd');
  await player.see('btn_go');
  expect(worn(112)).toBe('E911202');
  // Eleven signs, a higher one, and the suit of twelve in place of that of six.
  await player.see('lb_hp', String(11 * 240 + 324 + 1440));

  // The text about making signs leads to their recipes.
  await player.click('lb_link1');
  await player.see('Forging > nameTxt', /鼠/);
  await player.click('Forging > btn_close');
  await player.shot('title-over-head');

  // Puts him on a mount and makes it known before the onlooker arrives, who is to find it in his
  // view.
  realm.game.turn.run(() => {
    Object.assign(stableOf(inRealm), { worn: { type: 1, skin: 0 }, isRiding: true });
    showRider(inRealm);
  });
  const { player: onlooker } = await playAs(realm, { lv: 30 });
  await player.click('ChatBriefMediator', 'Chat > list_type["世界"]');
  await player.type('input_text', '看看我的装备');
  await player.click('btn_send');
  await onlooker.see('ChatBriefMediator > "看看我的装备"');
  // The way to another player's equipment leads from the chat to the head beside his message, and
  // from there to a menu.
  await onlooker.click('ChatBriefMediator', 'box_cells["看看我的装备"] > box_head', 'list_main["查看信息"]');
  await onlooker.see('OtherEquipMediator > box_lattice1 > txt_phase', '8阶');
  await onlooker.see('AttributePlayerModule > "???"');
  await onlooker.shot('viewed-equipment');
  // The mount that he rides has its place beside the special pieces.
  await onlooker.click('OtherEquipMediator > btn_changEquip');
  await onlooker.see('OtherEquipMediator > prop_horse');
  await onlooker.shot('viewed-mount');
  await onlooker.click('box_tabs[1]');
  // The same sum that the owner saw: 2640 for eleven signs, 324 and 1440 more, 4404 in all.
  await onlooker.see('lb_hp', String(11 * 240 + 324 + 1440));
  await onlooker.shot('viewed-zodiac');
  await onlooker.click('box_tabs[2]');
  await onlooker.see('lb_lastlv', '十阶爵位');
  await onlooker.shot('viewed-title');
  // Looking at somebody of the tenth title must not write that title into the onlooker's own data.
  expect(await onlooker.ask(({ equipment }) => equipment.fenghaoLv)).toBe(-1);
});

test('a stage of the collection is activated at four, eight and ten pieces', async () => {
  const { player, command } = await playAs(realm, {
    lv: 23,
    prepare(hero) {
      // Nine pieces of the set, so that the stages at four and eight are due and the one at ten is
      // not.
      for (const slot of slots(1, 9)) inventoryOf(hero).wear(HeroEquip1, slot, gear(1, slot, 0));
      // Better than the last piece, which then raises no prompt.
      inventoryOf(hero).wear(HeroEquip1, 10, gear(1, 10, 1));
    },
  });
  await player.click('btn15110');
  await player.see('lbl_collectionjindu', '9/10');
  await player.shot('collection-due');
  // One press takes one stage, so the progress must reach 4 before the next press can bring it to
  // 8.
  for (const progress of [4, 8]) {
    await player.click('btn_active');
    await expect
      .poll(() => player.ask(({ equipment }) => equipment.getEquipmentCollectDataById(1)?.progress))
      .toBe(progress);
  }
  command(`@item ${gear(1, 10, 0)} 1`);
  await player.see('lbl_collectionjindu', '10/10');
  await player.click('btn_active');
  await player.see('EquipmentCollection_result > "强化石"');
  await player.shot('collection-result');
  await player.seeGone('EquipmentCollection_result');
  await player.see('sp_gotall');
  await player.shot('collection-complete');
  await player.click('panle_list > "青锋套装"');
  // A single digit before the stroke: the next set is begun at most, as 10/10 would not match.
  await player.see('lbl_collectionjindu', /^\d\/10/);
  await player.shot('collection-model');
  // He is seen walking to whoever leaves the piece.
  await player.click('list_items[0] > lb_link');
  await player.seeGone('EquipmentCollection');
});
