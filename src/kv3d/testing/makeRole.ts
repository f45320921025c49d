/*
 * Builds a jointed figure out of numbers alone and packs it as a role file. `joints` lays out the
 * skeleton, `geometry` puts a tube around each bone, `clip` turns the swings into frames, and
 * `makeRole` joins these with a material and the name of a picture. A joint's index in the list is
 * its bone number everywhere: in the vertices, the bind poses, the clips and the socket. The order
 * in which joints are added is therefore part of the result, and a parent has to come before its
 * children.
 */
import { Channel, type ClipFile } from '../files/ClipFile';
import { encodeMaterial, pictureMaterial } from '../files/MaterialFile';
import { encodeRole, SKIN_STRIDE, type RoleFile } from '../files/RoleFile';
import { fileSection, imageSection, SectionTag } from '../files/sections';

// Plain jointed figures for tests, benchmarks and the development page.

interface Joint {
  /**
   * Index in the list of joints, or -1 for the root.
   */
  parent: number;
  /** From the parent: x to the side, y to the back, z up. */
  offset: readonly [number, number, number];
  /** Where the limb ends, from the joint. */
  end: readonly [number, number, number];
  /**
   * Of the limb's middle part; both its ends are half as thick.
   */
  radius: number;
  /** How far it swings, in radians, and when. */
  swing: number;
  phase: number;
}

export interface RoleOptions {
  url: string;
  /** Of the whole skeleton; what the body doesn't need goes into a tail. */
  bones?: number;
  /** Sides of each limb: the figure has about 7 triangles a side and bone. */
  sides?: number;
  height?: number;
  texture?: string;
  actions?: string[];
}

/**
 * One full swing takes this many frames. Both `turnOf` and `clip` rely on it.
 */
export const FRAMES = 30;
/**
 * The mesh asks for its material by this name, and the role's material section holds it under the
 * same one.
 */
export const MATERIAL = 'material/figure_byte.txt';

export function joints({ bones = 40, height = 120 }: Partial<RoleOptions> = {}): Joint[] {
  // The figures below are for a body of 120: hips at 60, then 10 + 14 + 16 + 4 up to the head,
  // which is 16 long. Lengths are scaled by this, angles are not.
  const u = height / 120;
  const list: Joint[] = [];
  const add = (
    parent: number,
    offset: [number, number, number],
    end: [number, number, number],
    radius: number,
    swing = 0,
    phase = 0,
  ) => {
    const scaled = ([x, y, z]: [number, number, number]) => [x * u, y * u, z * u] as const;
    list.push({ parent, offset: scaled(offset), end: scaled(end), radius: radius * u, swing, phase });
    return list.length - 1;
  };
  const hips = add(-1, [0, 0, 60], [0, 0, 10], 11);
  const chest = add(add(hips, [0, 0, 10], [0, 0, 14], 10, 0.05), [0, 0, 14], [0, 0, 14], 13, 0.05);
  add(add(chest, [0, 0, 16], [0, 0, 4], 5), [0, 0, 4], [0, 0, 16], 9, 0.1);
  for (const side of [-1, 1]) {
    // The legs swing half a turn apart, and each arm half a turn from the leg on its own side.
    const phase = side > 0 ? 0 : Math.PI;
    const thigh = add(hips, [side * 7, 0, 0], [0, 0, -28], 7, 0.6, phase);
    const shin = add(thigh, [0, 0, -28], [0, 0, -28], 5, 0.3, phase + 1);
    add(shin, [0, 0, -28], [0, -10, -3], 4);
    const arm = add(chest, [side * 15, 0, 10], [side * 6, 0, -20], 5, 0.5, phase + Math.PI);
    const elbow = add(arm, [side * 6, 0, -20], [0, -4, -18], 4, 0.3, phase + Math.PI);
    // The first hand added, for side -1, has index 10, which the socket in `makeRole` names. A
    // joint put in before it would move the socket to another bone.
    add(elbow, [0, -4, -18], [0, -3, -8], 4);
  }
  let tail = hips;
  // The body has 17 joints, so the default of 40 leaves 23 for the tail, and a smaller number than
  // 17 still gives 17. Each tail joint swings half a radian after its parent, which makes a wave.
  for (let i = 0; list.length < bones; i++) {
    tail = add(tail, i ? [0, 3, -2] : [0, 8, 4], [0, 3, -2], 3, 0.15, i / 2);
  }
  return list;
}

/** Where each joint stands when nothing moves. */
function places(list: readonly Joint[]) {
  const result: number[][] = [];
  for (const { parent, offset } of list) {
    // Adds the offset to the parent's finished place, so the parent must be in `result` already.
    // The root's -1 finds nothing there and counts as 0.
    result.push(offset.map((value, axis) => value + (result[parent]?.[axis] ?? 0)));
  }
  return result;
}

/** A tapered tube around every bone, each vertex on its own bone alone. */
export function geometry(options: Partial<RoleOptions> = {}) {
  const list = joints(options);
  const { sides = 5 } = options;
  const rings = [0, 0.15, 0.85, 1];
  const vertices: number[] = [];
  const indices: number[] = [];
  places(list).forEach((start, bone) => {
    const { end, radius } = list[bone]!;
    const length = Math.hypot(...end);
    const [dx, dy, dz] = end.map((value) => value / length) as [number, number, number];
    // Two directions across the limb.
    const across = Math.abs(dz) > 0.9 ? [1, 0, 0] : [0, 0, 1];
    // A limb that is nearly upright is crossed with the x axis instead of z, since parallel
    // vectors have no direction across. Straight down, (0, 0, -1), gives a = (0, -1, 0) and b =
    // (-1, 0, 0).
    const a = cross([dx, dy, dz], across);
    const b = cross([dx, dy, dz], a);
    // Right only as long as every vertex pushes exactly SKIN_STRIDE numbers.
    const first = vertices.length / SKIN_STRIDE;
    rings.forEach((t, ring) => {
      const r = ring === 0 || ring === rings.length - 1 ? radius * 0.5 : radius;
      for (let side = 0; side < sides; side++) {
        const angle = (side / sides) * Math.PI * 2;
        const [c, s] = [Math.cos(angle) * r, Math.sin(angle) * r];
        const place = start.map((value, i) => value + end[i]! * t + a[i]! * c + b[i]! * s);
        // Place, texture coordinates, four bone numbers and their four weights. Each bone has its
        // own strip of the picture: bone 10 of 40 runs from 0.25 to 0.275.
        vertices.push(...place, side / sides, (bone + t) / list.length, bone, 0, 0, 0, 1, 0, 0, 0);
        if (ring === rings.length - 1) continue;
        const next = (side + 1) % sides;
        // Where this ring and the next one begin. Each side between them is a square of two
        // triangles, and `next` wraps round to close the tube.
        const [i, j] = [first + ring * sides, first + (ring + 1) * sides];
        indices.push(i + side, i + next, j + side, i + next, j + next, j + side);
      }
    });
    // Closes both ends with fans, three triangles each for five sides. They are wound in opposite
    // ways, so that both face outwards.
    for (let side = 1; side < sides - 1; side++) {
      const last = first + (rings.length - 1) * sides;
      indices.push(first, first + side + 1, first + side, last, last + side, last + side + 1);
    }
  });
  // `makeRole` stores the indices in 16 bits, so four rings times sides times bones may not pass
  // 65536 vertices; the defaults make 800.
  return { joints: list, places: places(list), vertices: new Float32Array(vertices), indices };
}

function cross([ax, ay, az]: number[], [bx, by, bz]: number[]) {
  const v = [ay! * bz! - az! * by!, az! * bx! - ax! * bz!, ax! * by! - ay! * bx!];
  // Zero for parallel vectors, which would make the result NaN; callers have to avoid that.
  const length = Math.hypot(...v);
  return v.map((value) => value / length);
}

/** How far a joint is turned about the x axis in a frame. */
export function turnOf({ swing, phase }: Joint, frame: number, speed: number) {
  // Frame 30 would equal frame 0, so the clip loops without a jump. A thigh with swing 0.6 and
  // phase 0 is turned by about 0.52 in frame 5 at full speed.
  return swing * speed * Math.sin((frame / FRAMES) * Math.PI * 2 + phase);
}

function clip(list: readonly Joint[], speed: number): ClipFile {
  return {
    inLoop: 1,
    inter: [],
    bounds: [],
    nameHeight: 0,
    bones: list.map(({ parent, offset: [x, y, z] }, i) => {
      // A bone takes a single number from each frame, at its own index; its offset, qy and qz stay
      // fixed.
      return { father: parent, changtype: Channel.QX, startIndex: i, x, y, z, qx: 0, qy: 0, qz: 0 };
    }),
    translations: [],
    fine: false,
    // Files keep quaternions whose w is negative, so the turn's x changes its sign.
    frames: Array.from({ length: FRAMES }, (_, frame) =>
      Float32Array.from(list, (joint) => -Math.sin(turnOf(joint, frame, speed) / 2)),
    ),
    posAry: [],
  };
}

export const figureMaterial = pictureMaterial(`precision mediump float;
varying vec2 v0;
uniform sampler2D fs0;
void main() {
  vec4 colour = texture2D(fs0, v0);
  gl_FragColor = vec4(colour.rgb * colour.a, colour.a);
}`);

export function makeRole(options: RoleOptions): RoleFile {
  // The first action moves with a fifth of the swing, all later ones with the whole.
  const { url, texture = 'texture/figure.png', height = 120, actions = ['stand', 'walk'] } = options;
  const { joints: list, places, vertices, indices } = geometry(options);
  // Maps each bone to itself, as the vertices already carry the skeleton's own numbers.
  const bones = list.map((_, i) => i);
  const image = { name: texture };
  return {
    version: 35,
    roleUrl: url,
    light: {
      ambientLightColor: { x: 1, y: 1, z: 1 },
      ambientLightIntensity: 0.5,
      sunLigthColor: { x: 1, y: 1, z: 1 },
      sunLigthIntensity: 1,
      nrmDircet: { x: 0, y: 1, z: 0 },
    },
    skin: {
      fileScale: 1,
      tittleHeight: height * 0.7,
      hitBox: { x: height / 5, y: height },
      meshes: [
        {
          bindPosAry: Float32Array.from(places.flatMap((place) => [0, 0, 0, ...place])),
          geometry: {
            vertices,
            indices: new Uint16Array(indices),
            boneNewIDAry: new Uint16Array(bones),
          },
          materialUrl: MATERIAL,
          materialParamData: [{ name: 'main', type: 0, url: texture }],
          particleAry: [],
        },
      ],
      sharedBindPoses: null,
      sockets: [
        {
          name: 'hand',
          boneName: 'hand',
          index: 10,
          x: 0,
          y: 0,
          z: 0,
          rotationX: 0,
          rotationY: 0,
          rotationZ: 0,
        },
      ],
    },
    actions: actions.map((name, i) => ({ name, clip: clip(list, i ? 1 : 0.2) })),
    images: imageSection([image]),
    materials: fileSection(SectionTag.MATERIAL_TYPE, [
      { name: MATERIAL, bytes: encodeMaterial(figureMaterial) },
    ]),
    particles: fileSection(SectionTag.PARTICLE_TYPE),
  };
}

export const makeRoleFile = (options: RoleOptions) => encodeRole(makeRole(options));
