/*
 * Checks whom `keepsToHelp` stops the player from striking, and with which tip. Each row changes a
 * few defaults, names a target and gives the expected tip, or undefined where the strike is
 * allowed. The real model is filled through `refreshHelpInfo` and `setFight`, so the test also
 * covers how it derives boss and members.
 */
import { expect, test, vi } from 'vitest';
import { PkModeEnum, SpriteTypeEnum } from '#proto/base';
import { giveModels } from '../../core/testModels';
import { FamilyHelpModel } from './FamilyHelpModel';
import { keepsToHelp } from './keepsToHelp';

// An empty object is enough, because nothing here calls `checkFamilyHelpHongdian`.
vi.mock('../../ui/hongdian/HongdianManager', () => ({ HongdianManager: {} }));

/**
 * Written out instead of taken from `HelpTip`, so a changed number there fails here.
 */
const HELPER = 888;
const ASKER_AWAY = 884;

test.each([
  ['the boss, as the asker', {}, 'boss', undefined],
  ['his own helper', {}, 'mate', HELPER],
  ['the boss, as a helper', { helpPlayerId: 'asker', asks: false }, 'boss', undefined],
  ['whom he helps', { helpPlayerId: 'asker', asks: false }, 'asker', HELPER],
  [
    'the boss, while whom he helps is away',
    { helpPlayerId: 'asker', asks: false, isThere: false },
    'boss',
    ASKER_AWAY,
  ],
  [
    'the same in peace',
    { helpPlayerId: 'asker', asks: false, isThere: false, mode: PkModeEnum.PEACE },
    'boss',
    undefined,
  ],
  [
    'a stranger, while whom he helps is away',
    { helpPlayerId: 'asker', asks: false, isThere: false },
    'stranger',
    undefined,
  ],
  ['his own helper elsewhere', { map: 'town' }, 'mate', undefined],
])('whoever strikes %s', (_whom, given, target, tip) => {
  // By default the player himself asks, in a free fight, on the map of the boss.
  const state = {
    helpPlayerId: '',
    asks: true,
    isThere: true,
    mode: PkModeEnum.NOLIMIT,
    map: 'cave',
    ...given,
  };
  const familyHelp = new FamilyHelpModel();
  const showTip = vi.fn();
  giveModels({
    battleBoss: { getFieldBossVo: (map: string) => (map === 'cave' ? { id: 'b1' } : undefined) },
    familyHelp,
    scene: { currentMapID: state.map },
    tips: { showTip },
    user: { id: 'me', data: { attackMode: state.mode } },
  });
  // Set before the two calls below, which both read it: one to find the boss, the other to count
  // the asker among the members.
  familyHelp.helpPlayerId = state.helpPlayerId;
  familyHelp.helpList = [{ playerId: state.asks ? 'me' : 'asker', bossId: 'b1' }] as never;
  familyHelp.refreshHelpInfo();
  familyHelp.setFight(state.isThere, [{ id: 'mate' }]);
  const entityType = target === 'boss' ? SpriteTypeEnum.MONSTER : SpriteTypeEnum.PLAYER;
  expect(keepsToHelp({ dataInfo: { id: target }, entityType }, true)).toBe(!!tip);
  expect(showTip.mock.lastCall?.[0]).toBe(tip);
});
