/*
 * Checks the item cells on a test stage, with small fake models in place of the game's. The tests
 * set a source or a property, then read the visible parts, the recorded tooltip calls or the
 * message handed to the socket. They share the templates, the tooltip mock and the held count, so
 * a change made in one test lasts into the next.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { provideModels } from '../../core/ModelFacade';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { Image } from '../../kit/display/Image';
import { stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { stockOf } from '../resolve/ResolveRow';
import { fakeContent } from '../testing/fakeContent';
import { PropRender } from './PropRender';
import { PropsView } from './PropsView';
import { PropsViewHasBetter } from './PropsViewHasBetter';
import { PropsViewWithNeedNum1 } from './PropsViewWithNeedNum1';
import { PropsViewWithToBetter } from './PropsViewWithToBetter';

const potion = Object.assign(new ItemVo(), { id: 'I1', name: '金创药', icon: 'potion.png', quality: 1 });
const sword = Object.assign(new EquipVo(), {
  id: 'E1',
  name: '青锋剑',
  icon: 'sword.png',
  quality: 4,
  phase: 2,
  jobs: 1,
});
const propsTip = vi.fn();
/**
 * Read anew at each getPropCount call, so a test sets the player's stock by assigning it.
 */
let held = 0;

beforeAll(async () => {
  await testStage();
  await fakeContent();
  const templates: Record<string, ItemVo | EquipVo> = { I1: potion, E1: sword };
  class Props {
    color = ['#ffffff'];
    getPropVoByID = (id: string) => templates[id];
    getPropCount = () => held;
    isInwear = () => 1;
    equipVos = templates;
    /**
     * The realId spells out the slot and level asked for, so the message sent later proves which
     * arguments came through.
     */
    getEquipByPos = (slot: number, _kind: string, _by: unknown, level: number) =>
      Object.assign(itemInfo('E1'), { realId: `for ${slot} at ${level}` });
    /**
     * Position serves only as a switch here: 1 means better, anything else worse.
     */
    isBetter = ({ position }: { position: number }) => position === 1;
  }
  class User {
    userData = { zhuanshengLv: 0, playerData: { vocation: 1, commonData: { lv: 50 } } };
  }
  class Tips {
    propsTip = propsTip;
  }
  provideModels({ props: Props as never, user: User as never, tips: Tips as never });
});

test('rewards are read in all the forms in which they are written', () => {
  const cell = new PropRender();
  const shown = (data: PropRender['dataSource']) => {
    cell.dataSource = data;
    return cell.visible && [cell.propView.template?.id, cell.propView.num, cell.propView.html_num.html];
  };
  expect(shown('I1')).toEqual(['I1', 1, '']);
  // The count is written out only above 1, which is why the rewards of one piece expect no text.
  expect(shown('_I1,20')).toEqual(['I1', 20, '20']);
  expect(shown(['E1', 1])).toEqual(['E1', 1, '']);
  expect(shown(itemInfo('I1', 3))).toEqual(['I1', 3, '3']);
  // An unknown id still yields its count of 2, but without a template no number is drawn.
  expect(shown('I9,2')).toEqual([undefined, 2, '']);
  expect([shown(''), shown(null)]).toEqual([false, false]);
});

test('a click shows the tooltip of what is there, unless that is off or the cell is locked', () => {
  const cell = stage.addChild(new PropsView().pos(100, 100) as PropsView);
  const click = () => pointer(stage).click({ x: 120, y: 120 });
  click();
  cell.dataSource = sword;
  click();
  cell.hasLock = true;
  click();
  cell.hasLock = false;
  cell.showTip = false;
  click();
  // Of the four clicks only the second gets through: the first finds no source, the third a lock,
  // the fourth showTip off.
  expect(propsTip.mock.calls).toEqual([[sword]]);
  cell.destroy();
});

test('a piece in the bag tells whether it is better than what is worn, or cannot be worn', () => {
  const cell = new PropsViewHasBetter();
  // The fake player's vocation is 1: a sword with jobs 1 or 0 can be worn, one with jobs 2 cannot.
  const mark = (position: number, jobs: number, container = ItemContainerTypeEnum.BACKPACK) => {
    sword.jobs = jobs;
    cell.dataSource = Object.assign(itemInfo('E1'), { position, itemContainerType: container });
    return cell.sp_not.visible ? 'not' : cell.img_better.visible ? cell.img_better.skin : '';
  };
  const { ForTrade, HeroEquip1 } = ItemContainerTypeEnum;
  expect([mark(1, 1), mark(2, 0), mark(1, 2), mark(1, 1, ForTrade), mark(1, 1, HeroEquip1)]).toEqual([
    'Common/better.png',
    'Common/worse.png',
    'not',
    'Common/better.png',
    '',
  ]);
});

test('a click on an add mark wears the piece in that slot, at the rebirth level that the page shows', () => {
  // The mock keeps the message from going out and records its fields.
  const send = vi.spyOn(ClientSocket, 'send').mockReturnValue(undefined as never);
  const { HeroEquip1, Zhuansheng1 } = ItemContainerTypeEnum;
  const cell = new PropsViewWithToBetter(3, 'any');
  for (const level of [0, 1, 4]) {
    cell.zsLv = level;
    // Needed in each round: setting the source redraws the slot and looks for a piece. Level 0 is
    // the starting level, so the zsLv setter returns early there.
    cell.dataSource = undefined;
    cell.tipHandler();
  }
  // Level 0 wears on the hero himself; above that the index is Zhuansheng1 + level - 1, so level 4
  // gives Zhuansheng1 + 3.
  expect(send.mock.calls.map(([, fields]) => fields)).toEqual([
    { heroIndex: HeroEquip1, position: 3, realId: 'for 3 at 0' },
    { heroIndex: Zhuansheng1, position: 3, realId: 'for 3 at 1' },
    { heroIndex: Zhuansheng1 + 3, position: 3, realId: 'for 3 at 4' },
  ]);
});

test('the last piece of a kind is no spare one while it would make him stronger', () => {
  const stock = (count: number, isToWear: boolean) => {
    Object.assign(Global.model.props, {
      getEquiporItemcount: () => count,
      toWear: new Set(isToWear ? [itemInfo('E1')] : []),
    });
    return stockOf({ consumparams: 'E1' } as never).isSpare;
  };
  // A single piece is spare only if it is not waiting to be worn; of two, one is left over either
  // way, and none means nothing to spare.
  expect([stock(1, true), stock(2, true), stock(1, false), stock(0, false)]).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

test('a cost counts what is held against what is needed', () => {
  const cell = new PropsViewWithNeedNum1();
  held = 4;
  cell.dataSource = itemInfo('I1', 5);
  expect(cell.isEnough).toBe(false);
  cell.showWearNum = true;
  // Holding 4 of 5 is too few until the fake isInwear adds 1. The pattern strips the colour tags,
  // leaving the bare numbers.
  expect([cell.isEnough, cell.html_num.html.replace(/<[^>]*>/g, '')]).toEqual([true, '5/5']);
});

test('stars stand for themselves up to three, and then for their number', () => {
  const cell = new PropsView();
  // Without a source the setter stores 0, so the box stays hidden.
  cell.star = 2;
  expect(cell.box_star.visible).toBe(false);
  cell.dataSource = sword;
  const stars = (star: number) => {
    cell.star = star;
    return cell.box_star.children
      .map((child) => (child instanceof Image ? '*' : (child as unknown as { text: string }).text))
      .join('');
  };
  // Twelve gives one picture and a label with the number; 0 clears what was drawn before.
  expect([stars(3), stars(12), stars(0)]).toEqual(['***', '*12', '']);
});
