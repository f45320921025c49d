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
      let section = readSection(byte, Scene_data.supportBlob);
      takeSection(section, () => missing--);
      // The effects come last; there may be no pictures, or no materials.
      while (section.tag !== SectionTag.PARTICLE_TYPE) takeSection((section = readSection(byte)));
      // At once: a collection may come before the pictures.
      mesh.loadMaterial();
    };
    // Packed actions are out of the way already, so that the pictures can come while they are read.
    const packed = actions !== byte;
    if (packed) takeSections();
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
