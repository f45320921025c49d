/*
 * Lists variants of map objects in two ways: the first only dyes the model it names in `of`, while
 * the others bring their own `sculpt` and the height, width, actions and texture that go with it.
 */
import { jar } from '../props/jar';
import { teaTable } from '../props/teaTable';
import type { Variant } from '../Sculptor';

export default [
  {
    id: 'tiaodian',
    of: 'chuansongzhen',
    name: '跳跃点',
    dye: 'hue-rotate(-165deg) saturate(1.3)',
    dyeSkin: true,
  },
  {
    id: 'taoguan',
    of: 'xiangzi_cangcuilou',
    name: '陶罐',
    entry: { height: 75, width: 26, actions: ['stand', 'die', 'death'], texture: 256 },
    sculpt: jar,
  },
  {
    id: 'chazhuo',
    of: 'xiangzi_cangcuilou',
    name: '茶桌',
    entry: { height: 70, width: 120, actions: ['stand'], texture: 512 },
    sculpt: teaTable,
  },
] satisfies Variant[];
