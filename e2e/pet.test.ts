/*
 * Follows the companions through two stories. The first takes a pet from its egg to the map and
 * lets the trial of the elves run out; the second starts with owned elves and a goddess, raises
 * both and defeats a boss. Buttons are pressed on the page, commands supply items and skip stages,
 * and the results are read from the stage, the client's models and the realm's companions and
 * inventory.
 */
import { expect, test } from 'vitest';
import { goddessPieces } from '../realm/content/tables/goddess';
import { Monster } from '../realm/server/combat/Monster';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { companionsOf } from '../realm/server/companions/Companions';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import { PET, PET_INVALID } from '../src/modules/pet/terms';
import { UIEnum } from '../src/ui/UIEnum';
import { openFromBar } from './openFromBar';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const [FOOD, EGG, SCROLL, MIRROR] = ['I2310001', 'I2310002', 'I2310005', 'I2310011'];
const [CROWN] = goddessPieces(1);

/** Popups stay until the story closes them. */
const letPopupsWait = (player: Player) =>
  player.ask(({ user }) => void Object.assign(user.getGameSetVo('SysOpenDelay'), { value: '600000' }));

test('a pet is activated, shown off, raised and sent out; the elves come on trial', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 34,
    commands: [`@item ${EGG} 1`, `@item ${FOOD} 9`],
  });
  // Has to come before the rise to level 35 below, whose popup is then awaited with seeLater.
  await letPopupsWait(player);
  await openFromBar(player, 'btn230');
  await player.click('petList[2]');
  await player.shot('pet-locked');
  // The egg leads to its pet.
  await player.click('Pet > btn_close', 'btn2', EGG, String(GameEnum.ITEM_TIP_SHIYONG), 'activityBtn');
  await player.see(`${UIEnum.GET_AVATAR} > skillTxt`, /冻住怪物/);
  await player.seeGone('PetMainMediator');
  await player.shot('pet-showcase');
  // A bare click near the left edge, on no named button, takes the showcase away.
  await player.page.mouse.click(20, 360);
  await player.see('lb_bingdongLv', '1015级');

  // The steps of this pet are numbered from 200, so a curId of 206 reads as step 6. The pet must
  // be in the client's list already, or the read throws.
  const step = () => player.ask(({ pet }) => pet.petList.get(2)!.curId - 200);
  await player.click('btn_Rise');
  await expect.poll(step).toBe(2);
  await player.click('btn_OneRise');
  await expect.poll(step).toBe(6);
  await player.see('btn_OneRise', '一键进阶');
  // Of the nine pieces, eight are gone: one by one press and the rest by the automatic rise, which
  // stopped at step 6.
  expect(inventoryOf(inRealm).count(FOOD)).toBe(1);
  // He wanted to use up what he had, and is offered no more.
  expect(await player.find(UIEnum.FAST_BUY)).toBeUndefined();
  await player.shot('pet-raised');
  // With enough, one press fills the stars of this stage: the next has another price.
  command(`@item ${FOOD} 30`);
  await player.click('btn_OneRise');
  await expect.poll(step).toBe(10);
  await player.see('btn_OneRise', '一键进阶');
  // The one left and the 30 new ones make 31; going from step 6 to 10 used 12 of them, 3 a step,
  // and 19 remain although they could pay for more.
  expect(inventoryOf(inRealm).count(FOOD)).toBe(19);
  await player.click('img_bingdong');
  await player.see('lb_mbLv', '1042级');
  await player.shot('pet-freeze');
  await player.click('img_close', 'btn_skill');
  await player.shot('pet-skill');
  await player.click('lb_skillexplain', 'btnFight');
  // The same button sends the pet out and calls it back, and its caption names what the next press
  // does. Waiting for the caption keeps the second press from overtaking the first.
  await player.see('btnFight', '召 回');
  await player.click('btnFight');
  await player.see('btnFight', '出 战');
  expect(companionsOf(inRealm).pet).toBeUndefined();
  await player.click('btnFight', 'Pet > btn_close');
  await player.seeText('霜角麒麟');

  command('@level 35');
  // What opens by itself waits its turn.
  await player.seeLater(`${PET_INVALID} > lb_time`, '00:30:00');
  await player.shot('elves-offer');
  await player.click(`${PET_INVALID} > btn_close`);
  await player.seeText('碧玉龙灵');
  await player.shot('pet-on-map');
  await openFromBar(player, 'btn230');
  await player.click('Pet > box_tabs[1]');
  // The trial began at 30 minutes, and any value from 20:00 to 29:59 passes, so a slow run does no
  // harm.
  await player.see('PetElvesActivationMediator > lb_time', /00:2\d:\d\d/);
  await player.shot('elves-trial');
  command('@elftrial 0.02');
  await player.seeGone('PetElvesActivationMediator > lb_time');
  await player.click('Pet > btn_close');
  await player.seeLater(`${PET_INVALID} > box_expinvalid`);
  // The client has shown the expiry; this confirms that the realm has taken the elf away as well.
  expect(companionsOf(inRealm).elf).toBeUndefined();
  await player.shot('elves-expired');
  await player.click('btn_go');
  await player.see('Shop > list_goods["龙灵契约"]');
});

test('owned elves and the goddess are raised; her boss leaves its spoils', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 90,
    bindMoney: 40_000,
    heavenlyCoin: 110,
    commands: ['@pet', '@elf', '@goddess 10', ...[SCROLL, MIRROR, CROWN].map((id) => `@item ${id} 1`)],
  });
  await player.show(PET);
  await player.click('Pet > box_tabs[1]', 'list_skill["风卷残云"]');
  await player.shot('elves-skill');
  await player.click('jihuoBtn', 'check_withdraw');
  // The tick is first awaited in the client's data, then compared with the realm's own record in
  // the next line.
  await expect.poll(() => player.ask(({ user }) => user.data.pickItem)).toBe(1);
  expect(inRealm.data.elfOneKeyPickItem).toBe(1);
  await player.click('btn_Rise');
  await player.see('box_now');
  // The pointer still rests on btn_Rise from the click before, so pressing without releasing holds
  // that button down until the elves reach ID 6.
  await player.page.mouse.down();
  await expect.poll(() => player.ask(({ pet }) => pet.curElves.ID)).toBe(6);
  await player.page.mouse.up();
  // No offer comes up under the finger that holds the button, but with the next press.
  await player.click('btn_Rise');
  await player.see(UIEnum.FAST_BUY);
  await player.click(`${UIEnum.FAST_BUY} > btn_close`);
  command('@elf 15');
  // The stage is judged by the picture's name, which is polled because the new skin follows the
  // command with a delay.
  await expect.poll(async () => (await player.find('PetElvesMediator > img_name'))?.skin).toMatch(/jinlong/);
  await player.shot('elves-raised');
  command('@elf 31');
  await player.see('lb_last');
  await player.shot('elves-top');

  await player.click('Pet > box_tabs[2]');
  await player.see('lb_callnum', '2');
  await player.click('btn_Rise');
  await player.seeText('神女提升成功');
  command('@goddess 45');
  await player.see('lb_callnum', '6');
  await player.click('list_skill > "照妖镜"');
  await player.shot('goddess-skill');
  await player.click('btn_buy');
  await player.see('lb_num', '+2');
  await player.shot('goddess');
  await player.click('btn_left', 'btn_left');
  await expect.poll(async () => (await player.find('box_beauty'))?.skin).toMatch(/nvshen3/);
  await player.click('btn_cloth', 'list_0[0] > mcAdd');
  // One piece of the set's eight is in place: the crown that the hero was given at the start.
  await player.see('list_item[0] > lb_num', '(1/8)');
  await player.shot('goddess-sets');
  await player.click('Pet > btn_close');

  command('@summon');
  const hero = fighterOf(inRealm);
  // Searches the sprites on the hero's map for the summoned boss. The command must have put it
  // there by now, since without one the read of boss.hp below would throw.
  const boss = [...hero.map.sprites.values()].find((one) => one instanceof Monster && one.isBoss) as Monster;
  // The blow equals all the health that the boss has left, so a single strike ends the fight,
  // whatever the hero's strength.
  inRealm.game.turn.run(() => strike(hero, [boss], { skillId: '', amount: boss.hp }));
  await player.see('lb_kill', '成功击败无相心魔');
  await player.see('btn_sure', /确定\(\d+秒\)/);
  await player.shot('goddess-spoils');
});
