/*
 * Checks the two guides of the game: the window that lists what a player can do and leads him
 * there, and the panel that gives one piece of advice by his level. Levels are set by command to
 * bring on each case. Where a link is followed, the test goes on to see that he has arrived or has
 * the right target, not merely that a window closed.
 */
import { expect, test } from 'vitest';
import { huntingGround } from '../realm/content/tables/tasks/branch';
import { ID_STRATEGY, STRATEGY } from '../src/modules/strategy/terms';
import { breakLine } from './breakLine';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const BUTTON = `btn${ID_STRATEGY}`;
/**
 * The button of the entry that bears this text, in whichever topic is open.
 */
const go = (entry: string) => `list_entries["${entry}"] > btn_enter`;

test('the strategy window tells how he stands, remembers its topic, and leads where he may go', async () => {
  const { player, command, inRealm } = await playAs(realm, { name: '问路人', lv: 12 });
  await player.click(BUTTON);
  await player.see('StrategyMediator > lb_name', '问路人');
  await player.see('StrategyMediator > lb_power', String(inRealm.state.power));
  // Only those who are strictly stronger count, so equals share a rank: with two ahead of him he
  // is third.
  const ahead = realm.game.characters.filter(({ state }) => state.power > inRealm.state.power).length;
  await player.see('lb_rank', String(ahead + 1));
  // At level 12 he is refused, and the window stays open for the next steps.
  await player.click(go('晶背蛛'));
  await player.seeText('达到20级后可前往');
  await player.shot('strategy');

  await player.click('list_topics["我要变强"]', go('修炼技能'));
  await player.see('RoleSkillUpLevelMediator');
  await player.click('btn_back');
  // The topic isn't picked again: finding this entry after the way back shows that it was
  // remembered.
  await player.see(go('修炼技能'));
  await player.shot('strategy-stronger');

  await player.click('list_topics["我要升级"]', go('灰狼'));
  await player.seeGone('StrategyMediator');
  await expect.poll(() => inRealm.common.mapId).toBe(huntingGround('灰狼').mapId);

  // A boss leaves alone who has not come for it, and so does he.
  const boss = huntingGround('黑风寨主');
  // Raised to the boss's own level, so that the way there isn't barred as it was for the spider.
  command(`@level ${boss.level}`);
  // In a fight the menu is folded.
  await player.show(STRATEGY);
  await player.click('list_topics["我要装备"]', go('黑风寨主'));
  await player.seeGone('StrategyMediator');
  // Undefined until the plan has an aim, which the poll allows for. The aim only says whom he
  // means to hunt; the check after it waits until that very boss is selected.
  const hunted = () => player.ask(({ autoPlay }) => autoPlay.plan.aim?.targetID);
  await expect.poll(hunted).toBe(boss.id);
  await expect
    .poll(() => player.ask(({ selection }) => selection.selectEntity?.dataInfo?.templateId))
    .toBe(boss.id);
});

test('the advice changes as he rises, folds away, and follows its link', async () => {
  const PANEL = 'GameActionGuideMediator';
  const { player, command, inRealm } = await playAs(realm, { lv: 20 });
  await player.see(`${PANEL} > html_lb`, /修炼技能/);
  await player.see(`${PANEL} > img`);
  await player.shot('advice-picture');
  await player.click(`${PANEL} > box_syspush`);
  await player.click('RoleSkill > btn_close');
  // What he has followed steps back, until the realm advises anew.
  await player.seeGone(`${PANEL} > box_syspush`);
  // A new connection makes the realm advise again, which brings back the advice that he has
  // followed.
  await breakLine({ player, inRealm });
  await player.see(`${PANEL} > box_syspush`);

  command('@level 26');
  await player.see(`${PANEL} > img_box > CommonEffect`);
  await player.shot('advice-effect');
  // This button folds the panel, and the same one unfolds it below.
  await player.click(`${PANEL} > btn`);
  await player.seeGone(`${PANEL} > box_syspush`);
  expect(await player.find(`${PANEL} > btn`)).toMatchObject({ selected: false });
  await player.shot('advice-folded');

  command('@level 32');
  // Waits for the new advice to arrive. Without that, the hidden box on the next line wouldn't
  // show that the panel stays folded when the advice changes.
  await expect.poll(() => player.ask((model) => model.gameAction.gameGuideId)).toBe(3);
  expect(await player.find(`${PANEL} > box_syspush`)).toBeUndefined();
  await player.click(`${PANEL} > btn`);
  await player.see(`${PANEL} > figure`);
  // The effect of the earlier advice must not linger beside the figure.
  await player.seeGone(`${PANEL} > img_box > CommonEffect`);
  await player.shot('advice-model');
});

test('a phone shows no advice, also one that asks for the pages of desktops', async () => {
  const { player } = await playAs(realm, { lv: 20, seat: { hasTouch: true, isMobile: true } });
  // The advice does reach the phone's model, so the missing panel is the page's choice and not a
  // lack of advice.
  await expect.poll(() => player.ask((model) => model.gameAction.gameGuideId)).toBe(1);
  // Once the phone's own panel is there, a single look is enough to tell that the other is absent.
  await player.see('MainTaskPhoneMediator');
  expect(await player.find('GameActionGuideMediator')).toBeUndefined();
});
