import type { MapLayout, Thing } from './MapLayout';
import { mirrored } from './mirrored';
import { qingye } from './qingye';
import { standingRoom } from './spots';

const land = mirrored(qingye);

/** Nobody had built these yet, or dropped them. */
const later =
  'hut haystack fence wreck signpost shrine palisade watchtower ruinWall standingStone deadTree'.split(' ');
/** What stood in the place of others, and what was still whole. */
const then: Record<string, Partial<Thing> | undefined> = {
  ancientTree: { kind: 'sapling' },
  lampPost: { kind: 'brazier' },
  column: { variant: 0 },
  peach: { kind: 'maple' },
};

/** The wild land of three hundred years ago, in a red autumn and as in a mirror: so the lamp dreams of it. */
export const dreamWild: MapLayout = {
  ...land,
  id: 'dreamWild',
  resource: 'dreamWild',
  name: '旧梦青野',
  seed: 1004,
  // The heroes' camp, where robbers will live one day.
  spawn: [1330, 4600],
  safe: [{ circle: [1560, 4500], radius: 520 }],
  things: [
    ...land.things
      .filter(({ kind }) => !later.includes(kind))
      .map((thing) => ({ ...thing, ...then[thing.kind] })),
    // Where the scholar sits and writes.
    { kind: 'pavilion', x: 5100, y: 3830 },
    // Where the stone soldiers rest.
    { kind: 'guardian', x: 6960, y: 3360 },
    { kind: 'guardian', x: 7330, y: 3360 },
    { kind: 'standingStone', x: 6820, y: 3560 },
    { kind: 'standingStone', x: 7460, y: 3570, variant: 1 },
    { kind: 'standingStone', x: 7150, y: 3680, variant: 2 },
    // The altar of the wolves.
    { kind: 'standingStone', x: 5150, y: 1000, variant: 1 },
    { kind: 'standingStone', x: 5270, y: 830 },
    { kind: 'standingStone', x: 5500, y: 820, variant: 2 },
    { kind: 'standingStone', x: 5640, y: 980, variant: 1 },
    // Those who worship the stone head.
    { kind: 'brazier', x: 6400, y: 940 },
    { kind: 'brazier', x: 6704, y: 940 },
    { kind: 'banner', x: 6290, y: 1300 },
    { kind: 'banner', x: 7000, y: 1300 },
  ],
  clearings: [
    ...land.clearings!,
    // The steps to the temple hill
    [6520, 1920, 150],
    [6582, 1700, 150],
    [6640, 1480, 150],
    // At the gate, and where people stand, whom the heights show further up the screen
    ...standingRoom('900,4630 1130,4680 1713,4713 5163,3938 5632,2740 5980,4640 6420,2060 7020,1900'),
  ],
  ways: land.layers.find(({ cover }) => cover === 'earth')!.shapes,
  scatter: land.scatter.map((sown) => ({
    ...sown,
    kinds: sown.kinds.map((kind, i) => (kind === 'oak' && i % 2 ? 'maple' : kind)),
  })),
};
