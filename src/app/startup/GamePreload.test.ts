/*
 * Checks the way from START_LOAD_RES to the start of the game, with a mocked loader so that each
 * test decides when files arrive. `follow` writes everything that happens into one log; the table
 * of cases plays files and login check in different orders and compares the whole log. Login
 * model, dispatcher and loader are shared by the tests, hence the cleaning after each.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { maps } from '../../../realm/content/maps';
import type { Store } from '../../../realm/server/Store';
import { gameConfig } from '../../../realm/server/web/gameConfig';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { type LoadItem, loader } from '../../kit/load/Loader';
import { LoginLan } from '../../net/login/LoginLan';
import { LoginModel } from '../../net/login/LoginModel';
import { GamePath } from '../../world/map/GamePath';
import { GamePreload } from './GamePreload';

/**
 * Hoisted because the factory of `vi.mock` runs before ordinary constants of this module exist.
 */
const shown = vi.hoisted(() => new Set<string>());
// Windows need a browser.
vi.mock('../../ui/UIManager', () => ({
  UIManager: { isShow: (name: string) => shown.has(name), show: (name: string) => shown.add(name) },
}));

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  // A `GamePreload` subscribes in its constructor and never leaves; without this, one from an
  // earlier test would answer the next test's events too.
  MessageManager.dispatcher.offAll();
  loader.loaded.clear();
  shown.clear();
  Object.assign(LoginModel.instance, {
    isNewRole: false,
    allLoaded: false,
    isLoginCheckSuccess: false,
    isGameMainInit: false,
  });
});

test('the ground under a new character is loaded before the game begins', () => {
  // Neither files nor code arrive, so the preload stops after its first request, the only one
  // looked at here.
  const never = new Promise<never>(() => {});
  const load = vi.spyOn(loader, 'load').mockReturnValue(never);
  vi.stubGlobal('firstGround', gameConfig({} as Store, '', false).firstGround);
  LoginModel.instance.isNewRole = true;
  new GamePreload(() => never);
  MessageManager.event(EventEnum.START_LOAD_RES);
  const urls = (load.mock.calls[0] as unknown as [LoadItem[]])[0].map(({ url }) => url);
  const [{ resource, spawn }] = maps;
  // The spawn gives the column first, while `getGroundPath` takes the row first.
  const [column, row] = spawn.map((pixels) => Math.floor(pixels / Global.TILE_WIDTH));
  expect(urls).toContain(GamePath.getGroundPath(resource, row, column));
});

const TABLES = `${Global.dataPath}all.data`;

/** What happens on the way into the game, step by step. */
function follow(isNewRole: boolean) {
  const log: string[] = [];
  const login = Object.assign(LoginModel.instance, { isNewRole });
  const bytes = new ArrayBuffer(1);
  let arrive: (files: unknown) => void;
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(loader, 'clear').mockImplementation((address) => void log.push(`clears ${address}`));
  vi.spyOn(loader, 'load').mockImplementation(((
    what: string | LoadItem[],
    { progress, fresh }: { progress?: (fraction: number) => void; fresh?: boolean } = {},
  ) => {
    // A list stays pending until `filesCome` resolves it, but a single address resolves at once.
    // Progress is told within the call, so "at 0.5" directly follows "loads all".
    log.push(typeof what === 'string' ? `loads ${what}${fresh ? ' afresh' : ''}` : 'loads all');
    progress?.(0.5);
    return typeof what === 'string' ? Promise.resolve() : new Promise((resolve) => (arrive = resolve));
  }) as never);
  vi.spyOn(Global, 'initTable').mockImplementation(() => log.push('reads the tables'));
  // The retries offered to the player, oldest first.
  const asks: (() => void)[] = [];
  giveModels({
    tips: { showLoginTip: (text: string, again: () => void) => asks.push(again) && log.push(text) },
  });
  MessageManager.on(EventEnum.LOAD_PROGRESS, null, (part: number) => log.push(`at ${part}`));
  new GamePreload(async () => () => log.push('the game begins'));
  // A timer fires after the promise callbacks that are already due, so the awaits inside the
  // preload have run on before the next step is logged.
  const settle = () => new Promise((done) => setTimeout(done));
  return {
    log,
    asks,
    settle,
    start: () => MessageManager.event(EventEnum.START_LOAD_RES),
    async filesCome(hasTables = true) {
      if (hasTables) loader.loaded.set(TABLES, { type: 'bytes', data: bytes, pages: [] });
      else loader.loaded.delete(TABLES);
      // Resolves the latest list request. Its value doesn't matter: `readTables` asks the loader
      // for the tables by address.
      arrive([]);
      await settle();
    },
    async admitted() {
      login.isLoginCheckSuccess = true;
      MessageManager.event(EventEnum.LOGIN_CHECK_SUCCESS);
      await settle();
    },
  };
}

/**
 * The tables leave the loader before they are read, so when they are missing the first entry still
 * appears, without the second.
 */
const READS = ['clears assets/data/all.data', 'reads the tables'];
const LOADS = ['loads all', 'at 0.5'];
// Each case has a title, whether the role is new, the steps and the expected log. An entry ending
// in a colon is a step, and what follows it is what that step caused. The closing "check" in the
// first two cases causes nothing, since `isGameMainInit` is already set.
test.each<[string, boolean, string[], string[]]>([
  [
    'files, then the login check',
    false,
    ['files', 'check', 'check'],
    [...LOADS, 'files:', ...READS, 'check:', 'the game begins', 'check:'],
  ],
  [
    'the login check, then files',
    false,
    ['check', 'files', 'check'],
    [...LOADS, 'check:', 'files:', ...READS, 'the game begins', 'check:'],
  ],
  [
    'files without the tables, which then come',
    false,
    ['check', 'no tables', 'again', 'files'],
    [
      ...LOADS,
      'check:',
      'no tables:',
      READS[0],
      LoginLan.DATA_FAILED,
      'again:',
      'loads assets/data/all.data afresh',
      ...LOADS,
      'files:',
      ...READS,
      'the game begins',
    ],
  ],
  [
    'somebody new, for whom the way into the map follows on the same bar',
    true,
    ['files', 'check'],
    ['loads all', 'at 0.5', 'files:', ...READS, 'check:', 'the game begins', 'at 0.2'],
  ],
])('the game begins once: %s', async (_, isNewRole, steps, expected) => {
  const way = follow(isNewRole);
  const acts: Record<string, () => unknown> = {
    files: () => way.filesCome(),
    'no tables': () => way.filesCome(false),
    check: () => way.admitted(),
    // Settling matters here: the tables are fetched alone first, and only then does the second
    // list request replace `arrive` for the "files" step.
    again: async () => {
      way.asks.shift()!();
      await way.settle();
    },
  };
  way.start();
  // The second event must not load again: `_started` is set, and the expected logs hold just one
  // "loads all" for it.
  way.start();
  for (const step of steps) {
    way.log.push(`${step}:`);
    await acts[step]();
  }
  // Later the pictures of the login screen are needed no more.
  loader.loaded.set('bigImage/LoginGame/back.jpg', { type: 'image', data: {}, pages: [] });
  // Not a picture of the screens before the game, so the log must not show it cleared.
  loader.loaded.set('bigImage/other.jpg', { type: 'image', data: {}, pages: [] });
  MessageManager.event(EventEnum.ENTER_GAME);
  expect(way.log).toEqual([
    ...expected,
    'clears bigImage/LoginGame/back.jpg',
    'loads res/atlas/CombatText.atlas',
  ]);
});
