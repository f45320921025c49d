/*
 * Runs the material dungeons' models, proxies and tracker on a real stage against a fake server.
 * Tests speak through `hear`, which delivers a server message, and then look at the order of
 * dungeons, the pages and windows asked for, or the tracker's text. Stage, fake server and both
 * proxies are set up once for all tests, while the models and the purchase figures are renewed
 * before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import * as copymap from '#proto/copymap';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { giveModels, tableOf } from '../../core/testModels';
import { SECOND } from '../../core/timeUnits';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { fakeServer } from '../../net/testMessages';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CopyModel } from '../copy/CopyModel';
import { CopyProxy } from '../copy/CopyProxy';
import { MaterialCopy } from './MaterialCopy';
import { MaterialCopyModel } from './MaterialCopyModel';
import { MaterialCopyProxy } from './MaterialCopyProxy';
import { MaterialCopyTrackMediator } from './MaterialCopyTrackMediator';
import { TbMaterialCopy } from './tables';
import { COPY_SETTLE_SWEEP, currentLevel } from './terms';

await testStage();
const hear = fakeServer();
/**
 * Windows are only recorded, never opened.
 */
const shown = vi.spyOn(UIManager, 'show').mockReturnValue();
MaterialCopyProxy.instance.init();
CopyProxy.instance.init();

const copyType = GameEnum.MAP_COPY_TYPE_MATERIAL;
/**
 * `soft` sets the place in lists; 'key,1' is the price of an entry, one `key`.
 */
const material = (id: string, soft: number) => ({ id, childId: id, soft, magicParam: 'key,1' });

let materialCopy: MaterialCopyModel;
let bought = 0;
// One purchase a day is allowed. `boughtToday` reads `bought` when called, so a test can use up
// that purchase midway by setting it to 1.
beforeEach(() => {
  vi.clearAllMocks();
  contributions.allowances = { today: () => 1, atTop: () => 1 };
  contributions.store = { boughtToday: () => bought } as never;
  bought = 0;
  giveModels({
    materialCopy: (materialCopy = new MaterialCopyModel()),
    scene: { mapCfgClient: { F400: { copyType }, F401: { copyType } } },
    tabBase: {
      tbMaterialCopyData: tableOf(TbMaterialCopy, 'childId', [material('F400', 1), material('F401', 2)]),
    },
  });
});

test('the hall opens again after a stay, but not the next time when it is held back, be that behind another window', () => {
  const jumped = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
  contributions.copyKinds = { [copyType]: MaterialCopy };
  giveModels({ branchTask: { isErrandDone: false } });
  // Reports a successful challenge of F400 and returns the page jumps this one message caused;
  // earlier ones are cleared first.
  const opens = (isCovered = false) => {
    jumped.mockClear();
    UIManager.mainParts.isCovered = isCovered;
    hear(copymap.SC1070_CopyChallengeResultSchema, { status: true, mapId: 'F400' });
    return jumped.mock.calls;
  };
  for (const isCovered of [false, true]) {
    // Holding back works for one return only: the first message finds the flag false and causes no
    // jump, the second one opens the hall. The loop shows that the flag is used up even while
    // another window covers the main screen.
    materialCopy.isShowMaterialCopyForOutCopy = false;
    expect(opens(isCovered)).toEqual([]);
    expect(opens()).toEqual([[UIEnum.COPY_HALL, 2]]);
  }
});

test("an answer to a sweep takes nothing from its rewards' window", () => {
  const answer = () =>
    hear(copymap.SC1992_MaterialCopySuccessOrFailSchema, { isSuccess: true, mapId: 'F400' });
  // During a sweep `sweep` has already opened the window with its rewards, so a second `show`
  // without parameters would replace them. Outside a sweep the answer itself opens the window,
  // with its name alone.
  materialCopy.isSweepIng = true;
  answer();
  expect(shown).not.toHaveBeenCalled();
  materialCopy.isSweepIng = false;
  answer();
  expect(shown).toHaveBeenCalledWith(COPY_SETTLE_SWEEP);
});

test('a material dungeon sinks to the end when it has no challenge and none can be bought', () => {
  const order = () => materialCopy.getMaterialCopyList(true).map(({ id }) => id);
  // F400 has no challenge left, but one can still be bought, so it keeps its place before F401.
  // Once `bought` is 1 nothing remains for it, and it goes behind.
  hear(copymap.SC1990_MaterialCopyInfoSchema, { info: [{ mapId: 'F400', leftChallengeCount: 0 }] });
  expect(order()).toEqual(['F400', 'F401']);
  bought = 1;
  expect(order()).toEqual(['F401', 'F400']);
});

test("its time is the level's, unless the dungeon tells another, as after a lost line: it has stood still", () => {
  const copy = new CopyModel();
  contributions.copies = { isInformed: () => false } as never;
  const leave = vi.fn();
  // 120000 and 60000 ms add up to the three minutes expected first.
  const levels = [{ ...material('F400', 1), conditionTime: '120000,60000' }];
  giveModels({
    copy,
    materialCopy,
    materialCopyProxy: { sendMaterialCopyInfo() {} },
    scene: { currentMapID: 'F400', mapCfgClient: {}, mosterresPawn: {}, curCopy: { leave } },
    tabBase: { tbMaterialCopyData: tableOf(TbMaterialCopy, 'childId', levels) },
  });
  const tracker = new MaterialCopyTrackMediator();
  // With no assets to load, the view can be read right after `show`.
  tracker['_loadAssets'] = [];
  tracker.show([stage.addChild(new Node())]);
  const texts = [0, 60, 100].map((seconds) => {
    // 0 stays 0 and means that no end time is known, which leaves the level's own limit. 60 and
    // 100 become end times ahead of the server's clock and win over it.
    copy.endTime = seconds && Global.serverTime + seconds * SECOND;
    hear(copymap.SC1996_MaterialCopyInsideInfoSchema, { wave: 1 });
    return tracker.getView().lb_time.text;
  });
  // Hidden before the check, so that a failing expectation leaves no tracker on the stage.
  tracker.hide();
  expect([texts, leave.mock.calls]).toEqual([['00:03:00', '00:01:00', '00:01:40'], []]);
});

test('the current level is the first at least, and none behind one that fails', () => {
  // Each argument tells whether the level at that place is met. With false, false, true the search
  // stops at level 1 and gives 0, although level 2 is met. With false, true, false it gives 1, as
  // the first level is never asked.
  const reached = (...met: boolean[]) => currentLevel([0, 1, 2], (level) => met[level]);
  expect([reached(false, false, true), reached(false, true, false), reached(true, true, true)]).toEqual([
    0, 1, 2,
  ]);
});
