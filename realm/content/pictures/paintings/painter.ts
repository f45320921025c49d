import type { Output } from '../../building/Job';
import { encode } from '../encode';
import { paintings } from './index';

/** A soft landscape shows no loss where lettering would. */
const LANDSCAPE = 85;

export async function work(path: string): Promise<Output[]> {
  return [
    { path, data: await encode(paintings[path](), path, path.includes('/bg.') ? LANDSCAPE : undefined) },
  ];
}
