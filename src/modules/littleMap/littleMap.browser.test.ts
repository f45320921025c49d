/*
 * Runs the mediator on a real stage against made-up models, and reads the result from the window's
 * display nodes. One page serves all the tests: before each, the mocks are cleared, the models
 * given anew, and the page hidden and shown, so that the picture loads and its marks are built
 * again. The player and his walk are shared objects that tests change in place, so a test that
 * alters them puts them back at its end.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers, layers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIManager } from '../../ui/UIManager';
import { BOSS_QUALITY } from '../../world/entity/data/SceneMonsterData';
import { MapModel } from '../../world/map/MapModel';
import { SceneModel } from '../../world/scene/SceneModel';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { LittleMapMediator } from './LittleMapMediator';
import { LittleMapModel } from './LittleMapModel';
import { LittleMapNode } from './LittleMapNode';

/** A tile's side, and what the picture is smaller than the map. */
const [TILE, SCALE] = [25, 0.1];
/**
 * The middle of tile 10,20: 10 * 25 + 12 is 262, and 20 * 25 + 12 is 512.
 */
const me = { tile_x: 10, tile_y: 20, x: 262, y: 512, angle: 180 };
/**
 * With autoMapPath empty, the goal is the last tile of this leg, 30,20.
 */
const move = {
  movePathArr: [
    { x: 10, y: 20 },
    { x: 30, y: 20 },
  ],
  autoMapPath: [],
  isArrive: false,
};
/**
 * Sets out at once, so a tap's walk can be checked right after the click.
 */
const paths = { setOutWhenFree: (walk: () => void) => walk(), currMapFindPathFixPos: vi.fn() };
const autoPlay = { stopAll: vi.fn(), halt: vi.fn() };
const getTeamMember = vi.fn();
/**
 * Link 13 is the one that is refused.
 */
const assist = { toLink: vi.fn((link: number) => link !== 13) };
/**
 * Closing is only counted; the page stays open for the checks that follow.
 */
const hide = vi.spyOn(UIManager, 'hide').mockReturnValue();
const page = new LittleMapMediator();

const spawn = (monstermodelid: string, pos: string[], showLittleMap = 1) => ({
  monstermodelid,
  pos,
  showLittleMap,
});
/**
 * Each table holds rows that must show and rows that must not: a monster with showLittleMap 0, a
 * person who is not there, one without a name, and ways out whose conditions fail. The person with
 * showLittleMapName 0 keeps his icon and loses only his name.
 */
const scene = {
  currentMapID: 'here',
  mapCfgClient: { here: { name: '青石镇' }, wild: { name: '黑风岭' } },
  monsterTemps: { wolf: { name: '灰狼', quality: 1 }, chief: { name: '狼王', quality: BOSS_QUALITY } },
  monsterMap: {
    here: [spawn('wolf', ['4', '4']), spawn('chief', ['9', '4']), spawn('wolf', ['14', '4'], 0)],
  },
  npcMap: {
    here: [
      { name: '药师', isThere: true, showLittleMapName: 1, pos: ['4', '30'] },
      { name: '路人', isThere: true, showLittleMapName: 0, pos: ['9', '30'] },
      { name: '过客', isThere: false, showLittleMapName: 1, pos: ['14', '30'] },
      { name: '', isThere: true, showLittleMapName: 1, pos: ['19', '30'] },
    ],
  },
  teleportMap: {
    here: ['', 'checkActivity', 'checkTask', 'checkTask', 'checkTask'].map((type, i) => ({
      x: 30,
      y: 4 + 5 * i,
      targetMapId: 'wild',
      showConditionTypes: type ? [type] : [],
      showConditionParams: [['', '', 'task', 'task,1', 'task,2'][i]],
    })),
  },
};

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  // The markers read the scene from here, the mediator from the models; both must get the same
  // object.
  vi.spyOn(SceneModel, 'instace', 'get').mockReturnValue(scene as never);
  // Without a name initView sets no skin, and the picture would not load.
  vi.spyOn(MapModel.instance, 'getMapResName').mockReturnValue('town');
  // Of a picture of 64 pixels that is enlarged by half.
  vi.spyOn(MapModel.instance, 'editorCfg', 'get').mockReturnValue({ width: (64 * 1.5) / SCALE } as never);
  // A row of one word leaves trace_par undefined.
  const rows = ['link 12', 'UseHuiChengFu', 'UseRandomFu', 'useitem I1', 'link 13'].map((row) =>
    row.split(' '),
  );
  vi.spyOn(LittleMapModel.instance, 'littleMapBtn', 'get').mockReturnValue(
    rows.map(([trace_type, trace_par]) => ({ trace_type, trace_par })) as never,
  );
});

beforeEach(async () => {
  vi.clearAllMocks();
  const mate = (id: string, mapId: string) => ({ id, name: id, mapId, spritePoint: { x: 20, y: 30 } });
  giveModels({
    assist,
    autoPlay,
    entityMgr: {
      // No monster is found in the scene, so the first row of each place stands for it.
      getEntityByID: () => undefined,
      getMainChar: () => ({ positionComponent: me, getComponent: () => move }),
    },
    props: { itemVos: { I1: { name: '灵符' } } },
    scene,
    systems: { findPathSystem: paths },
    task: { placeAt: (tile: object) => tile },
    team: { myTeamList: [mate('me', 'here'), mate('阿青', 'here'), mate('远客', 'wild')] },
    teamProxy: { getTeamMember },
    user: {
      id: 'me',
      data: { teamId: 't1' },
      linkVos: { 12: { name: '幽洞' } },
      userData: { taskData: { id: 'task', status: 1 } },
    },
  });
  page.hide();
  page.parent = layers.layUiContainer;
  page.show();
  // The marks become visible in the handler of the loaded picture; before that there is no scale
  // and nothing to check.
  await expect.poll(() => page.getView().box_marks.visible).toBe(true);
});

const ui = () => page.getView();
/**
 * Back from picture pixels to the tile: 11 / 0.1 / 25 - 0.5 is 3.9, so tile 4. The rounding makes
 * up for markers being set on whole pixels.
 */
const placeOf = ({ x, y }: { x: number; y: number }) =>
  [x, y].map((one) => Math.round(one / SCALE / TILE - 0.5));

test('it shows who is on the map, each where he is, and the ways out of it that are open', () => {
  const nodes = ui().box_nodes.children.filter((node) => node instanceof LittleMapNode);
  // The two digits of the icon's file, the name and the tile; a marker without a name leaves two
  // spaces in a row.
  const marks = nodes.map((node) =>
    [node.img.skin.slice(-6, -4), node.lb_name.text, ...placeOf(node)].join(' '),
  );
  expect(marks).toEqual([
    '04 灰狼 4 4',
    '03 狼王 9 4',
    '05 药师 4 30',
    '05  9 30',
    '01 黑风岭 30 4',
    '01 黑风岭 30 14',
    '01 黑风岭 30 19',
    '06 阿青 20 30',
  ]);
  expect([ui().lb_title.text, ui().lb_mapdes.text]).toEqual(['青石镇', '(10,20)']);
});

test('his way leads in dots to its end, and those that he has passed go', () => {
  const { box_target, box_moveNodes, img_now, lb_myPos } = ui();
  // An angle of 180 less 90 gives the arrow's rotation, 90.
  expect([lb_myPos.text, ...placeOf(box_target), img_now.rotation]).toEqual(['(30,20)', 30, 20, 90]);
  // 500 map pixels, one dot for each 80.
  const dots = [...box_moveNodes.children];
  expect(dots).toHaveLength(6);
  // He now stands at 50.2 in the picture. The dots lie 8.33 apart from 26.2 on, so the third, at
  // 42.9, is the first within the reach of 8.3: it goes with the two before it.
  Object.assign(me, { tile_x: 20, x: 262 + 240 });
  MessageManager.event(EventEnum.MY_POS_CHANGE);
  expect(box_moveNodes.children.map((dot) => dots.indexOf(dot))).toEqual([3, 4, 5]);
  expect(ui().lb_mapdes.text).toBe('(20,20)');
  MessageManager.event(EventEnum.CLEAR_MOVE_PATH);
  expect([box_target.visible, box_moveNodes.children.length]).toEqual([false, 0]);
  Object.assign(me, { tile_x: 10, x: 262 });
});

test('a tap leads him to the tile under it, and the map closes when he has come there', () => {
  const { img_map } = ui();
  MessageManager.event(EventEnum.MAIN_CHAR_ARRIVE, 'me');
  // The middle of tile 30,12, in pixels of the picture.
  const { x, y } = img_map.localToGlobal(30.5 * TILE * SCALE, 12.5 * TILE * SCALE);
  img_map.event('click', { stageX: x, stageY: y });
  expect(paths.currMapFindPathFixPos).toHaveBeenCalledExactlyOnceWith(null, { x: 30, y: 12 });
  // This player has no isJumping, so he counts as on the ground and autoplay is stopped.
  expect(autoPlay.stopAll).toHaveBeenCalledOnce();
  MessageManager.event(EventEnum.MAIN_CHAR_ARRIVE, 'me');
  expect(hide).not.toHaveBeenCalled();
  // An arrival closes the map only when the walk itself has ended, not when the event alone comes.
  move.isArrive = true;
  MessageManager.event(EventEnum.MAIN_CHAR_ARRIVE, 'me');
  expect(hide).toHaveBeenCalledOnce();
  move.isArrive = false;
});

test('while somebody of his team is here, the realm is asked again where he is', () => {
  // The opening has asked already, so only what comes after is counted.
  const asked = getTeamMember.mock.calls.length;
  // Just past the 5000 milliseconds of the refresh.
  timer.update(timer.currTimer + 5100);
  expect(getTeamMember).toHaveBeenCalledTimes(asked + 1);
});

test('each button is called and does what its row says, and closes the map unless its way is refused', () => {
  const scrolls = (['sendUseHuiChengFu', 'sendUseRandomFu'] as const).map((name) =>
    vi.spyOn(SceneProxy.instance, name).mockReturnValue(),
  );
  const done = [0, 1, 2, 3, 4].map((index) => {
    vi.clearAllMocks();
    page['choose'](index);
    // One digit for each of link, return, random and close: "1001" is a link that was followed and
    // a map that closed, "1000" a link refused with the map left open.
    const called = [assist.toLink, ...scrolls, hide].map(({ mock }) => mock.calls.length);
    return called.join('');
  });
  expect(done).toEqual(['1001', '0101', '0011', '0001', '1000']);
  const captions = done.map((_, index) => ui().list_1.getCell(index)?.btn_name.label);
  expect(captions).toEqual(['幽洞', '回 城', '随机传送', '灵符', '']);
});
