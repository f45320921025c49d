// How figures and what they hold are drawn: where the vertex programs place them, and what becomes of each field of a file.
import { expect, test } from 'vitest';
import { BaseEvent } from '../base/EventDispatcher';
import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import * as TimeUtil from '../base/TimeUtil';
import { Channel, type ClipFile } from '../files/ClipFile';
import { encodeGroup, ItemType, type GroupFile } from '../files/GroupFile';
import { encodeMaterial, pictureMaterial, type MaterialFile } from '../files/MaterialFile';
import { encodeObj } from '../files/ObjFile';
import { encodeRole, type RoleFile } from '../files/RoleFile';
import { fileSection, imageSection, SectionTag } from '../files/sections';
import { Matrix3D } from '../math/Matrix3D';
import { draw, files, gl, SIZE, view } from '../testing/effectStage';
import { makeRole } from '../testing/makeRole';
import { picture } from '../testing/memoryFiles';
import { hearPlaces, newsOf, othersOf, placesInWords, type Look } from '../testing/placedVertices';
import { settle } from '../testing/settle';
import { CompleteState, Display3dMovie } from './Display3dMovie';
import { Display3DSprite } from './Display3DSprite';

const placedBy = hearPlaces(gl, true);

/** Milliseconds; the clips last 200 and 133. */
const STEP = 41.3;
/** In steps, one after the other. */
const MOMENTS = [1, 2, 3];

/**
 * Each channel is a bit, and changtype joins those that vary for a bone. Their values lie in a
 * frame from startIndex on: below, the first bone takes values 0 to 2 and the second 3 to 5, so a
 * frame has six numbers. The flags in translations follow the same order: X, Z and Y, at 0, 1 and
 * 3, are true.
 */
const { X, Y, Z, QX, QY, QZ } = Channel;

/** Two bones that do all that a bone can, and one that holds still. */
const clip = (frames: number[][]): ClipFile => ({
  inLoop: 1,
  inter: [],
  bounds: [],
  nameHeight: 0,
  bones: [
    { father: -1, changtype: X | Z | QZ, startIndex: 0, x: 3, y: 4, z: 20, qx: 0.1, qy: -0.2, qz: 0 },
    { father: 0, changtype: Y | QX | QY, startIndex: 3, x: 9, y: 2, z: 15, qx: 0, qy: 0, qz: 0.15 },
    { father: 1, changtype: 0, startIndex: 0, x: 2, y: 7, z: 11, qx: 0.05, qy: 0.1, qz: -0.3 },
  ],
  translations: [true, true, false, true, false, false],
  fine: false,
  frames: frames.map((values) => Float32Array.from(values)),
  posAry: [],
});

/**
 * One triangle on three bones. A vertex has 13 numbers: position, texture coordinate, four bone
 * numbers and four weights that add up to 1. bindPosAry has six numbers for each bone, which come
 * out as -0.1, 0, 0.1 and then 4, 6, 8.
 */
const role: RoleFile = {
  ...makeRole({ url: 'figure.txt', texture: 'red.png', bones: 1, sides: 3 }),
  skin: {
    fileScale: 1.2,
    tittleHeight: 70,
    hitBox: { x: 12, y: 60 },
    sharedBindPoses: null,
    meshes: [
      {
        bindPosAry: Float32Array.from({ length: 18 }, (_, i) => ((i % 6) - 1) * (i % 6 < 3 ? 0.1 : 2)),
        geometry: {
          vertices: Float32Array.from(
            [
              [1, 2, 3, 0.1, 0.2, 0, 1, 0, 0, 0.7, 0.3, 0, 0],
              [12, 5, 20, 0.9, 0.3, 1, 2, 0, 0, 0.5, 0.5, 0, 0],
              [4, 15, 44, 0.4, 0.8, 2, 0, 1, 0, 0.6, 0.2, 0.2, 0],
            ].flat(),
          ),
          indices: Uint16Array.of(0, 1, 2),
          boneNewIDAry: Uint16Array.of(1, 0, 2),
        },
        materialUrl: 'material/figure_byte.txt',
        materialParamData: [{ name: 'main', type: 0, url: 'red.png' }],
        particleAry: [],
      },
    ],
    sockets: [
      {
        name: 'hand',
        boneName: 'b',
        index: 1,
        x: 5,
        y: 3,
        z: 2,
        rotationX: 20,
        rotationY: 35,
        rotationZ: 50,
      },
    ],
  },
  actions: [
    {
      name: 'stand',
      clip: clip(Array.from({ length: 6 }, (_, i) => [i, 2 * i, i / 20, 9 - i, 0.3 - i / 10, i / 15])),
    },
    {
      name: 'attack',
      clip: clip(Array.from({ length: 4 }, (_, i) => [9 - i, i, 0.2, 3 * i, i / 9, -i / 11])),
    },
  ],
};

/**
 * The length of fc in the program text and fcNum must agree. All five entries go into the colour,
 * because a GLSL compiler may drop uniforms that have no effect.
 */
const pages = {
  ...pictureMaterial(
    `precision mediump float; varying vec2 v0; uniform sampler2D fs0; uniform vec4 fc[5];
    void main() { gl_FragColor = texture2D(fs0, v0) * fc[0] + fc[1] * fc[2] * fc[3] + fc[4]; }`,
    { url: 'red.png' },
  ),
  hasTime: true,
  timeSpeed: 2,
  killNum: 0.3,
  useKill: true,
  fogMode: 1,
  fcNum: 5,
  fcIDAry: [1, 2, 3],
  constList: [
    {
      id: 4,
      value: { x: 0.1, y: 0.2, z: 0.3, w: 0.4 },
      paramName0: 'glow',
      param0Type: 1,
      param0Index: 0,
      paramName1: 'tint',
      param1Type: 3,
      param1Index: 1,
      paramName2: '',
      param2Type: 0,
      param2Index: 0,
      paramName3: '',
      param3Type: 0,
      param3Index: 0,
    },
  ],
} satisfies MaterialFile;

const none = fileSection(SectionTag.PARTICLE_TYPE);
/**
 * Scale and rotation differ on each axis, so that axes which are swapped or applied in another
 * order give other places. The tint here has the name and type of the second parameter in pages.
 * figureOf overwrites both URLs.
 */
const held: GroupFile = {
  version: 35,
  images: imageSection([]),
  meshes: none,
  materials: none,
  particles: none,
  isGroup: true,
  items: [
    {
      types: ItemType.PREFAB_TYPE,
      transform: {
        position: { x: 7, y: 5, z: 3 },
        scale: { x: 1.2, y: 0.8, z: 1.5 },
        rotation: { x: 15, y: 40, z: 60 },
      },
      objUrl: 'blade.obj',
      materialUrl: 'blade.txt',
      materialInfoArr: [{ name: 'tint', type: 3, x: 0.5, y: 0.6, z: 0.7 }],
    },
  ],
};
/**
 * Five numbers for each vertex: position, then texture coordinate.
 */
const blade = {
  version: 20,
  name: '',
  vertices: Float32Array.of(0, 1, 2, 0.1, 0.2, 3, 20, 5, 0.9, 0.4, 8, 4, 30, 0.5, 0.8),
  indices: Uint16Array.of(0, 1, 2),
  collisions: [],
};

/**
 * Numbers the folders, so that no two figures share a URL and a changed file cannot be mistaken
 * for an earlier one.
 */
let count = 0;

/** Somebody who holds a blade, with files of his own. */
function figureOf(
  own: { role?: RoleFile; held?: GroupFile; material?: MaterialFile; blade?: typeof blade } = {},
) {
  const folder = `own${count++}/`;
  // What the caller gives is spread last and so replaces the usual file of that kind.
  const one = { role, held, material: pages as MaterialFile, blade, ...own };
  const [item] = one.held.items;
  files[`${folder}role.txt`] = encodeRole({
    ...one.role,
    images: imageSection([{ name: 'red.png' }]),
  });
  files[`${folder}blade.obj`] = encodeObj(one.blade);
  // The item below asks for blade.txt, but the bytes lie under the name with _byte, as the
  // material of the role does too.
  files[`${folder}blade_byte.txt`] = encodeMaterial(one.material);
  files[`${folder}held.txt`] = encodeGroup({
    ...one.held,
    items: [{ ...item!, objUrl: `${folder}blade.obj`, materialUrl: `${folder}blade.txt` }],
  });
  // All files are in place before the figure asks for the first one. Playing and adding the part
  // do not wait for them; arrive does.
  const figure = new Display3dMovie();
  figure.setRoleUrl(`${folder}role.txt`);
  figure.play('stand');
  figure.addPart('weapon', 'hand', `${folder}held.txt`);
  return figure;
}

/**
 * Brackets reach the private field. The result is undefined until the group has been read, and
 * again once the part is removed.
 */
const bladeOf = (figure: Display3dMovie) =>
  [...figure['_partDic'].values()].flat().find((part) => part instanceof Display3DSprite);

/**
 * The blade counts only with both its material and its shape, which come from separate files.
 */
const isThere = (figure: Display3dMovie) =>
  figure.skinMesh?.meshAry.every(({ ready }) => ready) &&
  bladeOf(figure)?.material &&
  bladeOf(figure)?.objData;

/** Files are read over several frames. */
async function arrive(figures: readonly Display3dMovie[]) {
  for (let tries = 0; !figures.every((figure) => isThere(figure)); tries++) {
    // Ends the test with a clear error when a file never comes, where the loop would otherwise go
    // on for ever.
    if (tries > 500) throw new Error('A figure has not come');
    draw(1);
    await settle(1);
  }
}

/**
 * Shared by all looks: getSocket fills it, and its numbers are turned into words before the next
 * call.
 */
const socket = new Matrix3D();

/** How it is drawn at each moment, and what it says of itself. */
function watch(figure: Display3dMovie, act?: (figure: Display3dMovie) => void): Look[] {
  figure.x = SIZE / 2;
  figure.z = (-SIZE / 2) * Scene_data.SCALE_Z;
  view.tscene.addMovieDisplay(figure);
  let ends = 0;
  figure.addEventListener(BaseEvent.COMPLETE, () => void ends++, figure);
  // The clock of its material.
  bladeOf(figure)!.time = TimeUtil.time;
  // Comes after the blade's clock is set, because an act may take the blade away. The listener is
  // also in place by now, so an end that the act itself brings about is counted.
  act?.(figure);
  // draw takes its time in frames, hence the division by the milliseconds of one frame.
  const step = () => draw(STEP / Scene_data.frameTime);
  // The moments add up: the looks come after 1, 3 and 6 steps, at about 41, 124 and 248
  // milliseconds. The last is longer than either clip, so repeating, holding and going back can be
  // told apart.
  const looks = MOMENTS.map((steps) => {
    // One step fewer than the moment asks for, since placedBy runs the last one itself and listens
    // to it.
    for (let i = 1; i < steps; i++) step();
    const look = placesInWords(placedBy(step), SIZE);
    figure.getSocket('hand', socket);
    const { skinMesh } = figure;
    // Rounded, so that tiny differences in floating point do not show up as changes. In hand, x is
    // measured from the middle of the stage and z from the figure.
    const facts = {
      action: figure.curentAction,
      ends,
      'part of the clip': figure.animNormalizerTime.toFixed(2),
      hand: [socket.x - SIZE / 2, socket.y, socket.z - figure.z].map((value) => value.toFixed(1)).join(' '),
      measures:
        skinMesh &&
        Object.values(skinMesh.extent)
          .map((value) => value.toFixed(1))
          .join(' '),
      'hit at': skinMesh?.hitPosItem
        .map(({ x, y, z }) => [x, y, z].map((value) => value.toFixed(0)).join(' '))
        .at(-2),
      'name at': skinMesh?.tittleHeight,
    };
    for (const [name, value] of Object.entries(facts)) look.set(name, String(value));
    return look;
  });
  view.tscene.removeMovieDisplay(figure);
  // The scale of the world is shared by all figures. Left as one act set it, it would enlarge each
  // figure watched after that.
  scaleWorld.setTo(1, 1, 1);
  figure.destory();
  return looks;
}

/**
 * The keys are the words written into the snapshot, so renaming one changes the accepted file.
 */
const acts: Readonly<Record<string, (figure: Display3dMovie) => void>> = {
  turned: (figure) => Object.assign(figure, { rotationX: 20, rotationY: 35, rotationZ: 50 }),
  larger: (figure) => void (figure.scale = 1.4),
  'in a larger world': () => scaleWorld.setTo(1.1, 1.2, 1.3),
  'strikes again and again': (figure) => figure.play('attack'),
  'strikes and holds': (figure) => figure.play('attack', CompleteState.HOLD),
  'strikes and stands': (figure) => figure.play('attack', CompleteState.BACK),
  'strikes and stays': (figure) => figure.play('attack', CompleteState.FREE),
  'does what he never learnt': (figure) => figure.play('swim', CompleteState.BACK),
  'is held up': (figure) => void (figure.pauseAnim = true),
  'is hidden': (figure) => void (figure.visible = false),
  'is hidden but for his blade': (figure) => void (figure.meshVisible = false),
  'stands outside': (figure) => void (figure.x = SIZE * 4),
  'stands just outside': (figure) => void (figure.x = SIZE + 170),
  'casts a round shadow': (figure) => void (figure.shadow = true),
  'casts his own shadow': (figure) => void (figure.enableAnimPlaranShadow = true),
  'lays his blade down': (figure) => figure.removePart('weapon'),
  'rides somebody': (figure) => {
    // The one who is ridden is a plain object instead of a second figure, so the place of its
    // socket is known exactly.
    figure.bindSocket = 'hand';
    figure.bindTarget = {
      visible: true,
      inView: true,
      getIsShadow: () => true,
      getSocket: (name, target) => {
        target.identity();
        // The length of the name goes into the place: hand gives 4 to the right of the middle.
        // Asking for a socket with a name of another length would move the rider.
        target.appendTranslation(SIZE / 2 + name.length, 17, figure.z);
      },
    };
  },
};

/**
 * Pairs of words for one changed field and the files to hand to figureOf, with that field changed
 * and the rest as usual. Variants of the role come from two sources: those of the actions are
 * arrays, those of the skin are not, and this decides where each is put back.
 */
const others = {
  role: [...othersOf(role.skin, 40), ...othersOf(role.actions, 40)]
    // Their numbers say which bone or vertex is meant, or how much of the file follows.
    .filter(([words]) => !/father|startIndex|changtype|indices|boneNewIDAry|translations|type/.test(words))
    .map(
      ([words, other]) =>
        [words, { role: { ...role, [Array.isArray(other) ? 'actions' : 'skin']: other } }] as const,
    ),
  held: [...othersOf(held.items)]
    .filter(([words]) => !/type/.test(words))
    .map(([words, items]) => [words, { held: { ...held, items } }] as const),
  material: [...othersOf(pages as MaterialFile)]
    .filter(([words]) => !/version|fcNum|Type|id |useNormal|lightProbe/.test(words))
    .map(([words, material]) => [words, { material }] as const),
  blade: [...othersOf(blade.vertices, 15)].map(
    ([words, vertices]) => [words, { blade: { ...blade, vertices } }] as const,
  ),
};

test.for(['acts', ...Object.keys(others)])('what becomes of a figure by other %s', async (name) => {
  files['blue.png'] = picture('#0000ff');
  // Acts work on figures with the usual files. For the other names the files differ instead, and
  // their words find no entry in acts, so nothing is done to those figures.
  const own =
    name === 'acts' ? Object.keys(acts).map((words) => [words, {}] as const) : others[name as 'role'];
  // The usual figure comes first, so the figure at i belongs to the entry of own at i - 1.
  const figures = [figureOf(), ...own.map(([, one]) => figureOf(one))];
  await arrive(figures);
  // Programs are made when somebody first needs them.
  const first = figureOf();
  await arrive([first]);
  // These looks are thrown away. With both kinds of shadow switched on, the programs for them are
  // asked for here too, and not in the middle of a look that is compared.
  watch(first, (figure) => void (figure.shadow = figure.enableAnimPlaranShadow = true));
  // One after the other, each taken off the stage before the next comes on. Splitting off the
  // usual looks makes the remaining ones line up with own again.
  const [usual, ...looks] = figures.map((figure, i) => watch(figure, acts[own[i - 1]?.[0] ?? '']));
  // The usual figure is written out in full, one line for each of the three moments; the others
  // add only what differs from it.
  const lines = usual!.map((look) => [...look].map(([what, values]) => `${what} ${values}`).join(', '));
  looks.forEach((look, i) => {
    const news = newsOf(look, usual!);
    // A change without any effect leaves no line, so a field that begins or ceases to matter shows
    // as a line gained or lost.
    if (news) lines.push(`${own[i]![0]}: ${news}`);
  });
  // The comparison reads a file and gives a promise; without await the test could end before it
  // fails.
  await expect(
    `${lines.join('\n')}\n`,
    'A figure stands otherwise. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`../../../gallery/posed/${name}.txt`);
});
