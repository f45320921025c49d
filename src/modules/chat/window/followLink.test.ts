/*
 * Builds link tokens, follows them, and compares what the models were asked to do. Each model
 * function writes its name and arguments as one string into a shared list, so a case expects
 * either a single entry or an empty list. The flag passed to `followLink` tells a player's line
 * from one of the system.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameEnum } from '../../../core/GameEnum';
import { giveModels } from '../../../core/testModels';
import { PointUtils } from '../../../world/nav/PointUtils';
import { ChatEnum } from '../ChatEnum';
import { linkToken } from '../tokens';
import { followLink } from './followLink';

const { ITEM, MAP, NAME, OPEN, TEAM } = ChatEnum.PARAM_TYPE;
const done: string[] = [];
/**
 * Arrays are flattened one level, so `exeLink(MOVE, ['here', '17', '30'])` becomes one line of
 * words.
 */
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void done.push([name, ...values.flat()].join(' '));

beforeEach(() => {
  // Emptied in place, because the recorders hold on to this very array.
  done.length = 0;
  PointUtils.ground = { isSolid: () => false } as never;
  giveModels({
    assist: { exeLink: note('goes'), toLink: note('leads to') },
    chat: { getMap: (id: string) => (id === 'none' ? undefined : { id }) },
    entityMgr: { getMainChar: () => ({ positionComponent: { tile_x: 5 } }) },
    props: { getPropVoByID: (id: string) => (id === 'I1' ? id : undefined) },
    scene: { currentMapID: 'here' },
    team: { applyForTeam: note('applies to') },
    tips: { propsTip: note('shows'), showTip: note('tip') },
    user: { id: 'me', linkVos: { 88: {} } },
  });
});

// An undefined result means that nothing happens, not even a tip: an unknown item, a map without a
// place, or an id that `linkVos` lacks.
test.each([
  [ITEM, ['I1'], 'shows I1'],
  [ITEM, ['I2'], undefined],
  [MAP, ['there', 20, 30], 'tip 59'],
  [MAP, ['none', 20, 30], 'tip 59'],
  [MAP, ['here'], undefined],
  [NAME, ['阿青', 'me'], 'tip 81'],
  [NAME, ['阿青', 'she'], 'views she'],
  [OPEN, [88], 'leads to 88'],
  [OPEN, [89], undefined],
  [TEAM, ['t1'], 'applies to t1'],
])('a link of kind %i to %o in a line of the system', (kind, params, does) => {
  followLink(linkToken(kind, ...params), false, note('views'));
  expect(done).toEqual(does ? [does] : []);
});

test.each([
  [5, 17],
  [35, 23],
])('who comes to a place from column %i stops on his own side of whoever has called him', (from, column) => {
  // Replaces only `entityMgr`; the other models given before the test stay. From column 5 he stops
  // three columns left of 20, from 35 three columns right of it.
  giveModels({ entityMgr: { getMainChar: () => ({ positionComponent: { tile_x: from } }) } });
  followLink(linkToken(MAP, 'here', 20, 30), true, note('views'));
  expect(done).toEqual([`goes ${GameEnum.MOVE} here ${column} 30`]);
});

// The same two links do act in the table above, where the line is the system's.
test('what a player writes opens and joins nothing in the name of others', () => {
  for (const [kind, word] of [
    [OPEN, 88],
    [TEAM, 't1'],
  ] as const)
    followLink(linkToken(kind, word), true, note('views'));
  expect(done).toEqual([]);
});
