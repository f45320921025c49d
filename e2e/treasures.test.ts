/*
 * Drives the sword, gold body, artefact and relic windows of a client against a realm opened once
 * for the file. `player` presses and reads what the client shows, while `inRealm` is the same
 * character on the realm's side, where goods are granted and counts checked. The steps of a test
 * build on each other: stones, points and levels left by one step are what the next expects, so a
 * step moved or removed changes the numbers further down.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { ALL_OPEN } from '../realm/content/tables/laterLevels';
import { equipId } from '../realm/content/tables/rows/equipment';
import { setProperties } from '../realm/server/amounts';
import { relics } from '../realm/server/game/shengwu';
import { souls } from '../realm/server/game/sword';
import { inventoryOf } from '../realm/server/items/Inventory';
import { countOf } from '../realm/server/rules/conditions';
import { did } from '../realm/server/rules/deeds';
import { items, trade } from '../realm/server/rules/trade';
import { rowsOf } from '../realm/server/tables';
import { vipTables } from '../src/modules/vip/tables';
import { breakLine } from './breakLine';
import { hold } from './hold';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const [SOUL_STONE, BODY_STONE] = ['I35060006', 'I2412001'];

test('swords and a gold body are worn and raised, and can be looked at by others', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: ALL_OPEN,
    vipLv: 3,
    heavenlyCoin: 500,
    // The second soul starts at level 4, which the window shows as 锋魂LV4; the one raise of this
    // test makes it 5, and the viewed record must say 5 as well.
    prepare: (hero) => souls[1].ladder.moveTo(hero, 4),
  });
  // An opening gold body has the bag offer all that he could wear: it holds only pieces of another job.
  const job = (inRealm.data.vocation % 3) + 1;
  // The remainder plus one always names another job out of 1 to 3: 1 gives 2, 2 gives 3 and 3
  // gives 1. So the last two pieces are ones that he can't wear himself.
  const pieces = ['E14010003', 'E14020001', equipId(job, 1, 2), equipId(job, 3, 3)].map((id) => items(id));
  const held = inventoryOf(inRealm).all([ItemContainerTypeEnum.BACKPACK]);
  // Ids that begin with E are taken out with their full counts, so that the bag offers none of the
  // equipment he started with.
  const emptied = held.filter(({ id }) => id.startsWith('E')).map(({ id, count }) => items(id, count));
  // Taking and giving are one trade. Its result is checked here, because a refused trade would
  // otherwise show only much later, as a missing sword or stone.
  expect(trade(inRealm, emptied, [...pieces, items(SOUL_STONE, 12), items(BODY_STONE, 2)])).toBe(true);

  await openMenu(player, 'btn24110');
  await player.seeText('尚未佩戴神剑');
  await player.shot('treasures-no-sword');
  await player.click('swords[0]');
  await player.see('box_souls[1] > lb_num', '锋魂LV4');
  await player.click('box_souls[3]');
  await player.seeText('佩戴紫电品质的神剑后开启');
  await player.click('box_souls[1]');
  // The chance goes from 60% to 100% with the addition, so the raise below can't fail by luck. The
  // 50% after it belongs to the next level, without an addition.
  await player.see('lb_rate', '60%');
  await player.shot('treasures-sword');
  await player.click('img_add', 'SwordRateUpTipMediator > btn_up');
  await player.see('lb_rate', '100%');
  await player.click('SwordItemMediator > btn_up');
  await player.seeText('剑魂升级成功');
  await player.see('lb_rate', '50%');
  await player.shot('treasures-sword-raised');
  await player.click('swords[2]');
  await player.see('Tipscommon_sword > lb_name', '凡铁·太阿');
  await player.click('Tipscommon_sword > btn_close', 'Sword_item > btn_close');

  await openMenu(player, 'btn24111');
  await player.see('list_2[0]');
  await player.shot('treasures-resolve');
  // He could wear it: it is chosen by his hand alone.
  await player.click('list_2["凡铁·渊虹"]', 'btn_resolve', 'Start_alert > btn_y');
  // The 12 stones of the start have to come to exactly 4 after the raise and the resolving, so
  // this one number checks both. It is polled, since the click returns before the realm need have
  // answered.
  await expect.poll(() => countOf(inRealm, SOUL_STONE)).toBe(4);
  await player.click('Sword_resolve > btn_close');

  command('@vip 4');
  // What opens by itself waits its turn.
  await player.seeLater('lb_text01', '龙威金身可额外穿戴1至9阶的装备');
  await player.shot('treasures-gold-popup');
  await player.click('GoldEquipmentActivationMediator > btn_go', 'btnGold1');
  await player.seeText('侠名6级开启');
  await player.see('BagMediator');
  // A plus sign on a piece means that it can still be put on. The third piece has none until the
  // body is raised by `btn_level`; then it appears, and it goes again once the piece is worn.
  await player.seeGone('list_item[2] > imgAdd');
  await player.click('list_item[0] > imgAdd', 'GoldEquipmentMediator > btn_level', 'list_item[2] > imgAdd');
  await player.seeGone('list_item[2] > imgAdd');
  await player.see('htm_text1', '龙威金身：可穿4阶装备');
  await player.shot('treasures-gold');
  await player.click('GoldEquipment > btn_close');

  // Who looks at his own record gets what others get.
  await player.ask((model, id) => model.viewPlayerProxy.viewPlayerInfo(id), inRealm.id);
  // The window is shown only after the record has arrived, as it would otherwise open on no data
  // or on somebody else's.
  await expect.poll(() => player.ask((model) => model.viewPlayer.sourceData?.id)).toBe(inRealm.id);
  await player.show('ViewPlayerInfo');
  await player.see('OtherEquipMediator > btn_swords');
  await player.shot('treasures-ways');
  await player.click('OtherEquipMediator > btn_swords');
  await player.see('OtherSwordItemMediator > box_souls[1] > lb_num', '锋魂LV5');
  // The same sword window serves for looking, but the button that raises must not be there.
  await player.seeGone('btn_up');
  await player.shot('treasures-sword-viewed');
  // Behind his swords he is still there.
  await player.click('Sword_item > btn_close', 'OtherEquipMediator > btn_goldBody');
  await player.see('OtherGoldEquipmentMediator > htm_text1', '龙威金身：可穿4阶装备');
  // The second body was never opened, so a press on it is answered with a message and the first
  // one stays in view.
  await player.click('btnGold1');
  await player.seeText('该金身还未开启');
  await player.shot('treasures-gold-viewed');
});

test('an artefact is activated and pays for being online; a relic rises across a stage', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: ALL_OPEN,
    vipLv: 3,
    gold: 100,
    // The relic is put just below a change of stage, with 200 points to spend. These are the 200
    // of 200/68 that its window shows first.
    prepare(hero) {
      relics[0].moveTo(hero, 49);
      trade(hero, [], [{ kind: 'e_AddShengWu1', parts: ['200'] }]);
    },
  });

  await openMenu(player, 'btn23150');
  await player.click('btn_geticon');
  await player.see('list_icon[0] > img_has_active');
  await player.seeGone('list_icon[1] > img_has_active');
  // The pictures are numbered from one: index 1 gives treasures-artefact2, and index 4 gives
  // treasures-artefact5. The first artefact gets its picture below, when its reward is ready.
  for (const index of [1, 2, 3, 4]) {
    await player.click(`list_icon[${index}]`);
    await player.shot(`treasures-artefact${index + 1}`);
  }
  await player.click('btn_geticon');
  await player.click('VipLiLian > btn_close');

  // Until the reward is due the notice counts down in minutes and seconds; the command below ends
  // the wait, and the same notice then says that it can be claimed.
  await player.see('notice10', /\d\d:\d\d/);
  await player.shot('treasures-notice');
  command('@shenqi');
  await player.see('notice10', '可领取');
  await player.click('notice10');
  await player.see('box_getmoney > lb_num', '剩余次数：3');
  await player.shot('treasures-artefact1');
  await player.click('btn_getmoney');
  await player.seeGone('btn_getmoney');
  // One of three claims is used and a new wait begins. The pattern leaves the seconds open, but it
  // has to be read within the first minute, while the clock still says 09.
  await player.see('box_getmoney > lb_num', /^09:\d\d后可领取，剩余次数：2$/);
  expect(countOf(inRealm, 'I2316005')).toBe(1);
  await player.click('Shenqi > btn_close');

  await openMenu(player, 'btn23160');
  await player.see('box_bar > lb_num', '圣鼎灵力：200/68');
  // The last press uses the pouch.
  await hold(player, 'btn_level', () => player.see('box_bar > lb_num', '圣鼎灵力：10/64'));
  await player.see('fc_jie', '6');
  // With 10 points against a price of 64 the press can't raise the relic, and offers points for
  // sale instead. The 60 bought make 70, which is enough again.
  await player.click('btn_level');
  await player.see('BuyItemTipMediator > lb_money', '圣鼎灵力：+60');
  await player.shot('treasures-relic-buy');
  await player.click('BuyItemTipMediator > btn_buy');
  await player.see('box_bar > lb_num', '圣鼎灵力：70/64');
  await player.shot('treasures-relic1');
  command('@item I2316001 5');
  await player.see('lb_use', '使用圣鼎碎片×5');
  await player.click('lb_use');
  // Five pieces turn 70 into 120, so each is worth 10 points, and one click uses them all.
  await player.see('box_bar > lb_num', '圣鼎灵力：120/64');
  await player.click('list_skill[0]');
  await player.see('SkilltipsMediator > lb_name', '百草');
  await player.click('SkilltipsMediator > btn_close');
  for (const tab of [1, 2, 3]) {
    await player.click(`Shengwu > box_tabs[${tab}]`);
    await player.shot(`treasures-relic${tab + 1}`);
  }
  // The link on the last tab leads out of the relics and back to the artefacts.
  await player.click('list_item[0] > lb_go');
  await player.see('ShenqiMediator');
});

test('a new VIP level offers the artefact that it opens', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 80, vipLv: 2 });
  await player.see('MainVipTargetMediator > lb_title', /侠名3级/);
  // The box shows before the realm has told of the trials, and only a level after that is news.
  await expect.poll(() => player.ask(({ lilian }) => lilian.states.size)).toBeGreaterThan(0);
  // The points that the third VIP level needs are set first and the deed is told after them,
  // within one turn, so the deed finds the points already there.
  inRealm.game.turn.run(() => {
    setProperties(inRealm, { [PropertyType.lilian]: rowsOf(vipTables.VIPMainVo)[3].needExp });
    did(inRealm, { kind: 'recycle', count: 1 });
  });
  await player.click('VipLiLian_tip > btn_sure');
  await player.seeLater('"有新的神器可以激活"');
  await player.click('btn_y', 'btn_geticon');
  await player.see('list_icon[1] > img_has_active');
  // The fourth artefact names the VIP level it still lacks; that label goes as soon as level 7 is
  // reached.
  await player.see('list_icon[3] > lb_viplevels');
  command('@vip 7');
  await player.seeGone('list_icon[3] > lb_viplevels');

  // The link has named one; from then on the choice is his.
  const shown = () => player.find('ShenqiMediator > img_name');
  await player.click('list_icon[0]');
  await expect.poll(async () => (await shown())?.skin).toMatch(/name1_/);
  const chosen = (await shown())!.skin;
  // Asking for the artefacts anew and then breaking the line both disturb the open page. The
  // picture must be the same after them, or the page has jumped away from the artefact that he
  // chose.
  await player.ask(({ shenqiProxy }) => shenqiProxy.getArtifactInfo());
  await breakLine({ player, inRealm });
  expect((await shown())?.skin).toBe(chosen);
});
