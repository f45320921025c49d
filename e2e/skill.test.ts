import { expect, test } from 'vitest';
import { SC369_CearCDSchema } from '#proto/skill';
import { branchRow } from '../realm/server/combat/branches';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { takeFreeRevival } from '../realm/server/combat/revival';
import { strike } from '../realm/server/combat/strike';
import { GameEnum } from '../src/core/GameEnum';
import { Branch } from '../src/modules/skill/terms';
import { openFromBar } from './openFromBar';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const [BOOK, OTHER_BOOK, METEOR_BOOK] = ['I0420101', 'I0420103', 'I0410001'];

test('a skill is learned from its book, a branch raised, a book worn and another in its place; all of it is kept', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 10, commands: [`@item ${BOOK} 1`] });
  // Without the book, only the second tab has a dot, and the window opens there.
  await openFromBar(player, 'btn203');
  await player.click('RoleSkill > box_tabs[0]');
  await player.click('list_skills["流火天坠"]', 'RoleSkill > cost > CostCell');
  await player.seeText('需要达到16级');
  await player.click('list_skills["连锁雷霆"] > icon');
  await player.see('SkillDescTipMediator > lb_cd', '8.0秒');
  await player.shot('skill-learn');
  await player.click('RoleSkill > btn_pay');
  await player.seeText('所需道具不足');
  await player.shot('skill-buy');
  await player.click('BuyItemTipMediator > btn_buy');
  await player.see('list_skills["连锁雷霆"] > lb_state', '可激活');
  await player.click('RoleSkill > btn_pay');
  await player.see('RoleSkill_activation > lb_name', '连锁雷霆');
  await player.shot('skill-learned');
  // It closes by itself.
  await player.seeGone('RoleSkill_activation');
  await player.see('lb_done', '已激活');

  // The other page is about the skill that he has picked.
  await player.click('RoleSkill > box_tabs[1]', 'list_branches[2]');
  await player.click('RoleSkill > btn_pay');
  await player.see('list_branches[2] > lb_now', '10%几率威力+50%');
  await player.shot('skill-raised');
  await player.click('RoleSkill > btn_close', 'btn_qiehuan');
  await player.see('box_skill3 > ShortcutarItem');

  await player.click('btn2', BOOK, String(GameEnum.ITEM_TIP_SHIYONG));
  await player.seeGone(BOOK);
  await player.click('Bag > btn_close');
  // What every job can learn is told of on the first page, and not raised on the second.
  command(`@item ${METEOR_BOOK} 1`);
  await player.click('btn2', METEOR_BOOK, String(GameEnum.ITEM_TIP_SHIYONG));
  await player.click('RoleSkill_activation > btn_sure', 'Bag > btn_close');
  await openFromBar(player, 'btn203');
  await player.click('RoleSkill > box_tabs[0]');
  await player.see('list_skills["天火陨星"] > lb_state', '已激活');
  await player.click('RoleSkill > box_tabs[1]');
  await player.see('list_skills["连锁雷霆"]');
  await player.seeGone('list_skills["天火陨星"]');
  await player.click('RoleSkill > btn_close');
  // The page of the books that are worn opens now.
  command('@level 30');
  command(`@item ${OTHER_BOOK} 1`);
  // In place of the other, though a second place is free.
  await openFromBar(player, 'btn203');
  await player.click('RoleSkill > box_tabs[2]', 'list_places[0]', 'list_held[1] > btn_wear');
  await player.see('list_places[0] > lb_name', '中级长生诀');
  await player.shot('skill-books');

  await player.reload();
  const kept = () =>
    player.ask(({ skill }) => {
      const { isActivation, levelArr } = skill.getSkillDataByID('110200');
      return [isActivation, levelArr, skill.secretPosPropIDS, skill.secretItemActivateIDS];
    });
  await expect.poll(kept).toEqual([true, [0, 0, 0, 1], [OTHER_BOOK], [BOOK, OTHER_BOOK]]);

  // A master stroke: its branch's name strikes the screen.
  branchRow('110200', Branch.mastery, 1)!.param = '100,50';
  const hero = fighterOf(inRealm);
  const boar = hero.map.spawn('20001', hero.sprite.tile, 0, { leash: 0 });
  boar.hp = boar.maxHp = 1e6;
  await expect
    .poll(() => player.ask(({ scene }, key) => (scene.setSelObj(0, key), scene.selectId), boar.id))
    .toBe(boar.id);
  /** It is gone in under two seconds, so a slow machine may need another one. */
  const showsBanner = async () => {
    const banner = await player.find('RoleSkillJueXueSceneMediator > img_name');
    if (banner) return banner;
    hero.cooldowns.clear();
    inRealm.send(SC369_CearCDSchema, { skillId: '110200' });
    await player.click('box_skill3');
    return undefined;
  };
  await expect.poll(showsBanner).toMatchObject({ skin: expect.stringContaining('chainThunder_3') });
  await player.shot('skill-banner');
});

test('the dead learn who killed them, and revive on the spot or at the revive point', async () => {
  const { player, inRealm } = await playAs(realm, { gold: 15 });
  const hero = fighterOf(inRealm);
  const boar = hero.map.spawn('20001', hero.sprite.tile, 0, { leash: 0 });
  const die = () => strike(boar, [hero], { skillId: '200000', amount: hero.hp });
  const stands = () => player.ask(({ entityMgr }) => !entityMgr.getMainChar()!.dataInfo!.death);
  const stayAndStand = async (...answer: string[]) => {
    await player.click('Relive_normal > btn_2', ...answer);
    await player.seeGone('Relive_normal');
    await expect.poll(stands).toBe(true);
  };

  // A slow machine must not lose the race with the countdown.
  await player.ask(
    ({ user }) => void Object.assign(user.getGameSetVo('autoFreeRebirthTime'), { value: '99' }),
  );

  die();
  await player.see('lb_killerName', '你被 野猪 击败了');
  await player.see('html_leftFree', '今日免费 3 次');
  await player.shot('relive-free');
  await stayAndStand();

  while (takeFreeRevival(inRealm));
  die();
  await player.see('Relive_normal > box_consume');
  await player.shot('relive-gold');
  await stayAndStand('Start_alert > btn_y');
  expect(inRealm.state.gold).toBe(5);

  die();
  // Too little is left. The top-up lies over his choice, which waits for him below it.
  await player.click('Relive_normal > btn_2', 'Start_alert > btn_y');
  await player.see('topUpBtn');
  await player.shot('relive-topUp');
  await player.click('btn_close', 'Relive_normal > btn_1');
  await expect.poll(stands).toBe(true);
  expect([hero.hp, inRealm.state.gold]).toEqual([hero.maxHp, 5]);
});
