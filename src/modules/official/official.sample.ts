import { create } from '@bufbuild/protobuf';
import { SC2380_XiangYaoInfoSchema } from '#proto/player';
import type { Told } from '../../app/gallery/spokenRealm';

/** He has risen twice, and has begun with what the next office asks for. */
export const told: Told = () => [
  create(SC2380_XiangYaoInfoSchema, { xiangYaoId: 3, kills: [{ key: '1', value: 2 }] }),
];
