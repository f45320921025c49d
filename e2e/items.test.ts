/*
 * Plays the bag from both ends: commands put items into it, clicks in the page use them, and the
 * outcome is read from the page as well as from the realm's own inventory and state. Both tests
 * share one realm, but each enters it with a player of its own. Within a test the steps build on
 * each other, as counts and power are compared with what earlier steps left.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import { BEST_FACE } from '../src/modules/dice/terms';
import { ShowNewEquipedItem } from '../src/modules/quickUse/terms';
import type { WornSlot } from '../src/modules/quickUse/WornSlot';
import type * as manager from '../src/ui/UIManager';
import { openRealm, playAs } from './playAs';

const { HeroEquip1 } = ItemContainerTypeEnum;
const USE = String(GameEnum.ITEM_TIP_SHIYONG);
const PROMPT = 'AutoUsePropModule';
const HELMET = 'E0020001';
const HELMET_SLOT = 2;

const realm = await openRealm();

test('what comes into the bag is offered: a better piece, a box, a level pill', async () => {
  // The pill lies in the bag from the start, at level 19, so that reaching 20 further down is what
  // brings up its offer.
  const { player, inRealm, command } = await playAs(realm, { lv: 19, commands: ['@item I0500011 1'] });
  const inventory = inventoryOf(inRealm);
  const { power } = inRealm.state;

  // The piece puts itself on.
  command(`@item ${HELMET} 1`);
  await player.see(`${PROMPT} > lb_baoxiang`, '青锋头盔');
  await player.shot('items-better');
  await expect.poll(() => inventory.at(HeroEquip1, HELMET_SLOT)?.id).toBe(HELMET);
  expect(inRealm.state.power).toBeGreaterThan(power);
  expect(await player.find('ShowNewEquipedItemModule')).toBeUndefined();

  // What he chooses himself is shown off.
  const OTHER = 'E0020000';
  command(`@item ${OTHER} 1`);
  // The polled function looks and acts in one: it gives false until the page has the piece, then
  // sends the request and gives true, which ends the poll. So the request goes out once.
  await expect
    .poll(() =>
      player.ask(({ props }, id) => {
        const piece = props.bagEquipDic.values.find((one) => one.id === id);
        if (piece) props.sendUpDateEquip(piece);
        return !!piece;
      }, OTHER),
    )
    .toBe(true);
  // The grid shows for two seconds only: a busy machine may not look in time, so ask what it has shown.
  const shownHelmet = ({ UIManager }: typeof manager, name: string) => {
    // Until the window exists and its cell is filled, the chain ends in undefined and the poll
    // goes on.
    const slot = UIManager.allModuleInstance[name]
      ?.getView()
      ?.getChildByName('box_lattice')
      ?.getChildByName('box_lattice6');
    return (slot as WornSlot | undefined)?.cell.template?.id;
  };
  await expect.poll(() => player.use('/src/ui/UIManager.ts', shownHelmet, ShowNewEquipedItem)).toBe(OTHER);
  await player.shot('items-worn');
  await player.seeGone('ShowNewEquipedItemModule');

  // A box waits for his hand, and a window shows what was in it.
  command('@item I0300002 2');
  await player.see(`${PROMPT} > lb_baoxiang`, '青铜宝箱');
  await player.seeGone(`${PROMPT} > lb_times`);
  await player.click(`${PROMPT} > btn_use`);
  await player.see('AwardBaseMediator > htm_award', /青铜宝箱/);
  await player.shot('items-box');
  // Two boxes were given and the button was pressed once: one press uses the whole stack.
  expect(inventory.count('I0300002')).toBe(0);
  await player.click('AwardBaseMediator > btn_close');

  command('@level 20');
  await player.seeLater(`${PROMPT} > lb_baoxiang`, '筑基丹');
  await player.click(`${PROMPT} > btn_use`);
  await expect.poll(() => inventory.count('I0500011')).toBe(0);
  await player.seeGone(PROMPT);
});

test('a choose-one box gives what is picked, and a die rolls a bonus, until it lies on its best face', async () => {
  const [box, die, stone] = ['I0500031', 'I0500021', 'I0200003'];
  const { player, inRealm, command } = await playAs(realm, {
    commands: [`@item ${box} 2`, `@item ${die} 3`],
  });
  const inventory = inventoryOf(inRealm);
  await player.click('btn2');

  // Pressed before anything is picked, the button brings only a tip.
  await player.click(box, USE, 'btn_receive');
  await player.seeText('请先选择一份奖励');
  await player.click('list_award[2]');
  await player.see('box_dec > lb_name', '幸运石');
  await player.shot('items-choose');
  await player.click('btn_receive');
  // One box of two is spent, for two stones. Had the press without a choice cost a box as well,
  // none would be left.
  await expect.poll(() => [inventory.count(box), inventory.count(stone)]).toEqual([1, 2]);

  const { power } = inRealm.state;
  await player.click(die, USE);
  await player.see('lb_property', /0-0/);
  await player.click('box_roll');
  await player.shot('items-rolling');
  // Luck may bring the best face at once: then the others are coins already.
  await player.see('lb_consume', /^[02]\/1/);
  await player.see('lb_property', / [1-9]\d*-\d+/);
  await player.see('img_dice');
  // No poll here: the page has already shown the result.
  expect(inRealm.state.power).toBeGreaterThan(power);

  const lie = (face: number) => (inRealm.keep<Record<string, number>>('dice', () => ({}))[die] = face);
  // On its best face a die turns the others into coins. So the face is low while two more dice are
  // handed out, and becomes the best only afterwards: the window then opens with dice still to be
  // paid for.
  lie(1);
  command(`@item ${die} 2`);
  lie(BEST_FACE);
  await player.click('UseDiceModule > btn_close');
  await player.click(die, USE);
  await player.see('lb_property', /24-36/);
  // Nothing is rolled away: what he has left is paid for.
  await player.click('box_roll');
  await player.see('lb_consume', '0/1');
  await player.see('img_dice');
  await player.see('lb_property', /24-36/);
});
