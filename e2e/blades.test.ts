/*
 * Raises a character's weapon, bone, blades and souls through their windows, then looks at the
 * same windows for another player. The server first gives him materials and starting levels,
 * chosen so that a few raises reach the interesting points: a new stage, the top, an empty store
 * and a complete suit. What is spent or shown then follows from these numbers. Before the second
 * half the client is reloaded, and at the end his own blades are opened again to show that viewing
 * has not replaced them.
 */
import { expect, test } from 'vitest';
import { ALL_OPEN } from '../realm/content/tables/laterLevels';
import { blades } from '../realm/server/game/dualBlades';
import { souls } from '../realm/server/game/knifeSoul';
import { bone, cutting } from '../realm/server/game/weaponCut';
import { countOf } from '../realm/server/rules/conditions';
import { isOpen } from '../realm/server/rules/systems';
import { items, trade } from '../realm/server/rules/trade';
import { ID_DUAL_BLADES } from '../src/modules/dualBlades/terms';
import { UIEnum } from '../src/ui/UIEnum';
import { hold } from './hold';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();

const [WHETSTONE, MARROW, STEEL, ESSENCE] = ['I1515001', 'I1515002', 'I1515003', 'I1515004'];
const LINKS = { blades: 15_171, viewedBlades: 15_172 };

/**
 * The id is handed over as an argument, since the callback runs in the client.
 */
const follow = (player: Player, link: number) => player.ask((model, id) => model.assist.toLink(id), link);

test('weapon, bone, blades and souls are raised, and another player’s blades are only looked at', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: ALL_OPEN,
    prepare(hero) {
      // The empty list is what he pays, so he gets the materials for nothing.
      trade(hero, [], [items(WHETSTONE, 9), items(MARROW, 40), items(STEEL, 8), items(ESSENCE, 9)]);
      cutting.moveTo(hero, 9);
      // Two places before the last step, so that a single hold can reach the top.
      bone.moveTo(hero, bone.steps.length - 3);
      blades.moveTo(hero, 9);
      // The first soul starts at 4 and the rest at 6. The suit thus counts 2 of 3 until the first
      // one is raised.
      souls.forEach((soul, i) => soul.moveTo(hero, i ? 6 : 4));
    },
  });

  await openMenu(player, 'btn15150');
  await player.see('WeaponCutMediator > fc_jie', '1');
  await player.click('WeaponCutMediator > btn_level');
  // The first raise took 2 of the 9 whetstones; 7 are left, and the next costs 3.
  await player.see('WeaponCutMediator > cost', /7\/3/);
  await player.click('WeaponCutMediator > btn_level');
  await player.see('WeaponCutMediator > fc_jie', '2');
  await player.see('WeaponCutMediator > fc_2', '3');
  await player.shot('blades-cutting');
  await player.click('WeaponCutMediator > skills[1]');
  await player.see('lbl_name', '七杀');
  await player.shot('blades-skill');
  await player.click('but_close');

  // The top ends a held raise, though the top row has a cost that he could pay.
  await player.click('WeaponCut > box_tabs[1]');
  await player.see('BoneMediator > fc_jie', '6');
  await player.shot('blades-bone');
  await hold(player, 'BoneMediator > btn_level', () => player.see('BoneMediator > lb_full'));
  // 24 of the 40 marrow went into the way up. Had the hold gone on to pay for the top row, fewer
  // than 16 would be left.
  expect(countOf(inRealm, MARROW)).toBe(16);
  await player.shot('blades-bone-top');

  await player.click('WeaponCut > btn_close');
  await openMenu(player, 'btn15171');
  await player.see('list_blade[1] > lb_text', '需寒铁双匕10重');
  await hold(player, 'DualBladesMediator > btn_level', () =>
    player.see('DualBladesMediator > fc_lvnum', '2'),
  );
  await player.see('DualBladesMediator > fc_lv', '2');
  // A hold ends in silence.
  await player.click('DualBladesMediator > btn_level');
  await player.seeText('寒星铁不足');
  await player.click(`${UIEnum.FAST_BUY} > btn_close`);
  await player.shot('blades-dual');

  await player.click('btn_soul', 'btn_suit');
  await player.see('KnifeSoulSuitMediator > list[0] > lb_num', '2/3 (未激活)');
  await player.click('KnifeSoulSuitMediator > btn_close', 'KnifeSoulMediator > btn_level');
  await player.see('KnifeSoulMediator > fc_lv', '5');
  await player.click('KnifeSoulMediator > btn_level');
  await player.see('KnifeSoulMediator > lb_probability', '90%');
  await player.shot('blades-souls');
  await player.click('btn_suit');
  // The first soul has caught up, so the suit is complete.
  await player.see('KnifeSoulSuitMediator > list[0] > lb_num', '3/3 (已激活)');
  await player.shot('blades-suit');

  // Needs somebody else for whom the blades are already open.
  const other = inRealm.game.characters.find((one) => one !== inRealm && isOpen(one, ID_DUAL_BLADES))!;
  inRealm.game.turn.run(() => blades.moveTo(other, 47));
  await player.reload();
  await player.ask((model, id) => model.viewPlayerProxy.viewPlayerInfo(id), other.id);
  // The data of the other player must have arrived before the link opens a page that shows it.
  await expect.poll(() => player.ask((model) => model.viewPlayer.sourceData?.id)).toBe(other.id);
  await follow(player, LINKS.viewedBlades);
  await player.see('DualBlades > fc_lvnum', '7');
  // Blades of another player can be looked at but not raised, so the button is missing.
  await player.seeGone('btn_level');
  await player.shot('blades-viewed');
  await player.click('btn_soul');
  await player.see('KnifeSoul > fc_lvnum', '1');
  await player.seeGone('btn_level');
  // They stand above the page of that player.
  await player.click('KnifeSoul > btn_close');
  await player.see('DualBlades > fc_lvnum', '7');
  await player.click('DualBlades > btn_close');
  await follow(player, LINKS.blades);
  // His own blades still show 2, not the 7 of the other player.
  await player.see('DualBladesMediator > fc_lvnum', '2');
});
