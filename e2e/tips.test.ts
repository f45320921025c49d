/*
 * Checks what the page tells a hero unasked and what it tells him on demand: announcements,
 * notices, prompts and tooltips. Commands to the realm bring about the occasion, and the page is
 * then watched for the answer. In the first test the order counts, as a suit is announced when its
 * last piece goes on.
 */
import { expect, test } from 'vitest';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';

const SUIT = ['E921', 'E922', 'E923', 'E924'];

const realm = await openRealm();

test('the last piece of a suit is announced, and the tooltips count it', async () => {
  const { player, command } = await playAs(realm, { lv: 40 });
  await player.settle();

  // Each puts itself on.
  for (const id of SUIT.slice(0, -1)) command(`@item ${id} 1`);
  // The first three have to be worn before the fourth is given, or another piece might complete
  // the suit. The order of the slots does not matter here, nor do empty ones.
  await expect
    .poll(() => player.ask(({ props }) => Object.values(props.allEquips[3]).map((piece) => piece?.id)))
    .toEqual(expect.arrayContaining(SUIT.slice(0, -1)));
  command(`@item ${SUIT.at(-1)} 1`);
  await player.seeLater('SuitActivateTip_popup > lb_text', '江山社稷已激活');
  await player.seeGone('SuitActivateTip_popup');

  await player.ask(({ tips }) => tips.norTips([201]));
  await player.see('NorSuitTipsMediator > lb_num', '4/4(已激活)');
  await player.shot('tips-suit');
  await player.page.mouse.click(1270, 200);
  await player.ask(
    ({ props, tips }, id) =>
      tips.propsTip(Object.values(props.allEquips[3]).find((piece) => piece?.id === id)!),
    SUIT.at(-1),
  );
  await player.see('EquipTipMediator > "不可回收"');
  await player.shot('tips-piece');
  await player.click(`EquipTipMediator > ${GameEnum.EQUIP_TIP_XIEXIA}`);
  // With one piece taken off, three of four remain, and the suit must no longer count as active.
  await expect.poll(() => player.ask(({ props }) => props.checkSuitActivation(201))).toBe(false);
});

test('a notice scrolls, the prompt leads to a skill, and a map recommends packs first', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 40, bindMoney: 1e6 });
  command('@notice 今晚八点维护');
  await player.see('HudNoticeTip > html_notice', '今晚八点维护');

  await player.click('notice30');
  await player.see('rewardPrompt_popup > "可以升级"');
  await player.shot('tips-prompt');
  await player.click('rewardPrompt_popup > list["可以升级"] > linkBtn');
  await player.click('RoleSkill > btn_close');

  await player.ask(({ scene, task }) => task.moveToNpc(scene.npcVos[6115], 2, true));
  await player.see('MapEnterTipMediator > list_skill["灵宠群攻"]');
  // The window has to come before the journey: until he confirms, the realm still has him on the
  // old map.
  expect(inRealm.common.mapId).toBe('1001');
  await player.click('lb_go');
  await expect.poll(() => inRealm.common.mapId).toBe('6115');
});
