/*
 * Takes a character through the wing and dragon equipment windows, and compares what the client
 * shows with what the realm holds. Goods are granted in exact amounts before each test, and the
 * costs are read from what is left of them. The wing test then looks at another player's wing, and
 * checks that this leaves his own as it was. Order matters throughout, as grades, worn pieces and
 * remaining materials carry over from step to step.
 */
import { expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { propertyOf } from '../realm/server/amounts';
import { wing } from '../realm/server/game/wing';
import { wornAt } from '../realm/server/items/raiseWorn';
import { countOf } from '../realm/server/rules/conditions';
import { isOpen } from '../realm/server/rules/systems';
import { items, trade } from '../realm/server/rules/trade';
import { SetType } from '../src/core/SetType';
import { DRAGON_SOUL } from '../src/modules/dragonEquip/tables';
import { wingSystems } from '../src/modules/wing/tables';
import { hold } from './hold';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const [FEATHER, SILK, PILL] = ['I1518001', 'I1518002', 'I1518012'];
/**
 * Numbers for `assist.toLink`: one opens his own wing, the other the wing of the player whose
 * record was asked for last.
 */
const LINKS = { wing: 15_181, viewedWing: 15_183 };

test('the wing gains a grade, pills and pieces, and another player’s is only looked at', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 80,
    bindMoney: 500_000,
    prepare(hero) {
      // Four pills are one more than may be eaten, so that the fourth press meets the limit and
      // not an empty bag.
      trade(hero, [], [items(FEATHER, 30), items(SILK, 5), items(PILL, 4), items('E918212')]);
      wing.moveTo(hero, 7);
    },
  });
  // Read anew from the realm at each call, so it can be polled while the client's request is still
  // on its way.
  const look = () => propertyOf(inRealm, PropertyType.avatorWingId);

  // A held button pauses at the new grade, whose look is put on.
  await openMenu(player, 'btn15180');
  await hold(player, 'WingMediator > btn_Rise', () => player.see('btn_equip', '卸 下'));
  // The rise took 6 of the 30 feathers. The look ends in 2 like the new grade, and it was put on
  // without a press of the wearing button.
  expect([look(), countOf(inRealm, FEATHER)]).toEqual([600_002, 24]);
  await player.click('WingMediator > btn_Rise');
  // The answer turns the page back to the present grade.
  await expect.poll(() => player.ask(({ wing: { role1Winginfo } }) => role1Winginfo.curstar)).toBe(1);
  // This turns back to grade 1, the lowest, where the button for going further back disappears.
  await player.click('btn_arter');
  await player.see('WingMediator > fc_2', '1');
  await player.seeGone('btn_arter');
  await player.click('btn_equip');
  await player.see('btn_equip', '卸 下');
  expect(look()).toBe(600_001);
  // Worn and taken off by the same button: a second press on the look that he wears sets it to 0.
  await player.click('btn_equip');
  await expect.poll(look).toBe(0);
  // Who puts a look on wants it to be seen.
  await player.ask(({ settings }, key) => settings.setting(key, '0'), SetType.keys.FASHION_WING_VISIBLE);
  // Turning forward shows grade 2 again, and wearing its look is the act that has to undo the
  // setting made just before.
  await player.click('btn_front', 'btn_equip');
  await expect.poll(look).toBe(600_002);
  await player.click('btn_danyao');

  for (const eaten of [1, 2, 3]) {
    await player.click('list_drug[1] > btn_use');
    await player.see('list_drug[1] > lb_use', `已服用：${eaten}/3`);
  }
  await player.shot('wing-pills');
  // One pill is left, but three of three are eaten, so the realm's answer is about the limit.
  await player.click('list_drug[1] > btn_use');
  await player.seeText('上限');
  await player.click('WingDrugsItemMediator > btn_close');
  // The s flag lets the dots run across line breaks, since the two bonuses may stand on different
  // lines of the text.
  await player.see('WingMediator > attributes', /\(\+720\).*\(\+0\.15%\)/s);
  await player.shot('wing');

  // The first press fills the empty slot, after which the button offers a raise; the second press
  // makes that raise, and the piece reaches phase 11.
  await player.click('Wing > box_tabs[1]', 'WingEquipMediator > btn_go');
  await player.see('WingEquipMediator > btn_go', '进 阶');
  await player.shot('wing-equipment');
  await player.click('WingEquipMediator > btn_go');
  await expect.poll(() => wornAt(inRealm, 181)?.phase).toBe(11);
  // The page stays at the slot, though another calls for action.
  await player.see('WingEquipMediator > btn_go', '进 阶');
  await player.click('WingEquipMediator > slots[1]');
  await player.see('WingEquipMediator > btn_go', '穿 戴');
  await player.click('WingEquipMediator > btn_go');
  // The piece granted at the start goes into slot 182 with phase 12, and the raised one must still
  // be in 181.
  await expect.poll(() => [181, 182].map((slot) => wornAt(inRealm, slot)?.phase)).toEqual([11, 12]);
  await player.click('WingEquipMediator > slots[9]');
  await player.see('lb_condition2', '流云圣翎');
  // This slot asks for a higher wing than grade 2, so the press is refused with the reason.
  await player.click('WingEquipMediator > btn_go');
  await player.seeText('羽翼阶数不足');
  await player.click('WingEquipMediator > btn_suit');
  // The two pieces worn above count as 2 of the 5 that the set needs, so it is not active yet.
  await player.see('WingEquioTipMediator > list[0] > lb_num', '2/5(未激活)');
  await player.shot('wing-suits');

  // Somebody else in the realm whose wing is open is needed here; if there is none, the next step
  // fails on undefined.
  const other = inRealm.game.characters.find((one) => one !== inRealm && isOpen(one, wingSystems.wing))!;
  // The other gets the very last step, which shows as grade 8. That is far from his own grade 2,
  // so a mix-up of the two can't pass unseen.
  inRealm.game.turn.run(() => wing.moveTo(other, wing.steps.length - 1));
  await player.reload();
  await player.shot('wing-map');
  await player.ask((model, id) => model.viewPlayerProxy.viewPlayerInfo(id), other.id);
  await expect.poll(() => player.ask((model) => model.viewPlayer.sourceData?.id)).toBe(other.id);
  await player.ask((model, id) => model.assist.toLink(id), LINKS.viewedWing);
  await player.see('OtherWingMediator > fc_2', '8');
  await player.seeGone('btn_equip');
  await player.shot('wing-viewed');
  // The viewed wing had its own page, and the model of his own must not have taken over its grade.
  expect(await player.ask((model) => model.wing.grade)).toBe(2);

  // As a pill does when it is used in the bag.
  await player.ask((model, [id, pill]) => model.assist.toLink(id, true, [pill]), [LINKS.wing, PILL]);
  await player.see('list_drug[1] > lb_use', '已服用：3/3');
  // The way back leads to the wing, and not to the pills again.
  await player.click('WingDrugsItemMediator > btn_close');
  await player.show('Shop');
  await player.click('Shop > btn_back');
  await player.see('WingMediator > fc_2', '2');
  // Looked for only after the wing page is seen, because `find` is asked once here and would prove
  // nothing while the page is still opening.
  expect(await player.find('WingDrugsItemMediator')).toBeUndefined();
});

test('a dragon piece is exchanged, worn and raised, and a spare one resolved', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 80,
    // `void` drops the result of the trade, so that the preparation gives nothing back.
    prepare: (hero) => void trade(hero, [], [items(DRAGON_SOUL, 65), items('E9153'), items('E9159')]),
  });

  await openMenu(player, 'btn15200');
  await player.click('list_1[2] > btn_mix');
  await player.see('list_1[2] > img_has');
  await player.shot('dragon-exchange');

  await player.click('DragonEquip > box_tabs[1]');
  await player.see('DragonEquipMediator > btn_up', '穿 戴');
  await player.click('DragonEquipMediator > btn_up');
  // Of 65 souls the exchange took 60. The 5 left are half the price of a raise, and the command
  // below adds just what is missing.
  await player.see('DragonEquipMediator > cost', /5\/10/);
  await command(`@item ${DRAGON_SOUL} 5`);
  await player.see('DragonEquipMediator > cost', /10\/10/);
  await player.shot('dragon-raise');
  await player.click('DragonEquipMediator > btn_up');
  // The raise used up all 10 and the next one costs 20.
  await player.see('DragonEquipMediator > cost', /0\/20/);
  // A better piece comes before a raise, and shows what it gives.
  await command('@item E915004 1');
  await player.see('DragonEquipMediator > btn_up', '穿 戴');
  await player.shot('dragon-better');
  await player.click('DragonEquipMediator > btn_up');
  // Putting the better piece on changes the phase in slot 150 to 4, and the price of the next
  // raise to 40.
  await expect.poll(() => wornAt(inRealm, 150)?.phase).toBe(4);
  await player.see('DragonEquipMediator > cost', /0\/40/);
  await player.click('DragonEquipMediator > slots[1]');
  await player.see('lb_up', '需要：龙鳞甲×1');
  await player.shot('dragon-empty');
  // With nothing to wear in this slot, the button leads to the exchange instead.
  await player.click('DragonEquipMediator > btn_up');
  await player.see('ExchangDragonEquipMediator');

  await player.click('DragonEquip > box_tabs[2]');
  // What he could wear is not proposed.
  await player.see('box_resolveicon > lb_name', '龙牙刃');
  await player.shot('dragon-resolve');
  await player.click('btn_resolve');
  // No souls were left before, so the 42 are the yield of this one piece.
  await expect.poll(() => countOf(inRealm, DRAGON_SOUL)).toBe(42);
  // A second press was for the same piece, not for the next.
  await player.click('btn_resolve');
  await player.seeText('没有可分解');
  // The boots are not proposed, so they are picked by hand and need a confirmation. They bring 18
  // souls, from 42 to 60.
  await player.click('list_2["龙行靴"]', 'btn_resolve', 'Start_alert > btn_y');
  await expect.poll(() => countOf(inRealm, DRAGON_SOUL)).toBe(60);
});
