/*
 * Loads animated characters from role files held in memory and checks how they share these files,
 * play their actions and carry things on their sockets. A character starts to load as soon as it
 * is made, and settle lets the loads finish; some tests act before that, to see what becomes of an
 * answer that is no longer wanted. After each test the characters are destroyed and the caches
 * must come out empty, so a use count that is not given back fails the test that caused it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { BaseEvent } from '../base/EventDispatcher';
import { output } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import { MeshDataManager } from '../char/MeshDataManager';
import { encodeGroup, ItemType, type GroupFile } from '../files/GroupFile';
import { encodeObj } from '../files/ObjFile';
import { encodeRole } from '../files/RoleFile';
import { fileSection, imageSection, SectionTag } from '../files/sections';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import { GroupDataManager } from '../res/GroupDataManager';
import { ObjDataManager } from '../res/ObjDataManager';
import { SceneManager } from '../scene/SceneManager';
import { effectBytes, facet } from '../testing/makeEffect';
import { FRAMES, makeRole, makeRoleFile, MATERIAL } from '../testing/makeRole';
import { serveFiles } from '../testing/memoryFiles';
import { caches, collect, settle } from '../testing/settle';
import { CompleteState, Display3dMovie } from './Display3dMovie';

const ROLE = 'role/1_base.txt';
const TEXTURE = 'texture/figure.png';
const picture = () => ({ width: 64, height: 64, close() {} });
const told = vi.spyOn(output, 'write').mockReturnValue();

/**
 * The served files are looked up when they are asked for, so a test can still add, replace or
 * remove entries here after serveFiles has run. The list in asked grows with each request, in
 * order.
 */
let files: Parameters<typeof serveFiles>[0];
let asked: string[];

beforeEach(() => {
  files = { [ROLE]: makeRoleFile({ url: ROLE }), [TEXTURE]: picture };
  asked = serveFiles(files);
});

// The characters must be gone before this check, since what they use stays in the caches. The hook
// that destroys them is registered further down, which relies on the last registered hook running
// first.
afterEach(() => {
  collect();
  expect(caches().flatMap(({ _dic }) => [..._dic.keys()])).toEqual([]);
  told.mockClear();
});

/** A character that is destroyed when the test is over. */
const characters: Display3dMovie[] = [];
afterEach(() => characters.splice(0).forEach((character) => character.destory()));

function character(url = ROLE) {
  const made = new Display3dMovie();
  characters.push(made);
  made.setRoleUrl(url);
  return made;
}

describe('a role', () => {
  test('is read once for all who show it', async () => {
    const [a, b] = [character(), character()];
    await settle();
    // The role is in the cache by now, so this character is loaded within the call, without
    // another settle.
    const c = character();
    expect([a, b, c].map(({ isLoaded }) => isLoaded)).toEqual([true, true, true]);
    expect(new Set([a, b, c].map(({ skinMesh }) => skinMesh)).size).toBe(1);
    expect(a.skinMesh!.useNum).toBe(3);
    expect(asked).toEqual([ROLE, TEXTURE]);
  });

  test('takes a material that its file lacks from its own address', async () => {
    const role = makeRole({ url: ROLE });
    // The material gets an address of its own, and the empty section of effects is written where
    // the role would have brought it.
    files[MATERIAL] = role.materials.entries[0]!.bytes;
    // The effects follow the pictures, and eight bytes less are left: an empty section.
    files[ROLE] = encodeRole({ ...role, materials: role.particles }).slice(0, -8);
    const one = character();
    await settle();
    expect([one.isLoaded, asked]).toEqual([true, [ROLE, TEXTURE, MATERIAL]]);
  });

  test('brings its materials and effects along', async () => {
    const role = makeRole({ url: ROLE });
    role.skin.meshes[0]!.particleAry = [{ url: 'glow_byte.txt', socketName: 'hand' }];
    role.particles.entries = [
      { name: 'glow_byte.txt', bytes: effectBytes(facet({ materialUrl: MATERIAL })) },
    ];
    files[ROLE] = encodeRole(role);
    // The bearer enters the scene before its role is there. When the mesh comes, setMesh finds it
    // on the stage and starts the effect in the particle manager of that scene, not in the shared
    // one.
    const [scene, bearer] = [new SceneManager(), character()];
    scene.addMovieDisplay(bearer);
    await settle();
    const [effect] = scene.particleManager.particleList;
    expect([effect?.bindTarget, effect?.sourceData?.dataAry.length, asked]).toEqual([
      bearer,
      1,
      [ROLE, TEXTURE],
    ]);
    scene.removeMovieDisplay(bearer);
  });

  test('knows how large it stands', async () => {
    const one = character();
    await settle();
    const { extent, hitPosItem } = one.skinMesh!;
    // One digit means a difference below 0.05.
    const near = (value: number): number => expect.closeTo(value, 1);
    expect(extent).toEqual({
      radius: near(80.7),
      bottom: near(-2.5),
      top: near(120),
      halfLength: near(46.4),
    });
    // It is longer than the box of its file.
    expect(hitPosItem.slice(2, 5)).toMatchObject([
      { x: 24, y: 0, z: near(46.4) },
      { x: -24, y: 0, z: near(46.4) },
      { x: -24, y: 120, z: near(-46.4) },
    ]);
  });

  test('that is asked for last wins, whatever comes first', async () => {
    const other = 'role/2_base.txt';
    files[other] = makeRoleFile({ url: other, height: 50 });
    const one = character();
    // The first role is still on its way here. Its callback finds another address in _roleUrl and
    // lowers useNum again, so the count ends at 0 while the entry stays in the cache until the
    // next collect.
    one.setRoleUrl(other);
    await settle();
    expect(one.skinMesh!.url).toBe(other);
    expect(MeshDataManager.getInstance()._dic.get(ROLE)!.useNum).toBe(0);
  });

  test('that is missing or damaged leaves the place empty, is told of, and is asked for again', async () => {
    const whole = files[ROLE] as Uint8Array;
    // Three ways to fail: no file at all, one that breaks off after 5000 bytes, and a web page in
    // place of the role. Each round clears the recorded messages, so each failure has to be
    // reported anew.
    for (const broken of [undefined, whole.slice(0, 5000), new TextEncoder().encode('<html></html>')]) {
      files[ROLE] = broken;
      const empty = character();
      await settle();
      expect(empty.isLoaded).toBe(false);
      expect(told).toHaveBeenCalledWith(expect.stringContaining(ROLE));
      told.mockClear();
    }
    files[ROLE] = whole;
    const one = character();
    await settle();
    expect(one.isLoaded).toBe(true);
  });

  test('shows without what is missing, which the next one asks for again', async () => {
    const role = makeRole({ url: ROLE });
    // Emptying the list in place takes the material out of the role before it is encoded, and
    // keeps its bytes to be served later.
    const [material] = role.materials.entries.splice(0);
    files = { [ROLE]: encodeRole(role) };
    serveFiles(files);
    const mesh = async () => {
      const one = character();
      await settle();
      return one.skinMesh!.meshAry[0]!;
    };
    // A missing material doesn't hold the mesh back: it counts as ready, and drawSkin passes over
    // it for want of a material.
    expect(await mesh()).toMatchObject({ ready: true, material: null });
    files[MATERIAL] = material!.bytes;
    const { materialParam } = await mesh();
    expect(materialParam).toMatchObject({ ready: true, dynamicTexList: [{ texture: null }] });
    files[TEXTURE] = picture;
    // The earlier characters still hold the role, so all of them share one mesh. The picture is
    // filled into the existing parameters, which lets those who came first show it too.
    expect((await mesh()).materialParam).toBe(materialParam);
    expect(materialParam!.dynamicTexList[0]!.texture).not.toBe(null);
  });

  test('that comes after its character is gone is given back', async () => {
    character().destory();
    // Keeps the hook from destroying the same character a second time.
    characters.length = 0;
    await settle();
    expect(MeshDataManager.getInstance()._dic.get(ROLE)!.useNum).toBe(0);
  });
});

describe('an action', () => {
  // The length of a clip: updateFrame shows each of its frames for two frame times. Moving on by
  // exactly this much reaches frame number FRAMES, one past the last, and so ends the clip.
  const clipTime = FRAMES * 2 * Scene_data.frameTime;

  async function loaded() {
    const one = character();
    await settle();
    const ends = vi.fn();
    // Added only after the load, because a role that has come is reported with the same event and
    // would be counted as an end.
    one.addEventListener(BaseEvent.COMPLETE, ends, null);
    return { one, ends };
  }

  test('goes round, and is not started anew by a second call', async () => {
    const { one, ends } = await loaded();
    expect(one.play('walk')).toBe(true);
    one.updateFrame(clipTime / 2);
    // Half a clip is FRAMES / 2 frames, and the normalised time counts whole frames only, so this
    // is exactly 0.5 only for an even FRAMES.
    expect(one.animNormalizerTime).toBe(0.5);
    expect(one.play('walk', CompleteState.HOLD)).toBe(false);
    // The clock stands at clipTime + 1 and keeps the remainder of 1 millisecond, which is still
    // frame 0. Had the refused call switched to HOLD, the end would have been reported here.
    one.updateFrame(clipTime / 2 + 1);
    expect(one.animNormalizerTime).toBe(0);
    expect(ends).not.toHaveBeenCalled();
  });

  test('held at its end reports that in every frame; one to come back from reports it once', async () => {
    const { one, ends } = await loaded();
    one.play('walk', CompleteState.HOLD);
    for (let i = 0; i < 3; i++) one.updateFrame(clipTime);
    expect(ends).toHaveBeenCalledTimes(3);
    // Needed in between, as play ignores an action that is already playing and would leave it at
    // HOLD. The first step then ends the walk and reports it, which makes 4; the other two go
    // round in the default action, silently.
    one.play('stand');
    one.play('walk', CompleteState.BACK);
    for (let i = 0; i < 3; i++) one.updateFrame(clipTime);
    expect(ends).toHaveBeenCalledTimes(4);
    expect(one.curentAction).toBe('stand');
  });

  test('without frames ends at once, and leaves the clock as it was for the next role', async () => {
    const hollow = makeRole({ url: 'hollow.txt' });
    for (const { clip } of hollow.actions) clip.frames = [];
    files['hollow.txt'] = encodeRole(hollow);
    const one = character('hollow.txt');
    one.play('walk');
    await settle();
    // The clip is 0 milliseconds long, and a remainder of division by 0 would be NaN. That would
    // stay in the clock through every later addition, so the half clip played with the next role
    // could not come out at 0.5.
    one.updateFrame(clipTime / 2);
    expect(one.animNormalizerTime).toBe(-1);
    one.setRoleUrl(ROLE);
    await settle();
    one.updateFrame(clipTime / 2);
    expect(one.animNormalizerTime).toBe(0.5);
  });

  test('that the role lacks shows the default one', async () => {
    const { one } = await loaded();
    expect(one.play('dance')).toBe(false);
    // 0 and not -1: the default clip has been found and starts from its beginning.
    expect(one.animNormalizerTime).toBe(0);
  });
});

describe('something carried', () => {
  const SWORD = 'model/sword_base.txt';
  const OBJ = 'model/sword.obj';
  const triangle = new Float32Array(15);

  function group(): GroupFile {
    const obj = { version: 20, name: '', collisions: [], vertices: triangle, indices: new Uint16Array(3) };
    return {
      version: 4,
      images: imageSection(),
      meshes: fileSection(SectionTag.OBJS_TYPE, [{ name: OBJ, bytes: encodeObj(obj) }]),
      materials: fileSection(SectionTag.MATERIAL_TYPE),
      particles: fileSection(SectionTag.PARTICLE_TYPE),
      isGroup: false,
      items: [{ types: ItemType.PREFAB_TYPE, objUrl: OBJ, materialUrl: MATERIAL }],
    };
  }

  async function armed() {
    files[SWORD] = encodeGroup(group());
    const scene = new SceneManager();
    const one = character();
    scene.addMovieDisplay(one);
    // Asked for while the role itself is still loading. The order of arrival doesn't matter, since
    // the socket is kept by name and looked up whenever its place is needed.
    one.addPart('weapon', 'hand', SWORD);
    await settle();
    return { scene, one };
  }

  test('is in the view that its bearer is in, and goes with him', async () => {
    const { scene, one } = await armed();
    expect(scene.displaySpriteList).toHaveLength(1);
    const other = new SceneManager();
    // Leaving the stage hides the sword but keeps it among the parts, so entering the other scene
    // shows the same one there.
    scene.removeMovieDisplay(one);
    other.addMovieDisplay(one);
    expect([scene, other].map(({ displaySpriteList }) => displaySpriteList.length)).toEqual([0, 1]);
    one.removePart('weapon');
    expect(other.displaySpriteList).toHaveLength(0);
  });

  test('is held in the hand, in place of what was there before', async () => {
    const { scene, one } = await armed();
    one.x = 100;
    const [sword] = scene.displaySpriteList;
    // Nothing is drawn in this test, so the sword has to be placed by hand. updateBind multiplies
    // the place by scaleWorld, and the exact match below holds only while that is 1.
    sword!.updateBind();
    const hand = new Matrix3D();
    one.getSocket('hand', hand);
    expect([...sword!.posMatrix.m.subarray(12, 15)]).toEqual([hand.x, hand.y, hand.z]);

    files['model/axe_base.txt'] = encodeGroup(group());
    one.addPart('weapon', 'hand', 'model/axe_base.txt');
    await settle();
    expect([scene.displaySpriteList.length, scene.displaySpriteList.includes(sword!)]).toEqual([1, false]);
  });

  test('stands on its socket as that is turned and placed in its bone', async () => {
    // Three different angles and a place with mixed signs, so that a swapped order of turns or a
    // wrong sign shows in the result.
    const own = { x: 3, y: -4, z: 5, rotationX: 20, rotationY: 50, rotationZ: -35 };
    const role = makeRole({ url: 'turned.txt' });
    Object.assign(role.skin.sockets[0]!, own);
    files['turned.txt'] = encodeRole(role);
    const hands = [character(), character('turned.txt')];
    await settle();
    const [plain, turned] = hands.map((one) => {
      const hand = new Matrix3D();
      one.getSocket('hand', hand);
      return hand;
    });
    const expected = new Matrix3D();
    const { X_AXIS, Y_AXIS, Z_AXIS } = Vector3D;
    expected.appendRotation(own.rotationX, X_AXIS);
    expected.appendRotation(own.rotationY, Y_AXIS);
    expected.appendRotation(own.rotationZ, Z_AXIS);
    expected.appendTranslation(own.x, own.y, own.z);
    // The untouched hand serves as bone and character in one. This works only while the hand of
    // makeRole has no turn or place of its own and both characters stand alike.
    expected.append(plain!);
    turned!.m.forEach((value, i) => expect(value).toBeCloseTo(expected.m[i]!, 4));
  });

  test('that was put away before it came stays away', async () => {
    files[SWORD] = encodeGroup(group());
    const scene = new SceneManager();
    const one = character();
    scene.addMovieDisplay(one);
    one.addPart('weapon', 'hand', SWORD);
    // The entry under the key is gone when the file comes. The callback compares it with the list
    // that addPart made, finds them different and builds nothing.
    one.removePart('weapon');
    await settle();
    expect(scene.displaySpriteList).toHaveLength(0);
  });

  test('is whole although what it is made of was about to go when its file came', async () => {
    const { one } = await armed();
    one.removePart('weapon');
    // Until its group has gone, and the mesh with the next pass.
    const [groups, meshes] = [GroupDataManager.getInstance(), ObjDataManager.getInstance()];
    // The group has to leave the cache, so that the later addPart reads its file again instead of
    // taking the finished one.
    while (groups._dic.size) groups.gc();
    expect(meshes._dic.size).toBe(1);
    // A picture of its own takes its time.
    files['texture/late.png'] = () => (meshes.gc(), picture());
    // The handler of the late picture runs a pass over the meshes while the group is loading. The
    // unused mesh survives it only if the group has taken hold of it before it waits for the
    // picture.
    files[SWORD] = encodeGroup({ ...group(), images: imageSection([{ name: 'texture/late.png' }]) });
    one.addPart('weapon', 'hand', SWORD);
    await settle();
    expect(meshes._dic.size).toBe(1);
  });

  test('of living kind sits where the socket is, with its own turn', async () => {
    const { one } = await armed();
    one.scale = 2;
    one.x = 100;
    const rider = character();
    rider.rotationY = 90;
    rider.setBind(one, 'hand');
    // The role of the rider has not come yet, but its place needs none. Only the position is taken
    // from the socket: a quarter turn about the y axis leaves cos 90 = 0 in the first field,
    // whatever way the hand is turned.
    rider.place();
    const hand = new Matrix3D();
    one.getSocket('hand', hand);
    expect([rider.x, rider.y, rider.z]).toEqual([hand.x, hand.y, hand.z]);
    expect(rider.posMatrix.m[0]).toBeCloseTo(0);
  });

  test('follows the hand and keeps its own size', async () => {
    const { one } = await armed();
    one.scale = 2;
    one.x = 100;
    const hand = new Matrix3D();
    one.getSocket('hand', hand);
    // The length of the first row is the size along x. The socket starts with 1 / 2 and the
    // character brings 2, which gives 1 again; the distance from the bone does grow.
    expect(Math.hypot(hand.m[0]!, hand.m[1]!, hand.m[2]!)).toBeCloseTo(1);
    expect(Math.abs(hand.x - 100)).toBeGreaterThan(20);
    // An unknown socket yields the matrix of the character itself, with its size of 2 left in.
    one.getSocket('nowhere', hand);
    expect([hand.x, hand.m[0]]).toEqual([100, 2]);
  });
});
