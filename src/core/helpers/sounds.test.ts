/*
 * Checks how `ConfigModel` picks music and sounds from a small table of rows. `standOn` puts that
 * table, a map and two mocked play functions into the models, and the tests read from the mocks'
 * calls what was played. The mocks and `Global.moduleIsShow` are shared, so both are reset after
 * each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Global } from '../Global';
import { giveModels } from '../testModels';
import { ConfigModel } from './ConfigModel';

const playBgmMusic = vi.fn();
const playSound = vi.fn();
const row = (res: string, more = {}) => ({ res, type: 0, cd: 300, par: 0, ...more });
const tbSoundVoData = {
  1002: row('wild'),
  bgm_chooseRole: row('choosing'),
  bgm_chooseServer: row('servers'),
  skill_17: row('slash', { type: 4, cd: 90 }),
  monsterDie_8: row('howl', { par: 1 }),
  tranfer: row('gate'),
  tranfer_3001: row('tower gate'),
  opt_1: row('click'),
};

function standOn(currentMapID: string) {
  giveModels({
    scene: { currentMapID },
    music: { playBgmMusic, playSound },
    tabBase: { tbSoundVoData },
  });
}

afterEach(() => {
  vi.clearAllMocks();
  Global.moduleIsShow = false;
});

// Map 9999 and the screen 'elsewhere' have no row: five requests give three calls.
test('each place has its own music; one without any goes on with the last', () => {
  for (const map of ['1002', '9999']) {
    standOn(map);
    ConfigModel.playGameBgm('map');
  }
  for (const screen of ['createRole', 'chooseServer', 'elsewhere']) ConfigModel.playGameBgm(screen);
  expect(playBgmMusic.mock.calls.flat()).toEqual(['wild', 'choosing', 'servers']);
});

test('a sound comes with its cover and pause; behind a window only some are heard', () => {
  const heard = () => {
    ConfigModel.playGameSound('skill', 17);
    ConfigModel.playGameSound('monsterDie', 8);
    ConfigModel.playGameSound('transfer');
    ConfigModel.playGameSound('opt_1');
    ConfigModel.playGameSound('opt_99');
    // Takes the calls out of the mock, so that the second round isn't mixed with the first.
    return playSound.mock.calls.splice(0);
  };
  standOn('1002');
  const [slash, howl] = [
    ['slash', 1, '4', 90],
    ['howl', 1, '', 300],
  ];
  const others = (gate: string) => [gate, 'click'].map((name) => [name, 1, '', 300]);
  expect(heard()).toEqual([slash, howl, ...others('gate')]);
  // Here the row with the map's id goes before the plain `tranfer`, and the howl, with `par` 1, is
  // silent behind a window.
  standOn('3001');
  Global.moduleIsShow = true;
  expect(heard()).toEqual([slash, ...others('tower gate')]);
});
