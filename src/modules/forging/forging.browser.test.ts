/*
 * Drives the forging window, its pages and dialogs, and the synthesis book, with ClientSocket.send
 * replaced by a spy, so that a test can read what would have been sent. Answers are imitated by
 * writing to a model or calling a receiver of the proxy, and then the event that a page waits for
 * is fired where needed. Models, bag and user are shared through Global.model, and only the send
 * log and the strengthening levels are set anew before each test. Stars, luck, money and player
 * level outlast a test, so one that depends on them should set them itself, and spies on shared
 * models are restored where later tests could be misled.
 */
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EquipPosLevelInfoSchema, SC1245_LuckUpSchema } from '#proto/equippos';
import { ItemContainerTypeEnum } from '#proto/item';
import { SC1252_RisingStarSchema } from '#proto/risingstar';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import type { ShownAttribute } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { AppModule } from '../../ui/AppModule';
import { UIManager } from '../../ui/UIManager';
import { ForgingModule } from './ForgingModule';
import { ForgingTipsModule } from './ForgingTipsModule';
import { ForgingMediator } from './levels/ForgingMediator';
import { levelTabs } from './levels/levelTabs';
import { EquipLuckMediator } from './luck/EquipLuckMediator';
import type { SlotCellData } from './SlotCell';
import type { SlotChooser } from './SlotChooser';
import { StarSlot, starSlots } from './stars/StarSlot';
import type { SuperBaseData } from './stars/SuperBaseLine';
import { UpstarMediator } from './stars/UpstarMediator';
import { UpstarSuperMediator } from './stars/UpstarSuperMediator';
import { SuccessKind } from './Success';
import { SynthesisMediator } from './synthesis/SynthesisMediator';
import { forgedSlots, StarType } from './terms';

// Awaited at module level, so that reading Global.model below and registering the tests wait until
// both are done.
await testStage();
await standWithoutGame();

const { equipStrengThen: forge, equipStrengThenProxy, props, user, synthesis } = Global.model;
/**
 * Swallows each request but logs its arguments; the second one holds the message fields, which the
 * tests pick out as `[, fields]`.
 */
const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const app = AppModule.getInstance();
const { BACKPACK, HeroEquip1, Zhuansheng1 } = ItemContainerTypeEnum;
const [STRENGTH, IRON, STAR, HOLY_STAR, SOUL] = ['I0200001', 'I0200002', 'I0200004', 'I1610002', 'I1610001'];
const LUCK = 'I0200003';
const [SPARE, WEAPON, HELMET] = ['E0020003', 'E1010004', 'E0020004'];

/**
 * The realId is built from container and cell, so identical pieces stay distinguishable and a test
 * can tell which of them was named as material.
 */
const record = (id: string, count: number, itemContainerType: number, position: number) =>
  Object.assign(itemInfo(id, count), {
    itemContainerType,
    position,
    realId: `${itemContainerType}_${position}`,
  });

/** An orange weapon and helmet are worn; each spare piece takes a cell. */
function hold(items: Record<string, number>, spares = 0) {
  // Stacks take the first cells and spare pieces the following ones: two stacks and five spares
  // put the spares into cells 2 to 6.
  const stacks = [...Object.entries(items), ...Array.from({ length: spares }, () => [SPARE, 1] as const)];
  props.init();
  props.fill(HeroEquip1, [record(WEAPON, 1, HeroEquip1, 1), record(HELMET, 1, HeroEquip1, 2)]);
  props.fill(
    BACKPACK,
    stacks.map(([id, count], i) => record(id, count, BACKPACK, i)),
  );
}

/**
 * Both counts are written each time, so leaving out the super stars sets them to 0 instead of
 * keeping those of an earlier test.
 */
function setStars(slot: number, star: number, superStar = 0) {
  forge.updateUpstarInfo(0, slot, star);
  forge.updateUpstarSuperInfo(0, slot, superStar);
}

/**
 * Looks into the data given to the list, not at drawn cells, and yields undefined when no slot is
 * selected.
 */
const selectedIn = ({ list_equip }: SlotChooser) =>
  (list_equip.array as SlotCellData[]).find(({ isSelected }) => isSelected);

beforeEach(() => {
  send.mockClear();
  const equipPosMap = forgedSlots.map((key) => ({ key, value: 0 }));
  // A single entry, for rebirth 0, with each forged slot at level 0; the turn-taking test counts
  // up from there.
  forge.strengthening.init([create(EquipPosLevelInfoSchema, { equipPosMap })]);
});
afterEach(() => app.hideAllView());

test('the levels arrive late: they show their own tab, and no page over another', async () => {
  vi.spyOn(Global.model.systemPrem, 'checkSysOpen').mockReturnValue(true);
  const window = app.showView(ForgingModule)!;
  // Opening has sent one request, and the page of levels isn't shown before they have arrived.
  expect([send.mock.calls.length, app.isShow(ForgingMediator)]).toEqual([1, false]);
  // He goes to the luck tab while the levels are still awaited, so their arrival below must not
  // put their page on top.
  window.listIndex = 3;
  await expect.poll(() => app.isShow(EquipLuckMediator)).toBe(true);
  MessageManager.event(EventEnum.EQUIP_STRENG);
  expect([app.isShow(EquipLuckMediator), app.isShow(ForgingMediator)]).toEqual([true, false]);
  // Back on a tab of levels, the same event does show the page, and the button's label proves that
  // it is the second tab and not the first.
  window.listIndex = 1;
  MessageManager.event(EventEnum.EQUIP_STRENG);
  await expect.poll(() => app.isShow(ForgingMediator)).toBe(true);
  expect(app.viewOf(ForgingMediator).getView().box_qianghua.label).toBe(levelTabs[1].button);
});

test('a new connection leaves the player at the slot whose stars he looks at', async () => {
  vi.spyOn(Global.model.systemPrem, 'checkSysOpen').mockReturnValue(true);
  hold({});
  const window = app.showView(ForgingModule)!;
  window.listIndex = 2;
  await expect.poll(() => app.isShow(UpstarMediator)).toBe(true);
  forge.initUpstarInfo([]);
  MessageManager.event(EventEnum.UPSTAR_INFO);
  const { chooser } = app.viewOf(UpstarMediator).getView();
  // A slot other than the suggested one, since otherwise a reset to the suggestion would look the
  // same as keeping the choice.
  const other = starSlots().find((slot) => slot !== selectedIn(chooser)?.slot)!;
  chooser.onSlot!(other);
  // The connection resumes and the star info arrives a second time, which must not replace his
  // choice.
  MessageManager.event(EventEnum.RESUMED);
  MessageManager.event(EventEnum.UPSTAR_INFO);
  expect(selectedIn(chooser)?.slot).toBe(other);
});

test('one strengthening is on its way at a time, until it is answered or refused', () => {
  hold({ [STRENGTH]: 9 });
  // An earlier test may have opened this page inside the forging window; without a parent it is
  // shown on its own.
  app.viewOf(ForgingMediator).parent = undefined;
  app.showView(ForgingMediator, levelTabs[0]);
  const press = () => MessageManager.event(EventEnum.AUTO_INTENSIFY);
  press();
  press();
  MessageManager.event(EventEnum.SERVER_TIP);
  press();
  forge.strengthening.update(0, 1, 1);
  MessageManager.event(EventEnum.STRENG_RESULT);
  press();
  // Four presses make three requests. The second press falls into the wait and is dropped, while
  // the tip and the result each end a wait. The slot stays 1 even after its level has risen,
  // because the button isn't held.
  expect(send.mock.calls.map(([, fields]) => fields)).toMatchObject([{ pos: 1 }, { pos: 1 }, { pos: 1 }]);
});

test('the slots take turns only while the button is held, and not if he has clicked one', () => {
  hold({ [STRENGTH]: 99 });
  app.viewOf(ForgingMediator).parent = undefined;
  const page = app.showView(ForgingMediator, levelTabs[0])!;
  const { chooser } = page.getView();
  // Plays the server for the selected slot: raises it by one, reports the result and returns the
  // slot selected afterwards.
  const answered = () => {
    const { slot } = selectedIn(chooser)!;
    forge.strengthening.update(0, slot, forge.strengthening.lvOf(0, slot) + 1);
    MessageManager.event(EventEnum.STRENG_RESULT);
    return selectedIn(chooser)?.slot;
  };
  // Slot 1 goes from 0 to 1 and stays selected, though slot 2 is lower, because nothing is held
  // yet.
  expect(answered()).toBe(1);
  page['_raise'].start();
  // Slot 1 reaches 2, so slot 2 at 0 is next; at 1 it is still the lower one and goes on; at 2
  // both are equal and the turn returns to slot 1.
  expect([answered(), answered(), answered()]).toEqual([2, 2, 1]);
  page['_raise'].stop();
  expect(answered()).toBe(1);
  // A click marks the slot as chosen alone, so holding the button raises slot 1 further although
  // slot 2 is lower.
  chooser.onSlot!(1);
  page['_raise'].start();
  expect([answered(), answered()]).toEqual([1, 1]);
});

test("the stars' dot goes to the fewest stars, and to a super star only when no other is ready", () => {
  setStars(1, 2);
  setStars(2, 1, 1);
  hold({ [STAR]: 9, [HOLY_STAR]: 9 }, 2);
  // With both kinds of stones, slot 2 wins with 1 star against 2. With holy stones only, slot 1 is
  // named, which has no super star yet. Without spare pieces, stones alone make no slot ready.
  expect(StarSlot.findDot(starSlots())?.slot).toBe(2);
  hold({ [HOLY_STAR]: 9 }, 2);
  expect(StarSlot.findDot(starSlots())?.slot).toBe(1);
  hold({ [STAR]: 9, [HOLY_STAR]: 9 });
  expect(StarSlot.findDot(starSlots())).toBeUndefined();
});

test('spare pieces are kept for the stars that the stones suffice for, and who lacks them is led to where his suit comes from', () => {
  setStars(1, 3, 2);
  const kept = (stones: Record<string, number>) => {
    hold(stones, 9);
    // The set counts a piece once, so the result is the number of distinct pieces kept out of the
    // nine spares.
    return new Set(StarSlot.materialsOfNext(starSlots())).size;
  };
  // Stones for both kinds of stars reserve four pieces, no stones at all just one.
  expect([{ [STAR]: 9, [HOLY_STAR]: 9 }, {}].map(kept)).toEqual([4, 1]);
  // The page names them all the same: he isn't advised to sell any.
  expect(StarSlot.materialsOfNext(starSlots(), true)).toHaveLength(4);
  // Slots without stars come first, but these have no spare piece.
  const keptBeside = (others: number[]) => {
    hold({ [STAR]: 8 }, 9);
    props.fill(
      HeroEquip1,
      others.map((slot) => record(`E9${slot}`, 1, HeroEquip1, slot)),
    );
    return StarSlot.materialsOfNext(starSlots()).length;
  };
  expect(keptBeside([11, 12, 13, 14])).toBe(keptBeside([]));
  hold({ [STAR]: 9 });
  const wear = (helmet: string[]) =>
    props.fill(HeroEquip1, [
      record(WEAPON, 1, HeroEquip1, 1),
      ...helmet.map((id) => record(id, 1, HeroEquip1, 2)),
      ...[11, 12, 13, 14, 22].map((slot) => record(`E9${slot}`, 1, HeroEquip1, slot)),
    ]);
  // Says yes to the question at once, so that raise goes straight on to where the missing piece
  // comes from.
  const ask = vi.spyOn(Global.model.tips, 'showTip').mockImplementation((_, answer) => void answer?.(true));
  const follow = vi.spyOn(Global.model.assist, 'exeLink').mockReturnValue(true);
  const showWays = vi.spyOn(Global.model.tips, 'showFastBuy').mockReturnValue();
  wear([HELMET]);
  // Slots 1 and 22 are led to a recipe, SPARE and E922, while slot 11 gets the list of ways for
  // E911.
  for (const slot of [1, 22, 11]) new StarSlot(0, slot).raise(StarType.NORMAL);
  // What he makes for an empty place would be worn, not used up.
  props.init();
  props.fill(BACKPACK, [record(STAR, 9, BACKPACK, 0)]);
  wear([]);
  new StarSlot(0, 1).raise(StarType.NORMAL);
  expect(ask.mock.calls.map(([id]) => id)).toEqual([821, 821, 821, 821]);
  // Calls without a fourth argument add nothing here. That is how the last raise, with the
  // helmet's place empty, shows that it named no piece to make.
  expect(follow.mock.calls.flatMap(([, , , extras]) => extras ?? [])).toEqual([SPARE, 'E922']);
  expect(showWays.mock.calls).toEqual([['E911']]);
  for (const spy of [follow, showWays]) spy.mockRestore();
  ask.mockRestore();
});

test('what a slot lacks is made for its own rebirth level', () => {
  user.data.commonData!.lv = 200;
  // For slot 22 the id has no suffix at rebirth 0, then ends in 02 at rebirth 1 and in 03 at
  // rebirth 2.
  const made = [0, 1, 2].map((rebirths) => new StarSlot(rebirths, 22).ownRecipe);
  expect(made).toEqual(['E922', 'E92202', 'E92203']);
});

test('an empty place leads to the bosses only for a piece that these leave', () => {
  hold({});
  user.userData!.zhuanshengLv = 3;
  app.viewOf(UpstarMediator).parent = undefined;
  const { btn_ways: ways, chooser } = app.showView(UpstarMediator)!.getView();
  const toBosses = vi.spyOn(Global.model.assist, 'toLink').mockReturnValue(true);
  const showWays = vi.spyOn(Global.model.tips, 'showFastBuy').mockReturnValue();
  // Each pair holds running totals, so the second one, [1, 1], means that rebirth 3 added a list
  // of ways and no further trip to the bosses. Slot 4 is empty because hold only dresses slots 1
  // and 2.
  const led = [2, 3].map((rebirths) => {
    chooser.onRebirths!(rebirths);
    chooser.onSlot!(4);
    ways.event('click');
    return [toBosses.mock.calls.length, showWays.mock.calls.length];
  });
  expect(led).toEqual([
    [1, 0],
    [1, 1],
  ]);
  for (const spy of [toBosses, showWays]) spy.mockRestore();
  // The user is shared, so his rebirth goes back to 0 for the tests that follow.
  user.userData!.zhuanshengLv = 0;
});

test('the super dialog follows the bag, puts the seventh cell behind its button, and sends what is there now', () => {
  setStars(1, 6, 4);
  hold({ [HOLY_STAR]: 9 }, 4);
  const { box_consume: cost, btn_upstar } = app
    .showView(UpstarSuperMediator, { rebirths: 0, slot: 1 })!
    .getView();
  const cells = () => [cost.list_consume.length, cost.list_moreConsume.length, cost.box_moreConsume.visible];
  // Six cells still fit into the row; with a seventh, the row keeps five and the other two go
  // behind the button.
  expect(cells()).toEqual([6, 0, false]);
  // The iron takes cell 0 and pushes the spares from cells 1 to 4 into cells 2 to 6. Pieces
  // remembered from the first drawing would therefore be the wrong ones to send.
  hold({ [IRON]: 1, [HOLY_STAR]: 9 }, 5);
  MessageManager.dispatcher.event(EventEnum.BAG_CHANGE);
  expect(cells()).toEqual([5, 2, true]);
  // Before the answer, a second click would name the same pieces again.
  btn_upstar.event('click');
  btn_upstar.event('click');
  const consumeItems = [2, 3, 4, 5, 6].map((cell) => `${BACKPACK}_${cell}`);
  expect(send.mock.calls.map(([, fields]) => fields)).toMatchObject([{ type: 1, consumeItems }]);
});

test('while the button is held, stars go on from slot to slot of the chosen rebirth, without a popup but at each fifth', () => {
  setStars(1, 3);
  setStars(2, 3);
  hold({ [STAR]: 99, [STRENGTH]: 99 }, 20);
  user.userData!.zhuanshengLv = 1;
  // A piece of rebirth 1 is worn as well, so the turns could leave rebirth 0 if they didn't keep
  // to the chosen one.
  props.fill(Zhuansheng1, [record('E92202', 1, Zhuansheng1, 22)]);
  // Makes every slot count as ready, so that only the order of the turns decides.
  const canRaise = vi.spyOn(StarSlot.prototype, 'canRaise').mockReturnValue(true);
  app.viewOf(UpstarMediator).parent = undefined;
  const page = app.showView(UpstarMediator)!;
  page.getView().chooser.onRebirths!(0);
  const popups = vi.spyOn(UIManager, 'show').mockReturnValue();
  // Slot and star are read before the answer, since the answer moves the selection; the last
  // number is the total of popups so far.
  const answer = () => {
    const { slot } = selectedIn(page.getView().chooser)!;
    const star = forge.getUpstarLv(0, slot) + 1;
    equipStrengThenProxy['receive1252_RisingStar'](
      create(SC1252_RisingStarSchema, { type: StarType.NORMAL, zhuanshengLv: 0, pos: slot, star }),
    );
    return [slot, star, popups.mock.calls.length];
  };
  page['_raise'].start();
  // Both slots start at 3 and alternate. Reaching 4 opens nothing, and each of the two fifth stars
  // adds one popup.
  expect([answer(), answer(), answer(), answer()]).toEqual([
    [1, 4, 0],
    [2, 4, 0],
    [1, 5, 1],
    [2, 5, 2],
  ]);
  page['_raise'].stop();
  canRaise.mockRestore();
  popups.mockRestore();
  user.userData!.zhuanshengLv = 0;
});

test('so does luck, the cheapest level first', () => {
  user.userData!.bindMoney = 1e6;
  hold({ [LUCK]: 99 });
  forge.updateLuckInfo(0, 1, 4);
  app.viewOf(EquipLuckMediator).parent = undefined;
  const page = app.showView(EquipLuckMediator)!;
  const popups = vi.spyOn(UIManager, 'show').mockReturnValue();
  const answer = () => {
    const { slot } = selectedIn(page.getView().chooser)!;
    const luckStar = forge.getLuckLv(0, slot) + 1;
    equipStrengThenProxy['receive1245_LuckUp'](
      create(SC1245_LuckUpSchema, { zhuanshengLv: 0, pos: slot, luckStar }),
    );
    return [slot, luckStar, popups.mock.calls.length];
  };
  page['_raise'].start();
  // Slot 1 goes from 4 to 5 and opens the one popup; then slot 2, starting from 0, takes three
  // steps in a row, as it stays far below slot 1.
  expect([answer(), answer(), answer(), answer()]).toEqual([
    [1, 5, 1],
    [2, 1, 1],
    [2, 2, 1],
    [2, 3, 1],
  ]);
  page['_raise'].stop();
  popups.mockRestore();
});

test("the popup lists the tier of the slot's own suit", () => {
  const gains = (slot: number) =>
    app.showView(ForgingTipsModule, [SuccessKind.STRENGTHEN, slot, 0, 5])!.getView().list_attr1.array;
  const tierOf = (suitType: number) => forge.suitattributevos.find((tier) => tier.suitType === suitType);
  // Slots 1, 21 and 11 belong to suits of type 1, 2 and 3, and each must list the first tier found
  // for its own type.
  expect([gains(1), gains(21), gains(11)]).toEqual([1, 2, 3].map((type) => tierOf(type)?.mergePropertys0));
});

test('popup and super dialog tell what a step adds, not what there is by then', () => {
  const gained = (kind: number, lv: number) => {
    const [{ value }] = app.showView(ForgingTipsModule, [kind, 1, 0, lv])!.getView().list_attr1
      .array as ShownAttribute[];
    // The popup holds display text, and parseInt takes the number at its start.
    return parseInt(String(value), 10);
  };
  const luck = [2, 3].map((lv) => forge.getLuckVo(0, 1, lv)!.propertys0[0].value);
  // Luck rows hold totals, so the gain of level 3 is its value minus that of level 2. For super
  // stars the row has a field with the gain itself, which is compared as it is.
  expect(gained(SuccessKind.LUCK, 3)).toBe(luck[1] - luck[0]);
  expect(gained(SuccessKind.SUPER_STAR, 3)).toBe(forge.getUpstarVo(0, 1, 3)!.propertysSuper1[0].value);

  setStars(1, 6, 2);
  hold({});
  const { list_base } = app.showView(UpstarSuperMediator, { rebirths: 0, slot: 1 })!.getView();
  const [{ attribute, bonus }] = list_base.array as SuperBaseData[];
  // The slot has 2 super stars, so the dialog's bonus must be the value at 3 minus the value at 2.
  const [now, next] = [2, 3].map((star) => {
    const row = forge.getUpstarVo(0, 1, star)!;
    return row.getPropertyValue(row.propertysSuper0, attribute.key);
  });
  expect(parseInt(String(bonus?.value), 10)).toBe(next - now);
});

test('the book offers what the level allows, and opens on what he can make and wear, not on other materials', () => {
  const { commonData } = user.data;
  const book = (lv: number) => {
    commonData!.lv = lv;
    // Asks for the tabs to be built anew, now for the level set above.
    synthesis._isrefreshTab = true;
    return [...synthesis.mainData.values()].flatMap((groups) => Object.keys(groups));
  };
  expect(book(41)).toEqual(['道具_经验丹', '材料_锻造灵石']);
  // Iron waits for level 42, the very level that adds the third group below; STRENGTH has nothing
  // to wait for.
  expect([IRON, STRENGTH].map((id) => synthesis.waitsFor(id))).toEqual([42, undefined]);
  expect(book(42)).toEqual(['道具_经验丹', '材料_锻造灵石', '材料_升星材料']);
  expect(synthesis.waitsFor(IRON)).toBeUndefined();
  hold({ [STRENGTH]: 7, [IRON]: 9 });
  expect([synthesis.redPointPos, props.mixtureitem[SOUL].maxNum]).toEqual([[0, 0, 0], 3]);
  expect([synthesis.placeOf(HOLY_STAR), synthesis.placeOf(IRON)]).toEqual([[1, 0, 4], undefined]);
  // placeOf finds nothing for iron, yet a link that names it still opens the book at a definite
  // place.
  synthesis._paramtype = IRON;
  expect(synthesis.linkedPlace).toEqual([1, 0, 1]);
  synthesis._paramtype = '';
  book(50);
  hold({ [IRON]: 20, [SOUL]: 4, [STAR]: 1 });
  expect(synthesis.redPointPos).toEqual([2, 0, 0]);
  // The bag is the same as before; the money alone takes the mark away, and the first place is
  // left.
  user.userData!.bindMoney = 499;
  expect(synthesis.redPointPos).toEqual([0, 0, 0]);
});

test('what leads to the signs names the level of the next ones, until he wears the highest', () => {
  const SIGNS = '9';
  // Twelve signs in slots 101 to 112; phase 2 in slot 101 gives E910102.
  const wear = (phase: number) =>
    props.fill(
      HeroEquip1,
      Array.from({ length: 12 }, (_, i) => record(`E9${101 + i}0${phase}`, 1, HeroEquip1, 101 + i)),
    );
  user.data.commonData!.lv = 60;
  hold({});
  // At level 60 with none worn there is nothing to wait for. Wearing phase 2 makes the next ones
  // wait for level 90, and after phase 3 no recipe is left.
  expect(synthesis.waitsFor(SIGNS)).toBeUndefined();
  wear(2);
  expect(synthesis.waitsFor(SIGNS)).toBe(90);
  wear(3);
  expect(synthesis.recipesFor(SIGNS)).toEqual([]);
});

test('the second press makes the same, though what stands before it can be made by now', () => {
  user.data.commonData!.lv = 42;
  user.userData!.bindMoney = 1e6;
  const soul = { [STRENGTH]: 9, [IRON]: 99 };
  hold(soul);
  synthesis._paramtype = SOUL;
  const { hecBtn } = app.showView(SynthesisMediator)!.getView();
  hecBtn.event('click');
  // An ingredient is written as text with its id before the first comma. These are the ingredients
  // of the book's first recipe, and 99 of each make that one possible too.
  const before = synthesis.recipeAt([0, 0, 0])!.consumeitemParArr.map((one) => one.split(',')[0]);
  hold({ ...soul, ...Object.fromEntries(before.map((id) => [id, 99])) });
  MessageManager.dispatcher.event(EventEnum.BAG_CHANGE);
  MessageManager.event(EventEnum.PROP_MIX);
  hecBtn.event('click');
  // The mark has moved to the first recipe, but both requests name SOUL, so the press follows what
  // he was making and not the mark.
  expect(synthesis.redPointPos).toEqual([0, 0, 0]);
  expect(send.mock.calls.map(([, fields]) => fields)).toMatchObject([{ id: SOUL }, { id: SOUL }]);
});
