// The small grounds that all dungeons share. Each is level and open within 600 pixels of its middle.
import type { Shape, Spot } from '../ground/Field';
import type { MapLayout, Thing } from './MapLayout';
import { spots } from './spots';

/** Open places, the same on all. */
export const copySpots = {
  entrance: [1280, 1330],
  middle: [1280, 1080],
  left: [930, 1080],
  right: [1630, 1080],
  /** Where a boss waits. */
  far: [1280, 860],
} as const satisfies Record<string, Spot>;

/**
 * The centre of everything built with around, band and pair. It lies halfway across the 2560
 * pixels of width but 56 below half the height. Moving it shifts those shapes and things sideways
 * and the round ones up or down too, while coordinates written out as numbers, such as the y of a
 * pair or the strings given to spots, stay where they are.
 */
const [X, Y] = copySpots.middle;
/** A circle on the ground is seen so much lower than wide. */
const FLAT = 0.72;

/** Degrees count from the right, against the clock. */
function around(radius: number, degrees: number): [x: number, y: number] {
  // Math.cos and Math.sin take radians.
  const angle = (degrees * Math.PI) / 180;
  // The sine is subtracted because y grows down the screen, so 90 degrees lies above the middle.
  // Only the vertical part is flattened. A radius of 720 at 45 degrees gives 509 to the right and
  // 367 up, which is the point 1789, 713.
  return [Math.round(X + Math.cos(angle) * radius), Math.round(Y - Math.sin(angle) * radius * FLAT)];
}

/**
 * The half step turns the figure so that flat sides, not corners, face right, left, up and down.
 * With a count of 8 the corners lie at 22.5, 67.5 and so on up to 337.5 degrees. They run against
 * the clock, which loop and the rim build on.
 */
const corners = (radius: number, count: number) =>
  Array.from({ length: count }, (_, i) => around(radius, ((i + 0.5) * 360) / count));
/**
 * Sixteen corners keep the sides within two percent of the true radius, since cos(11.25°) is 0.98.
 * The altar's terrace of 1010 and the island of 1030 in its lake are both made this way, so the
 * gap between their outlines stays narrow and even all round.
 */
const disc = (radius: number): Shape => ({ area: corners(radius, 16) });
/**
 * The radius goes to the corners, and the middle of a side lies nearer, at 0.924 of it. The
 * tower's hall of 1120 therefore has its side walls 1035 from the middle and its far wall at y
 * 335. Measure against the sides when placing rings of things inside.
 */
const octagon = (radius: number): Shape => ({ area: corners(radius, 8), sharp: true });
/**
 * Repeats the first corner, at 22.5 degrees, to close the round. The rim joins an outer loop and a
 * reversed inner one into a single outline, whose way in and way back then run along the same seam
 * and enclose nothing there. Without the repeated corner the ring would lack its right side, from
 * 337.5 to 22.5 degrees. The added point fits only a count of 8.
 */
const loop = (radius: number) => [...corners(radius, 8), around(radius, 22.5)];
/** A phone sees these grounds nearly whole: whoever fought beside their walls would stand below its buttons. */
const rim: Shape = { area: [...loop(1400), ...loop(800).reverse()], sharp: true };
/**
 * Each angle gives one straight line outwards; 400 to 800 at 45 degrees runs from 1563, 876 to
 * 1846, 673. The inner end has to start inside the figure it joins, or a gap shows. In the tower
 * that figure is octagon(400), whose sides are only 370 from the middle, so its spokes start at
 * 360.
 */
const spokes = (from: number, to: number, width: number, degrees: number[]): Shape[] =>
  degrees.map((angle) => ({ line: [around(from, angle), around(to, angle)], width, sharp: true }));

/**
 * The last parameter is a number of looks to go through, unlike the last one of pair, which is the
 * variant itself. A 1 here gives variant 0 to each thing, while a 1 there gives variant 1 to both.
 */
const ring = (kind: string, radius: number, degrees: number[], looks = 1): Thing[] =>
  degrees.map((angle, i) => {
    // Uses the same flattening as disc and octagon, so a ring of 900 keeps inside a disc of 1010
    // at whatever angle its things stand.
    const [x, y] = around(radius, angle);
    // Looks follow the order of the angles in the list, not their size. Four standing stones with
    // 3 looks get the variants 0, 1, 2 and 0, so putting an angle in between changes those after
    // it.
    return { kind, x, y, variant: i % looks };
  });

/** To the left and to the right of the middle line. */
const pair = (kind: string, apart: number, y: number, variant = 0): Thing[] =>
  [X - apart, X + apart].map((x) => ({ kind, x, y, variant }));

/**
 * Goes at least 900 pixels beyond the map on each side. Sowing starts 200 outside and runs about
 * 700 past the lower edge, and the ground has to have its height there as well. Where it is used
 * it comes first among the rises, and the floor at z 0 follows it in the list.
 */
const everywhere: Shape = { area: spots('-900,-900 3500,-900 3500,3200 -900,3200'), sharp: true };

/**
 * What the grounds have in common, to be spread first so that a layout can replace parts of it, as
 * most do with the empty closed list. With satisfies the fields keep their exact types; declared
 * as a Partial they would count as optional, and the spread would no longer make a MapLayout. The
 * clearing holds back sown things only: things placed by hand are not tested against it, and the
 * citadel's ring of braziers at 390 stands inside it.
 */
const ground = (resource: string, name: string, seed: number) =>
  ({
    id: resource,
    resource,
    name,
    seed,
    width: 2560,
    height: 2048,
    spawn: copySpots.entrance,
    gates: [],
    npcs: [],
    monsters: [],
    safe: [],
    closed: [],
    ramps: [],
    waters: [],
    clearings: [[X, Y, 640]],
  }) satisfies Partial<MapLayout>;

/** A round terrace in a mountain lake, under the moon. */
const altar: MapLayout = {
  ...ground('altar', '祭坛', 2001),
  closed: [rim],
  layers: [
    { cover: 'moss' },
    { cover: 'meadow', patches: { size: 300, share: 0.5 }, soft: 40 },
    { cover: 'cobbles', shapes: [disc(1010)], soft: 4 },
    { cover: 'paving', shapes: [disc(800)], soft: 3, rough: 0 },
    {
      cover: 'cobbles',
      shapes: [disc(430), ...spokes(400, 800, 60, [45, 135, 225, 315])],
      soft: 3,
      rough: 0,
    },
    { cover: 'flagstones', shapes: [disc(370)], soft: 3, rough: 0 },
  ],
  rises: [
    { z: -70, edge: 1, shapes: [everywhere] },
    {
      z: 0,
      edge: 6,
      face: 'wall',
      shapes: [disc(1010), { area: spots('820,60 1740,60 1740,520 820,520'), sharp: true }],
    },
  ],
  waters: [
    {
      z: -90,
      deep: 50,
      bank: 70,
      rough: 40,
      kind: 'dark',
      shapes: [disc(1420)],
      islands: [disc(1030), { area: spots('790,-200 1770,-200 1770,520 790,520'), sharp: true }],
    },
  ],
  things: [
    { kind: 'paifang', x: X, y: 470 },
    { kind: 'burner', x: X, y: 610 },
    ...pair('guardian', 350, 470),
    ...pair('lion', 190, 630),
    ...pair('peach', 370, 210),
    ...ring('brazier', 720, [45, 135, 225, 315, 0, 180]),
    ...ring('standingStone', 900, [15, 35, 145, 165], 3),
    ...ring('banner', 900, [55, 125, 195, 345]),
    ...ring('stoneLamp', 920, [215, 240, 262, 278, 300, 325]),
  ],
  scatter: [
    { kinds: ['lotus'], afloat: true, gap: 120, share: 0.55, groups: 300 },
    { kinds: ['reeds'], shore: [-2, 18], gap: 70, share: 0.4, on: ['moss', 'meadow'] },
    { kinds: ['pine', 'bamboo', 'rock'], on: ['moss', 'meadow'], gap: 170, share: 0.7, away: 120 },
    { kinds: ['fern', 'tallGrass', 'flowers'], on: ['moss', 'meadow'], gap: 70, share: 0.6 },
  ],
  lights: [],
  beams: [{ at: [X, Y], radius: 330, color: 0xd8e8ff, power: 0.9 }],
  mists: [0, 180, 225, 315].map((angle) => ({
    at: around(1230, angle),
    z: -60,
    radius: 340,
    color: 0x6f8fb8,
    thick: 0.2,
  })),
};

/** An eight-sided hall, with a sealed gate to the floor above. */
const towerFloor: MapLayout = {
  ...ground('towerFloor', '塔层', 2002),
  closed: [rim],
  roof: 200,
  layers: [
    { cover: 'flagstones' },
    { cover: 'cobbles', shapes: [octagon(900)], soft: 3, rough: 0 },
    { cover: 'paving', shapes: [octagon(820)], soft: 3, rough: 0 },
    {
      cover: 'cobbles',
      shapes: [octagon(400), ...spokes(360, 780, 70, [0, 90, 180, 270])],
      soft: 3,
      rough: 0,
    },
    { cover: 'flagstones', shapes: [octagon(330)], soft: 3, rough: 0 },
  ],
  rises: [
    { z: 340, edge: 1, face: 'wall', shapes: [everywhere] },
    { z: 0, edge: 5, face: 'wall', shapes: [octagon(1120)] },
  ],
  things: [
    { kind: 'sealedGate', x: X, y: 420 },
    ...pair('guardian', 400, 500),
    ...pair('lion', 240, 600),
    ...ring('column', 900, [22, 42, 138, 158]),
    ...ring('column', 900, [202, 338], 1),
    ...ring('brazier', 760, [22, 62, 118, 158, 202, 248, 292, 338]),
    ...ring('weaponRack', 950, [8, 172]),
    ...ring('burner', 940, [225, 315]),
    ...ring('banner', 990, [32, 52, 128, 148], 1),
  ],
  scatter: [],
  lights: [],
  beams: [{ at: [X, Y], radius: 260, color: 0xffe0b0, power: 1.1 }],
};

/**
 * Serves twice, as the outline of the floor at z 0 and as the bounds for sown crystals, so both
 * change together. This ground closes no rim; the rock at 380 around the hollow bounds it instead.
 * That rock is above the roof of 200, where sow skips each spot, so the rocks sown at a rim end up
 * along the clefts and not on top of the walls. The lines of the clefts come no nearer to the
 * middle than 780 pixels sideways.
 */
const hollow: Shape[] = [
  {
    area: spots(
      '300,900 560,520 1000,440 1280,340 1620,450 2060,540 2280,960 2180,1440 1760,1720 1240,1780 720,1700 340,1380',
    ),
  },
];

/** A scorched hollow in the rock, with the fire of the deep in its clefts. */
const lair: MapLayout = {
  ...ground('lair', '巢穴', 2003),
  roof: 200,
  layers: [
    { cover: 'cavefloor' },
    { cover: 'gravel', patches: { size: 240, share: 0.36 }, soft: 30 },
    { cover: 'ash', patches: { size: 300, share: 0.3 }, soft: 50 },
    { cover: 'flagstones', shapes: [{ circle: [X, 800], radius: 300 }], soft: 30, rough: 50 },
  ],
  rises: [
    { z: 380, edge: 1, face: 'cavewall', shapes: [everywhere] },
    { z: 0, edge: 16, rough: 38, face: 'cavewall', shapes: hollow },
    {
      z: -300,
      edge: 14,
      rough: 26,
      face: 'cavewall',
      shapes: [
        { line: spots('380,860 500,1120 470,1400'), width: 170 },
        { line: spots('2160,820 2060,1100 2100,1380'), width: 170 },
      ],
    },
  ],
  things: [
    { kind: 'stoneHead', x: X, y: 560 },
    ...pair('brazier', 270, 700),
    ...pair('brazier', 560, 1380),
    { kind: 'bones', x: 800, y: 740 },
    { kind: 'bones', x: 1700, y: 1560 },
    { kind: 'column', x: 900, y: 600, variant: 1 },
    { kind: 'column', x: 1690, y: 640, variant: 2 },
    { kind: 'greatCrystal', x: 1900, y: 720 },
    { kind: 'greatCrystal', x: 640, y: 660 },
    { kind: 'campfire', x: 980, y: 1560 },
  ],
  scatter: [
    { kinds: ['caveCrag', 'stalagmite'], cliff: 'foot', gap: 130, share: 0.6 },
    { kinds: ['caveRock', 'stalagmite'], cliff: 'foot', gap: 90, share: 0.5, variants: [0, 3] },
    { kinds: ['caveRock'], cliff: 'rim', gap: 80, share: 0.5, variants: [0, 2] },
    { kinds: ['crystal'], shapes: hollow, gap: 300, share: 0.3, variants: [0, 1] },
  ],
  lights: [500, 2080].map((x) => ({ at: [x, 1100], z: -40, color: 0xff4a18, reach: 620, power: 2.2 })),
  beams: [{ at: [X, 1000], radius: 280, color: 0xffd0a0, power: 1.2 }],
  mists: [480, 2090].map((x) => ({ at: [x, 1120], z: -200, radius: 240, color: 0xc8481c, thick: 0.2 })),
};

/** From the middle line to each side, and down the plan. */
const band = (apart: number, from: number, to: number): Shape => ({
  area: [
    [X - apart, from],
    [X + apart, from],
    [X + apart, to],
    [X - apart, to],
  ],
  sharp: true,
});

/** The court before the throne hall, in a moat of lotus. */
const palace: MapLayout = {
  ...ground('palace', '皇宫', 2004),
  closed: [rim],
  layers: [
    { cover: 'meadow' },
    { cover: 'cobbles', shapes: [band(1010, -200, 1740)], soft: 4 },
    { cover: 'paving', shapes: [band(860, -200, 1600)], soft: 3 },
    { cover: 'sand', shapes: [band(128, 560, 1600)], soft: 1, rough: 0 },
    { cover: 'carpet', shapes: [band(116, 560, 1588)], soft: 1, rough: 0 },
  ],
  rises: [
    { z: -70, edge: 1, shapes: [everywhere] },
    { z: 0, edge: 6, face: 'wall', shapes: [band(1010, -200, 1740)] },
  ],
  waters: [
    {
      z: -90,
      deep: 50,
      bank: 60,
      rough: 30,
      shapes: [band(1180, -400, 1920)],
      islands: [band(1030, -300, 1760)],
    },
  ],
  things: [
    { kind: 'hall', x: X, y: 310 },
    ...pair('pavilion', 800, 480),
    ...pair('lion', 250, 660),
    ...pair('burner', 420, 660),
    ...[690, 900, 1110, 1320, 1530].flatMap((y) => pair('brazier', 790, y)),
    ...[795, 1005, 1215, 1425].flatMap((y) => pair('banner', 900, y)),
    ...[250, 550, 850].flatMap((apart) => pair('gardenWall', apart, 1690)),
    ...pair('stoneLamp', 90, 1680),
  ],
  scatter: [
    { kinds: ['lotus'], afloat: true, gap: 110, share: 0.6, groups: 300 },
    { kinds: ['willow', 'peach', 'pine'], on: ['meadow'], gap: 190, share: 0.7, away: 120 },
    { kinds: ['tallGrass', 'flowers', 'fern'], on: ['meadow'], gap: 70, share: 0.6 },
  ],
  lights: [],
  beams: [],
};

/**
 * Half the width of the street that runs down the plan, because band measures from the middle line
 * to each side: 420 pixels, from x 1070 to 1490. The street across takes 1.4 times this, 294,
 * which is 0.7 of 420 and so looks about as wide on the flattened ground. The two bastions stand
 * on the same edges, but their 210 is written out and has to be changed along with this.
 */
const STREET = 210;

/** The square of a besieged city, before the wall and the gate of its palace. */
const citadel: MapLayout = {
  ...ground('citadel', '王城', 2005),
  closed: [rim],
  layers: [
    { cover: 'earth' },
    { cover: 'turf', patches: { size: 260, share: 0.35 }, soft: 40 },
    { cover: 'cobbles', shapes: [band(900, 400, 1720)], soft: 12 },
    {
      cover: 'paving',
      shapes: [
        band(STREET, 300, 2300),
        { line: spots('-200,1080 2760,1080'), width: STREET * 1.4, sharp: true },
      ],
      soft: 4,
      rough: 16,
      patches: { size: 240, share: 0.86 },
    },
    // Where the streets cross.
    { cover: 'cobbles', shapes: [octagon(330)], soft: 3, rough: 0 },
    { cover: 'flagstones', shapes: [octagon(270)], soft: 3, rough: 0 },
    { cover: 'sand', shapes: [octagon(132)], soft: 1, rough: 0 },
    { cover: 'carpet', shapes: [octagon(120)], soft: 1, rough: 0 },
  ],
  rises: [],
  things: [
    { kind: 'hall', x: X, y: 250 },
    ...pair('cityWall', 573, 470),
    ...pair('cityWall', 1089, 470),
    ...pair('bastion', 210, 470),
    { kind: 'paifang', x: X, y: 500 },
    ...pair('lion', 150, 610),
    ...pair('banner', 250, 640),
    ...pair('brazier', 330, 620),
    ...pair('weaponRack', 560, 620),
    { kind: 'shop', x: 380, y: 830, variant: 1 },
    { kind: 'tavern', x: 2210, y: 850 },
    { kind: 'house', x: 360, y: 1420, variant: 2 },
    { kind: 'shop', x: 2200, y: 1430 },
    ...ring('brazier', 390, [38, 142, 218, 322]),
    ...pair('lampPost', 650, 900),
    ...pair('lampPost', 650, 1260),
    ...pair('banner', 690, 1000, 1),
    ...pair('banner', 690, 1180, 1),
    { kind: 'stall', x: 700, y: 1640, variant: 1 },
    { kind: 'stall', x: 1860, y: 1650 },
    { kind: 'pile', x: 900, y: 1690 },
    { kind: 'cart', x: 1620, y: 1700 },
    ...pair('stoneLamp', 270, 1700),
  ],
  scatter: [
    { kinds: ['willow', 'peach', 'oak'], on: ['earth', 'turf'], gap: 210, share: 0.6, away: 60 },
    { kinds: ['bush', 'tallGrass', 'flowers'], on: ['earth', 'turf'], gap: 80, share: 0.5 },
  ],
  lights: [],
};

/**
 * The layouts are built while the module loads, so the helpers they call have to be defined above
 * them. Each has its resource as its id, and a further ground needs one of its own, since paint
 * jobs look a layout up by id and take the first match.
 */
export const copyGrounds = [altar, towerFloor, lair, palace, citadel];
