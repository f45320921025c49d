/*
 * Checks where links lead by comparing the answer of `Assist` with a log of what it asked of the
 * other models. The models are stubs that write each request into `calls`, and `beforeEach` hands
 * them over afresh with an empty log. A table of cases covers the words of links; the tests after
 * it cover refusals, gear, the cart, leaps, searches and the first top-up. Some state lives
 * outside `beforeEach`, so tests that change it put it back themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { TIP_ESCORTING, TIP_LEAVE_FIRST } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { LinkVo } from '../../core/tables/LinkVo';
import { giveModels, tableOf } from '../../core/testModels';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { registerWindows } from '../../ui/windows';
import { BountyTaskModel } from '../bountyTask/BountyTaskModel';
import * as bountyTask from '../bountyTask/linkedWindows';
import { BOUNTY_SETTING, RECYCLE_SETTING } from '../bountyTask/tables';
import * as family from '../family/linkedWindows';
import * as firstTopUp from '../firstTopUp/linkedWindows';
import * as operationActivity from '../operationActivity/linkedWindows';
import { Assist } from './Assist';

// Windows need a browser.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

/** All that a link has asked for, as "what(arguments)". */
let calls: string[];
/**
 * Stubs that log their call and answer true, because `push` returns the new length, which is at
 * least 1. They read `calls` when they run, so they follow the new array of each test.
 */
const spies = (...names: string[]) =>
  Object.fromEntries(
    names.map((name) => [
      name,
      (...args: unknown[]) => {
        // Omitted arguments vanish from the log, but empty strings stay: a walk without a target
        // reads `moveToTarget(1003,5,6,,0)`.
        const given = args.filter((one) => one !== undefined && one !== null);
        return !!calls.push(`${name}(${given.map((one) => (Array.isArray(one) ? `[${one}]` : one))})`);
      },
    ]),
  );

const OPEN_SYSTEM = 5;
const opens = (id: number, ...magicPars: string[]) => ({ id, magicFace: 'OPEN', magicPars });
/**
 * Rows 3 and 4 open the same window, but only the system of row 3 counts as open. Row 5 moves the
 * character instead of showing something.
 */
const linkVos = tableOf(LinkVo, 'id', [
  opens(1, 'One'),
  opens(2, 'Two'),
  { ...opens(3, 'Shop', '2'), otherParams: ['own'], openType: 'checkSys', openPar: `${OPEN_SYSTEM}` },
  { ...opens(4, 'Shop'), openType: 'checkSys', openPar: '6' },
  { id: 5, magicFace: 'TRANSFER', magicPars: ['t'] },
]);

// Merged into a fresh object; for a name that two features share, the later one would win.
contributions.linkedWindows = Object.assign(
  {},
  ...[bountyTask, family, firstTopUp, operationActivity].map(({ linkedWindows }) => linkedWindows),
);

const assist = new Assist();
/**
 * Handed out for whatever component is asked of the main character. `jumpEndFunc` collects what
 * waits for the landing.
 */
const state = { isJumping: false, jumpEndFunc: [] as (() => void)[] };
const autoPlay = {
  ...spies('moveToTarget', 'startAutoMove', 'stopMove'),
  lastTarget: undefined as object | undefined,
};
let hasFirstOffer: boolean;
let cart: object | undefined;
// The mock above is an empty object, so these three are all that it can do.
Object.assign(UIManager, spies('show', 'jumpPage', 'hide'));
const { FAMILYNOIN, OPERATION_ACTIVITY, FIRST_CHARGE, NOBLE, MAP_ENTER_LGF } = UIEnum;
const known = ['Shut', 'One', 'Two', 'Bag', 'Shop', 'Wing_other'];
// The loaders reject, as no case should get as far as loading a window. `Unknown` is not among the
// names, so its case hears tip 54 first.
for (const name of [...known, FAMILYNOIN, OPERATION_ACTIVITY, FIRST_CHARGE, NOBLE, MAP_ENTER_LGF]) {
  registerWindows({ [name]: () => Promise.reject(new Error('not loaded here')) });
}
// With day 4, a limit of 3 has passed and picks the second link, while a limit of 4 has not and
// picks the first.
vi.spyOn(DateUtils, 'getOpenServerDay').mockReturnValue(4);

beforeEach(() => {
  calls = [];
  state.isJumping = hasFirstOffer = false;
  giveModels({
    assist,
    autoPlay,
    tips: spies('showTip'),
    copyProxy: spies('sendInCopyMap'),
    task: spies('transferHandel', 'moveToNpc'),
    propsProxy: spies('usePropByBaseID'),
    props: {
      ...spies('useProps'),
      // He owns two of `held` and nothing else. So `other,1,held,2` finds `held` and takes the
      // first link, and `held,3` finds nothing and takes the second.
      getFirstHavePropId: (pairs: [string, number][]) =>
        pairs.find(([id, count]) => id === 'held' && count <= 2)?.[0] ?? '',
    },
    user: {
      linkVos,
      lv: 20,
      data: { commonData: { familyId: '' } },
      gameSet: { [BOUNTY_SETTING]: { value: '5,0,0,30' }, [RECYCLE_SETTING]: { value: '0,0,0,10' } },
    },
    entityMgr: { getMainChar: () => ({ getComponent: () => state }), getMainBiaoche: () => cart },
    systemPrem: {
      // A closed system logs `refused` only if it is to tell; the negated `push` makes the answer
      // false either way.
      checkSysOpen: (id: number, tell: boolean) => id === OPEN_SYSTEM || (tell && !calls.push('refused')),
      isSatisfyTerm: () => false,
      checkIsShowBtn: () => hasFirstOffer,
    },
    tabBase: {
      tbSysRelevancyData: { Shut: { subIDSArr: [8, 9] }, Shop: { subIDSArr: [8, OPEN_SYSTEM] } },
      tbMainMenuData: { [OPEN_SYSTEM]: { data: 77 } },
      tbMapPublicData: {
        shut: { checkCanEnter: (showTip?: boolean) => !!showTip && !calls.push('too weak') },
      },
    },
    bountyTask: new BountyTaskModel(),
    scene: {
      currentMapID: '1001',
      npcVos: { 7: { map: '1002', pos: ['3', '4'] } },
      transferData: { t: { mapID: '1003', poss: [[5, 6]] }, toShut: { mapID: 'shut' } },
    },
  });
});

const { OPEN, IN_COPY, CHECK_ITEM, OPEN_SERVER_DAY_LINK } = GameEnum;

// The parameters are written as one text and split at the commas. For example, link 3 has `own` in
// its row and gets `added` from the caller, so the page receives `[own,added]` in that order. An
// empty list of calls means that the link ended without asking anything, as for the unknown link
// 99 or the map 1001 where he already is.
test.each<[word: string, params: string, extras: unknown[], ran: boolean, calls: string[]]>([
  [OPEN, 'Bag', ['a', 'b'], true, ['show(Bag,a)']],
  [OPEN, 'Shop,2', [], true, ['jumpPage(Shop,2)']],
  [OPEN, 'Wing,other', ['a'], true, ['show(Wing_other,a)']],
  [OPEN, 'Shut,1', [], false, ['refused']],
  [OPEN, 'Unknown', [], true, ['showTip(54)', 'show(Unknown)']],
  [OPEN, '', [], false, ['showTip(21)']],
  [OPEN, `${UIEnum.FAMILY},3`, [], true, [`show(${UIEnum.FAMILYNOIN})`]],
  [OPEN, `${UIEnum.BOUNTY_TASK},1`, [], false, ['showTip(18,30)']],
  [OPEN, `${UIEnum.BOUNTY_TASK},2`, [], false, ['showTip(35)']],
  [OPEN, UIEnum.OPERATION_ACTIVITY, ['77', '', '5', 'I1'], true, [`show(${UIEnum.OPERATION_ACTIVITY},77)`]],
  [OPEN, UIEnum.OPERATION_ACTIVITY, ['78', '', '5', 'I1'], false, ['usePropByBaseID(I1)']],
  [GameEnum.LINK, '3', ['added'], true, ['jumpPage(Shop,2,[own,added])']],
  [GameEnum.LINK, '4', [], false, ['refused']],
  [GameEnum.LINK, '99', [], false, []],
  [OPEN_SERVER_DAY_LINK, '1,2', ['3', ''], true, ['show(Two,-1)']],
  [OPEN_SERVER_DAY_LINK, '1,2', ['4', 'x'], true, ['show(One,x)']],
  [CHECK_ITEM, 'other,1,held,2', ['1', '2'], true, ['show(One)']],
  [CHECK_ITEM, 'held,3', ['1', '2'], true, ['show(Two)']],
  [GameEnum.CHECK_SYS_MAX, 'x,tip', ['1', '33'], false, ['showTip(33)']],
  [GameEnum.USE_ITEM, 'other,1,held,1', [], true, ['useProps(held)']],
  [IN_COPY, '1001', ['Hall'], false, []],
  [IN_COPY, '2001', ['Hall'], true, ['sendInCopyMap(2001)', 'hide(Hall)']],
  ['moveNpc', '7', [], true, [`moveToTarget(1002,3,4,7,${GameEnum.AUTO_MOVE_USE})`]],
  ['moveNpc', '8', [], false, []],
  ['moveKill', '1002,3,4,wolf', [], true, [`moveToTarget(1002,3,4,wolf,${GameEnum.AUTO_MOVE_KILL})`]],
  [GameEnum.MOVE_TRANFER, 't', [], true, ['moveToTarget(1003,5,6,,0)']],
  [GameEnum.TRANSFER, 't', [], true, ['transferHandel(t,[t])']],
  [GameEnum.TRANSFER, 'toShut', [], false, ['too weak']],
  [
    GameEnum.TRANSFER,
    `wolf,${GameEnum.AUTO_MOVE_KILL},1003,5,6`,
    [],
    true,
    ['startAutoMove([object Object])'],
  ],
  [GameEnum.TRANSFER, `any,${GameEnum.AUTO_MOVE_KILL},7`, [], true, ['moveToNpc([object Object],50,true)']],
])('%s %s with %j', (word, params, extras, ran, expected) => {
  // Answer and log are compared together, so a refusal that still did something would fail.
  expect([assist.exeLink(word, params.split(','), true, extras), calls]).toEqual([ran, expected]);
});

test('a closed link can be silent', () => {
  expect([assist.toLink(4, false), calls]).toEqual([false, []]);
});

test('who may not be carried away hears it before anything that he does ends', () => {
  // Both flags are lowered first, so that a place does not inherit the one before it. The transfer
  // is tried as a row of the table and as a bare word, which gives two answers for each place.
  const follow = (place: object) => {
    Object.assign(Global.model.scene, { isInDungeon: false, isInYaBiao: false }, place);
    return [assist.toLink(5), assist.exeLink(GameEnum.TRANSFER, ['t'])];
  };
  expect([{ isInDungeon: true }, { isInYaBiao: true }, {}].flatMap(follow)).toEqual([
    ...Array(4).fill(false),
    ...Array(2).fill(true),
  ]);
  // The refused four leave only their tips: `transferHandel` is first asked when neither flag is
  // set.
  expect(calls).toEqual([
    ...Array(2).fill(`showTip(${TIP_LEAVE_FIRST})`),
    ...Array(2).fill(`showTip(${TIP_ESCORTING})`),
    ...Array(2).fill('transferHandel(t,[t])'),
  ]);
});

test('an empty place of gear leads to bosses only if they leave its piece', () => {
  // E0 has no way at all, and E1 comes from a rebirth. The index serves as the number of rebirths,
  // so 2 finds no piece.
  const necklaces = [[], [GameEnum.LINK_ID_REBIRTH]].map((way, i) => ({ id: `E${i}`, way: way.map(String) }));
  // Replaced so that only the choice of link is seen, not what the link would do.
  const toLink = vi.spyOn(assist, 'toLink').mockReturnValue(true);
  const props = { pieceFor: (_slot: number, rebirths: number) => necklaces[rebirths] };
  giveModels({ ...Global.model, props, tips: spies('showFastBuy') });
  const { XIANGLIAN } = EquipPosEnum;
  // E0 leads to the bosses, E1 shows its ways since a rebirth gives it, and the missing piece
  // answers false.
  expect([0, 1, 2].map((rebirths) => assist.seekPiece(XIANGLIAN, rebirths))).toEqual([true, true, false]);
  expect([toLink.mock.calls, calls]).toEqual([[[GameEnum.LINK_ID_YEWAI_BOSS]], ['showFastBuy(E1)']]);
  // Another table may have no way to them.
  necklaces[0].way = ['7'];
  // Without links there is no way to bosses, so E0 now shows the way that it has just been given.
  giveModels({ ...Global.model, props, tips: spies('showFastBuy'), user: { linkVos: {} } });
  expect([assist.seekPiece(XIANGLIAN, 0), calls.at(-1)]).toEqual([true, 'showFastBuy(E0)']);
  // All tests share one `assist`; left in place, the stub would answer true for later links
  // without running them.
  toLink.mockRestore();
});

test('who walks beside his cart is not sent to another map, where the gate would turn him back', () => {
  cart = {};
  // He is on map 1001: the walk to 1002 is refused with a tip, the one within 1001 goes ahead.
  const isLed = ['1002', '1001'].map((map) => assist.exeLink(GameEnum.MOVE, [map, '3', '4']));
  // `beforeEach` does not clear the cart. Done before the check, this holds even if the check
  // fails.
  cart = undefined;
  expect([isLed, calls[0]]).toEqual([[false, true], `showTip(${TIP_ESCORTING})`]);
});

test('in a leap windows open, and where a link leads he goes once he has landed', () => {
  state.isJumping = true;
  // The walk answers true although it has only been queued; the log holds just the window until
  // the queue is run.
  expect([assist.toLink(1), assist.exeLink('moveNpc', ['7'])]).toEqual([true, true]);
  expect(calls).toEqual(['show(One)']);
  state.jumpEndFunc.forEach((run) => run());
  expect(calls.at(-1)).toBe(`moveToTarget(1002,3,4,7,${GameEnum.AUTO_MOVE_USE})`);
});

// Three presses: the first is ignored because a wish is current, the second asks and hears no, the
// third asks and hears yes. That yes ends the search, and the link runs again as a plain walk.
test('to what he is to find he is led only if he wants that, or leaves it to his hero', () => {
  const wishes = { current: 'task' as string | undefined };
  const autoPlayNow = Object.assign(Global.model.autoPlay, { isAnswer: true, wishes });
  const taskProxy = {
    isLeftToHim: true,
    // Lowering the flag first matters: the repeated press would otherwise ask again instead of
    // walking.
    giveUpSearch() {
      taskProxy.isLeftToHim = false;
      press();
    },
  };
  const answers = [false, true];
  // Answers at once, no and then yes, so a question and what follows from it are logged within the
  // same press.
  const showTip = (id: number, callback: (yes: boolean) => void, hint: string) => {
    calls.push(`${hint}?`);
    callback(answers.shift()!);
  };
  const plants = { first: { mapId: '1005', pos: [1, 2] }, next: { mapId: '1005', pos: [3, 4] } };
  Object.assign(Global.model.scene, { caijiTemplate: plants });
  // One plant is done, so index 1 picks `next` and the walk goes to tile 3,4.
  Object.assign(Global.model.user, { userData: { taskData: { completedCount: 1 } } });
  giveModels({ ...Global.model, taskProxy, tips: { showTip } });
  const press = () => assist.exeLink(GameEnum.MOVE_FIND, ['where it is warm', 'first', 'next']);
  const walk = `moveToTarget(1005,3,4,next,${GameEnum.AUTO_MOVE_CAIJI})`;
  press();
  expect(calls).toEqual([]);
  wishes.current = undefined;
  press();
  expect(calls).toEqual(['where it is warm?']);
  press();
  expect(calls.slice(1)).toEqual(['where it is warm?', walk]);
  // `beforeEach` passes the same `autoPlay` object each time and does not lower this flag.
  Object.assign(autoPlayNow, { isAnswer: false });
});

test('the offer for the first top-up takes the place of the plain one', () => {
  // The loop assigns the outer variable that `checkIsShowBtn` reads. With the offer the page
  // number is dropped; without it, page 2 of the plain window opens.
  for (hasFirstOffer of [true, false]) assist.exeLink(OPEN, [UIEnum.NOBLE, '2']);
  expect(calls).toEqual([`show(${UIEnum.FIRST_CHARGE})`, `jumpPage(${UIEnum.NOBLE},2)`]);
});
