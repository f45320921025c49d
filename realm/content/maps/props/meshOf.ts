/*
 * Builds the mesh for a key, seeding the random source from kind and variant alone, so yaw turns a
 * thing without reshaping it.
 */
import { Mesh } from '../mesh/Mesh';
import { hash, random } from '../random';
import { parseKey } from './key';
import { models } from './models';

/** The mesh of a thing, the same each time. */
export function meshOf(key: string): Mesh {
  const { kind, variant, yaw } = parseKey(key);
  const seed = [...kind].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), variant * 977);
  const mesh = new Mesh(random(hash(seed, variant) * 1e9));
  mesh.at({ yaw }, () => models[kind](mesh, variant));
  return mesh;
}
