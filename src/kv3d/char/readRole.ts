import { Scene_data } from '../base/Scene_data';
import type { Steps } from '../base/steps';
import { readVersion } from '../files/fields';
import { openActions, readAction, readRoleHead } from '../files/RoleFile';
import { readSection, SectionTag } from '../files/sections';
import { Velk3dByteArray } from '../files/Velk3dByteArray';
import { takeSection } from '../res/container';
import { AnimData } from './AnimData';
import { SkinMesh } from './SkinMesh';

/** Under which name a role's action is known. The game may put its own function here before it loads roles. */
export const roleActions = { rename: (name: string) => name };

/** Reads a role in steps that fit between frames: its meshes, then one action at a time. */
export function* readRole(url: string, bytes: ArrayBuffer): Steps<SkinMesh> {
  const byte = new Velk3dByteArray(bytes);
  const version = readVersion(byte);
  const head = readRoleHead(byte, version);
  yield false;

  const actions = openActions(byte, version);
  yield false;

  const mesh = new SkinMesh(url, head);
  try {
    let missing = 1;
    const takeSections = () => {
      const first = readSection(byte, Scene_data.supportBlob);
      takeSection(first, () => missing--);
      takeSection(readSection(byte));
      // A role without pictures begins with its materials.
      if (first.tag === SectionTag.IMG_TYPE) takeSection(readSection(byte));
    };
    // Packed actions are out of the way already, so that the pictures can come while they are read.
    const packed = actions !== byte;
    if (packed) {
      takeSections();
      // Those of its materials, too.
      mesh.loadMaterial();
    }
    for (let count = actions.readInt(); count > 0; count--) {
      const { name, clip } = readAction(actions);
      const baked = new AnimData(clip);
      baked.processMesh(mesh);
      mesh.animDic.set(roleActions.rename(name), baked);
      yield false;
    }
    if (!packed) takeSections();
    while (missing) yield true;
  } catch (error) {
    mesh.destory();
    throw error;
  }
  return mesh;
}
