/*
 * Checks the addresses and model names that Path builds, then the drawing order that
 * AvatarPartEnum gives for a direction. The tests share one scene and one user, handed over by
 * giveModels before any of them runs. Path finds them through the global model, so changing the
 * scene object in a test changes what later calls see.
 */
import { expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { Global } from '../Global';
import { giveModels } from '../testModels';
import { ActionEnum } from './ActionEnum';
import { AvatarPartEnum } from './AvatarPartEnum';
import { DirectionEnum } from './DirectionEnum';
import { Path } from './Path';

const { RUN, STAND, UI } = ActionEnum;
const scene = { isInWorldFirst: false, monsterTemps: { M1: { res: 'wolf' } } };
giveModels({ scene, user: { id: 'me' } });

// The string '0' is truthy and gets a model, while an empty id gives undefined. From 2 on the name
// takes its other form, with the number padded to two digits.
test('a body has its model, and nobody is without one', () => {
  const names = [
    [1, 0],
    ['0', 1],
    [7, 1],
    [10, 0],
    ['', 0],
  ].map(([id, sex]) => Path.getBodyName(id, Number(sex)));
  expect(names).toEqual(['fss_nan_1', 'fss_nv_0', 'fss_taozhuang07_nv', 'fss_taozhuang10_nan', undefined]);
  // The number 0 counts as empty here and falls back to the default for the sex.
  expect([Path.getBodyId('', 1), Path.getBodyId(0, 0), Path.getBodyId(5, 1)]).toEqual(['1300', '1000', 5]);
});

test('what somebody wears is read from his properties', () => {
  const {
    avatorBodyId: body,
    avatorWeaponId: weapon,
    avatorWingId: wing,
    avatorProtect: guard,
  } = PropertyType;
  // Keyed by the schema's own numbers, so the test fails if the constants in Path drift away from
  // them.
  const look = (id: string) => ({
    base: { [body]: 1, [weapon]: 2, [wing]: 3, [guard]: 4 },
    commonData: { id },
  });
  // These four can be taken off the class because they don't use "this"; getMonsterPath does and
  // has to be called on Path.
  const { getRolePath, getArmPath, getWingPath, getGuradPath } = Path;
  expect([getRolePath, getArmPath, getWingPath, getGuradPath].map((path) => path(look('me'), RUN))).toEqual([
    'assets/role/1_run.atlas',
    'assets/arms/2_run.atlas',
    'assets/Wing/3_run.atlas',
    'assets/gurad/4_run.atlas',
  ]);
  // From here on only the player's own weapon is shown; 'other' gets the substitute 102005. The
  // flag stays set, but the tests below don't read it.
  scene.isInWorldFirst = true;
  expect(['me', 'other'].map((id) => getArmPath(look(id), STAND))).toEqual([
    'assets/arms/2_stand.atlas',
    'assets/arms/102005_stand.atlas',
  ]);
});

test('mounts have pictures of men and women, standing and running', () => {
  const kinds = [
    [0, RUN],
    [1, STAND],
    [2, RUN],
    [0, UI],
  ] as const;
  // Type 2 and the action UI have no picture, so both give null.
  expect(kinds.map(([type, action]) => Path.getMountPath(type, 'm5', action))).toEqual([
    'assets/mount/m5_mrun.atlas',
    'assets/mount/m5_fstand.atlas',
    null,
    null,
  ]);
});

test('figures, icons and names lie in the folders of the resource server', () => {
  expect([
    Path.getMonsterPath('M1', RUN),
    Path.getwingUIPath1(3, UI),
    Path.getRoleUIPath(1),
    Path.getArmUIPath(2),
    Path.getwingUIPath(3),
    Path.getBiaochePath('cart'),
    Path.getElvesPath('elf'),
    Path.getItemName({ icon: 'item.png' }),
    Path.getRuneIcon('rune'),
    Path.getMingwangIcon('rank'),
    Path.getMingwangName('rank'),
    Path.getHorseHeadPath('horse'),
  ]).toEqual([
    'assets/monster/wolf_run.atlas',
    'assets/Wing/3_ui.atlas',
    'assets/role/1_smallui',
    'assets/arms/2_smallui',
    'assets/Wing/3_smallui',
    'assets/biaoche/cart/',
    'assets/new/pet/elf/',
    'assets/ui/propName/item.png',
    'assets/icon/rune/rune.png',
    'assets/mingwang/icons/rank.png',
    'assets/mingwang/names/rank.png',
    `${Global.horseUIPath}icon/horse.png`,
  ]);
});

// The lists run from the lowest layer to the highest. Attacking towards EAST moves the wing from
// the top to the bottom.
test('the back of who looks away lies above his weapon', () => {
  const { BODY, WEAPON, WING } = AvatarPartEnum;
  const { NORTH, SOUTH, EAST, NORTH_WEST } = DirectionEnum;
  const order = (direction: number, isAttack?: boolean) => AvatarPartEnum.getSortOrder(direction, isAttack);
  expect([order(NORTH), order(SOUTH)]).toEqual([
    [WEAPON, BODY, WING],
    [WING, BODY, WEAPON],
  ]);
  expect([order(EAST), order(EAST, true), order(NORTH_WEST, true)]).toEqual([
    [BODY, WEAPON, WING],
    [WING, BODY, WEAPON],
    [BODY, WEAPON, WING],
  ]);
});
