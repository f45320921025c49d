/*
 * Turns the layers exported by the effect modules into output files: encoded effects, their
 * materials and pictures, and a JSON index of names. Everything gathers in one map keyed by path,
 * so layers sharing a material URL yield one file.
 */
import { encodeEffect } from '../../../src/kv3d/files/EffectFile';
import { encodeMaterial } from '../../../src/kv3d/files/MaterialFile';
import type { Output } from '../building/Job';
import { modulesIn } from '../building/modulesIn';
import { EFFECT_FOLDER, effectUrl } from './effectUrl';
import { materialFile, materialUrl } from './materials';
import { paintPicture, pictureUrl, type Picture } from './Picture';
import type { Effects, Layer } from './recipes';

const FILE_VERSION = 36;

/** The effects of all files in `effects/`, by name. */
export async function allEffects() {
  const effects = new Map<string, readonly Layer[]>();
  for (const { exports } of await modulesIn<{ default: Effects }>(new URL('./effects/', import.meta.url))) {
    for (const [key, layers] of Object.entries(exports.default)) {
      // The suffix goes before the duplicate check, so `fire_byte` and `fire` clash even within
      // one module.
      const name = key.replace(/_byte$/, '');
      if (effects.has(name)) throw new Error(`There are two effects named ${name}`);
      effects.set(name, layers);
    }
  }
  return effects;
}

/**
 * Items keep the order of the layers, back to front.
 */
export const effectFile = (layers: readonly Layer[]) =>
  encodeEffect({ version: FILE_VERSION, items: layers.map(({ item }) => item) });

/** Only the pictures and materials that some effect uses are made. */
export async function work(): Promise<Output[]> {
  const effects = await allEffects();
  const files = new Map<string, Uint8Array>();
  const pictures = new Map<string, Picture>();
  for (const [name, layers] of effects) {
    files.set(effectUrl(name), effectFile(layers));
    for (const { picture, material } of layers) {
      files.set(materialUrl(material), encodeMaterial(materialFile(material)));
      // Compares by identity: a second object with the same name throws even if its contents are
      // equal, while a first use falls back to itself and passes.
      if ((pictures.get(picture.name) ?? picture) !== picture) {
        throw new Error(`There are two pictures named ${picture.name}`);
      }
      pictures.set(picture.name, picture);
    }
  }
  // Painting waits until the loop has gathered all pictures, so a shared one is painted once.
  for (const picture of pictures.values()) files.set(pictureUrl(picture), await paintPicture(picture));
  // For the page that shows them.
  files.set(`${EFFECT_FOLDER}index.json`, new TextEncoder().encode(JSON.stringify([...effects.keys()])));
  return [...files].map(([path, data]) => ({ path: `assets/${path}`, data }));
}
