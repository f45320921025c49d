import type { Output } from '../../building/Job';
import { encode } from '../encode';
import { paintings } from './index';

export async function work(path: string): Promise<Output[]> {
  return [{ path, data: await encode(paintings[path](), path) }];
}
