import { expect, test } from 'vitest';
import { type MainPlace, mainPlaces } from './mainPlaces';

/** Never seen together. */
const inTurn = [
  // One is selected at a time.
  'bossTarget playerTarget',
  'courseTarget tracker',
  'gains talk',
  // Then it stands where a window has its title.
  'power talk',
  // Nothing opens in a fight, nor while a new level is told.
  'fightBack opening',
  'levelUp opening',
  'autoMode talk',
  'task tracker',
  'advice tracker',
];
/** Of the bottom bar's lower bands only the right part is used, and its top band's left part only while it is opened. */
const bottomBar = { ...mainPlaces.bottomBar, width: 420 };

function areaOf(
  { left, right, top, bottom, centerX = 0, width, height }: MainPlace,
  stage: readonly number[],
) {
  const x = left ?? (right === undefined ? (stage[0] - width) / 2 + centerX : stage[0] - right - width);
  const y = top ?? stage[1] - (bottom ?? 0) - height;
  return { x, y, farX: right === undefined ? x + width : stage[0] - right, farY: y + height };
}

test.each([
  ['a desktop', [1280, 720]],
  ['a phone', [1560, 720]],
  ['a tablet', [1280, 960]],
])('on %s no two parts overlap, and the player stands free', (_device, stage) => {
  const player: MainPlace = { centerX: 0, top: stage[1] / 2 - 100, width: 200, height: 190 };
  const places = Object.entries<MainPlace>({ ...mainPlaces, bottomBar, hero: player });
  const clashes = places.flatMap(([name, place], index) =>
    places.slice(index + 1).flatMap(([otherName, other]) => {
      const [a, b] = [areaOf(place, stage), areaOf(other, stage)];
      const meet = a.x < b.farX && b.x < a.farX && a.y < b.farY && b.y < a.farY;
      return meet ? [[name, otherName].sort().join(' ')] : [];
    }),
  );
  expect(clashes.filter((pair) => !inTurn.includes(pair))).toEqual([]);
});
