/*
 * Paints the picture registered under a path and returns it encoded.
 */
import type { Output } from '../../building/Job';
import { encode } from '../encode';
import { paintings } from './index';

export const work = async (path: string): Promise<Output[]> => [
  { path, data: await encode(paintings[path](), path) },
];
