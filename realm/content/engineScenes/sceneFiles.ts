/*
 * Makes the scene files, group files and one lone model, together with the pictures they use. Each
 * landscape goes through `scene`, which gathers its description, meshes and material into one
 * encoded file and puts out its ground and light pictures beside it. Within a file, items find
 * their mesh and material by name, so a name in a section and the one in an item must be the same
 * string. `work` adds what the scenes share and puts every path under `assets/`.
 */
import { encodeGroup, ItemType } from '../../../src/kv3d/files/GroupFile';
import { encodeMaterial, pictureMaterial } from '../../../src/kv3d/files/MaterialFile';
import { fileSection, imageSection, SectionTag, type SectionEntry } from '../../../src/kv3d/files/sections';
import { getModelUrl } from '../../../src/kv3d/res/UnitFunction';
import { encodeModel } from '../../../src/kv3d/spare/files/ModelFile';
import { encodeScene, encodeTerrain } from '../../../src/kv3d/spare/files/SceneFile';
import { getZipMapUrl } from '../../../src/kv3d/spare/res/UnitFunction';
import { getMapUrl } from '../../../src/kv3d/spare/res/UnitFunction';
import type { Output } from '../building/Job';
import { effectUrl } from '../particles/effectUrl';
import { lightAt, probeArea, quadTree, SUN, terrainTile, TILE, tileCorners, walkGrid } from './describe';
import { landscapes, type Landscape, type Rgb } from './landscapes';
import { buildingAtlas, groundAtlas, paint } from './pictures';
import { groundFile, shapeFile, shapes, type ShapeName } from './shapes';

const BUILDINGS = 'map/shared/buildings.png';
const PAVING = 'map/shared/paving.png';
const FIRE = effectUrl('ef/changjing/campfire');

/**
 * Serves both as the name of a mesh section and as the `objsurl` or `objUrl` of the items that use
 * it.
 */
const meshUrl = (shape: string) => `map/shared/${shape}.mesh`;
const shapeNames = Object.keys(shapes) as ShapeName[];
const xyz = ([x, y, z]: Rgb) => ({ x, y, z });
/**
 * The defaults also stand in for undefined, so a thing without a `turn` can pass it on as it is
 * and gets 0.
 */
const placed = (x: number, y: number, z: number, { turn = 0, scale = 1 } = {}) => {
  return {
    x,
    y,
    z,
    scaleX: scale,
    scaleY: scale,
    scaleZ: scale,
    rotationX: 0,
    rotationY: turn,
    rotationZ: 0,
  };
};

/** Lit by the sun. With fog, `fc` holds its start and thickness, the camera in hundreds of units, and its colour. */
function sunlit(hasFog: boolean): SectionEntry {
  // At the start distance the fog adds nothing. Each unit beyond adds `fc[0].w`, until after 1 /
  // `fc[0].w` units only the fog's colour is left.
  const fog =
    'colour = mix(colour, fc[2].rgb, clamp((distance(v1, fc[1].xyz * 100.0) - fc[0].z) * fc[0].w, 0.0, 1.0));';
  // The fog line reads `fc` and `v1`, which are declared only with fog, so the two insertions must
  // depend on the same flag. `v2` is the light by which the picture's colour is multiplied.
  const text = `precision mediump float;
uniform sampler2D fs0;
${hasFog ? 'uniform vec4 fc[3];\nvarying vec3 v1;' : ''}
varying vec2 v0;
varying vec3 v2;
void main() {
  vec3 colour = texture2D(fs0, v0).rgb * v2;
  ${hasFog ? fog : ''}
  gl_FragColor = vec4(colour, 1.0);
}`;
  // `BUILDINGS` is only the picture named in the material itself; groups give their own through
  // `materialInfoArr`. With fog, `fcNum` has to match the length of `fc` in the shader, 3.
  const material = { ...pictureMaterial(text, { url: BUILDINGS }), directLight: true, noLight: false };
  return {
    name: `map/shared/${hasFog ? 'foggy' : 'sunlit'}_byte.txt`,
    bytes: encodeMaterial(hasFog ? { ...material, fogMode: 1, fcNum: 3, fcIDAry: [1, 2] } : material),
  };
}

function scene(name: string, landscape: Landscape): Output[] {
  const { height, things, fire } = landscape;
  const atlas = `map/${name}/ground.png`;
  // Each tile's ground mesh and light picture carry its index in `tileCorners`, which is also the
  // order of the terrain tiles and the ids of the ground leaves in the tree.
  const tiles = tileCorners.map((corner, id) => ({
    id,
    corner,
    objsurl: `map/${name}/ground${id}.mesh`,
    lighturl: `map/${name}/light${id}.png`,
  }));
  // Made once, so that the section and all items with a mesh share one name.
  const material = sunlit(true);
  // The images are listed by name alone, and their bytes go out as files of their own below.
  // Ground meshes are built from their own corner, hence the shift in `height`: neighbouring tiles
  // ask for the same points along their border and meet without a step. 32 steps over 320 put a
  // vertex every 10 units.
  const bytes = encodeScene({
    version: 28,
    images: imageSection(
      [BUILDINGS, atlas, ...tiles.map(({ lighturl }) => lighturl)].map((url) => ({ name: url })),
    ),
    meshes: fileSection(SectionTag.ZIP_OBJS_TYPE, [
      ...shapeNames.map((shape) => ({ name: meshUrl(shape), bytes: shapeFile(shape) })),
      ...tiles.map(({ objsurl, corner }) => ({
        name: objsurl,
        bytes: groundFile(TILE, 32, (x, z) => height(corner.x + x, corner.z + z)),
      })),
    ]),
    materials: fileSection(SectionTag.MATERIAL_TYPE, [material]),
    // The fire is one of the game's effects, and is fetched from there.
    particles: fileSection(SectionTag.PARTICLE_TYPE),
    astar: walkGrid(landscape),
    terrain: encodeTerrain({
      cellNumX: 2,
      cellNumZ: 2,
      tiles: tileCorners.map((corner) => terrainTile(landscape, corner)),
      atlas,
    }),
    description: {
      groundItem: tiles.map(({ corner, ...tile }) => ({
        ...tile,
        ...placed(corner.x, 0, corner.z),
        materialurl: material.name,
      })),
      buildItem: [
        ...things.map(({ shape, x, z, turn }, id) => ({
          type: ItemType.PREFAB_TYPE,
          id,
          objsurl: meshUrl(shape),
          materialurl: material.name,
          isPerspective: shape !== 'tree',
          ...placed(x, height(x, z), z, { turn }),
        })),
        {
          type: ItemType.SCENE_PARTICLE_TYPE,
          id: 0,
          url: FIRE,
          ...placed(fire.x, height(fire.x, fire.z) + 2, fire.z, { scale: 0.5 }),
        },
      ],
      fogColor: xyz(landscape.fog),
      fogDistance: 900,
      fogAttenuation: 0.45,
      SunNrm: SUN,
      SunLigth: xyz(landscape.sun),
      AmbientLight: xyz([0.42, 0.45, 0.52]),
      lightProbeItem: [probeArea(landscape)],
      quadTreeData: quadTree(landscape),
    },
  });
  // Rounded up, so that the parts hold every byte: 1000 bytes in three parts make 334, 334 and
  // 332. Rounding down would lose the end.
  const partSize = Math.ceil(bytes.length / (landscape.parts ?? 1));
  // The whole file goes out even where there are parts. Put together in the order of their
  // numbers, the parts give the same bytes; a landscape without `parts` has none.
  return [
    { path: getMapUrl(name), data: bytes },
    ...Array.from({ length: landscape.parts ?? 0 }, (_, i) => ({
      path: `${getZipMapUrl(name)}${i}.txt`,
      data: bytes.slice(i * partSize, (i + 1) * partSize),
    })),
    { path: atlas, data: groundAtlas(landscape.grounds) },
    ...tiles.map(({ lighturl, corner }) => ({
      path: lighturl,
      data: paint(128, (u, v) => lightAt(landscape, corner.x + u * TILE, corner.z + v * TILE)),
    })),
  ];
}

/** The sections of a file with one mesh. */
const carrying = (mesh: SectionEntry, picture: string) => ({
  images: imageSection([{ name: picture }]),
  meshes: fileSection(SectionTag.OBJS_TYPE, [mesh]),
  materials: fileSection(SectionTag.MATERIAL_TYPE, [sunlit(false)]),
});

/**
 * One mesh as a group file of a single item. `url` is the picture in the image section and also
 * the one the item gives to the material, so that the paving can use the same material as the
 * buildings.
 */
function group(name: string, bytes: SectionEntry['bytes'], url: string): Output {
  const item = {
    types: ItemType.PREFAB_TYPE,
    objUrl: meshUrl(name),
    materialUrl: sunlit(false).name,
    materialInfoArr: [{ name: 'main', type: 0, url }],
  };
  const particles = fileSection(SectionTag.PARTICLE_TYPE);
  // `item.objUrl` names the mesh section too, so the item and its mesh cannot drift apart.
  const sections = { ...carrying({ name: item.objUrl, bytes }, url), particles };
  return {
    path: getModelUrl(`scene/${name}`),
    data: encodeGroup({ version: 4, ...sections, isGroup: false, items: [item] }),
  };
}

/**
 * The same mesh as in the group of that shape, in the format for a single model and with no light
 * of its own.
 */
function model(shape: ShapeName): Output {
  const sections = carrying({ name: meshUrl(shape), bytes: shapeFile(shape) }, BUILDINGS);
  const data = encodeModel({
    ...sections,
    objUrl: meshUrl(shape),
    materialUrl: sunlit(false).name,
    light: null,
  });
  // The `lone_` keeps it from taking the path of the group with the same shape.
  return { path: getModelUrl(`scene/lone_${shape}`), data };
}

/**
 * The two shared pictures are put out once here, as every scene only names the buildings' picture.
 * The paving is a level square of 640 in one step, so just two triangles.
 */
export const work = (): Output[] =>
  [
    ...Object.entries(landscapes).flatMap(([name, landscape]) => scene(name, landscape)),
    ...shapeNames.map((shape) => group(shape, shapeFile(shape), BUILDINGS)),
    group(
      'paving',
      groundFile(2 * TILE, 1, () => 0),
      PAVING,
    ),
    model('tower'),
    { path: BUILDINGS, data: buildingAtlas() },
    { path: PAVING, data: paint(8, () => [200, 194, 180]) },
  ].map(({ path, data }) => ({ path: `assets/${path}`, data }));
