/*
 * Lists townspeople made from a few shared figure functions, told apart by colours, headgear,
 * beards and build. An entry names the model it starts from in `of`, and hands over a `sculpt`
 * function that makes the figure only when it is called. Several entries share one `of`, so the
 * `id` alone tells them apart.
 */
import { disciple, docker, flowerGirl, guest, merchant, scholar, traveller } from '../figures/townspeople';
import { bun } from '../human/hair';
import { cap, strawHat } from '../human/hats';
import type { Variant } from '../Sculptor';

/** Whom the story has one meet soon after those whose build they share. */
export default [
  {
    id: 'moweng',
    of: 'npc_laofuzi',
    name: '隐士墨翁',
    // The next two entries call `scholar` on the same `of` as well, so only colours, length and
    // headgear keep the three from looking alike.
    sculpt: () =>
      scholar({
        robe: '#d9ceb0',
        border: '#6d7f5c',
        sash: '#6d7f5c',
        length: 60,
        // `hat` is handed the head and returns a list, so it can put on several pieces or none.
        hat: (head) => [strawHat(head)],
      }),
  },
  {
    id: 'shoushulaoren',
    of: 'npc_laofuzi',
    name: '守树老人',
    sculpt: () =>
      scholar({
        robe: '#5f6b3a',
        border: '#5a3a24',
        sash: '#8a5a32',
        // A bare bun in pale grey instead of a hat; the colour is written out because `hat` is
        // given no hair colour here.
        hat: (head) => [bun(head, '#d9d6cf', [0, 1.5, 1.1], [3.6, 3.6, 3.6])],
      }),
  },
  {
    id: 'sunweng',
    of: 'npc_laofuzi',
    name: '郎中孙翁',
    sculpt: () =>
      scholar({
        robe: '#3f7f86',
        border: '#e8dfc8',
        sash: '#e8dfc8',
        hat: (head) => [cap(head, '#e8dfc8', '#3f7f86')],
      }),
  },
  {
    id: 'qinghe',
    of: 'npc_guofan',
    name: '采药女青禾',
    sculpt: () =>
      merchant({
        robe: '#5c9a5e',
        border: '#e6e0c4',
        skirtColor: '#e3dcbc',
        sash: '#3c5f46',
        // `hairdo` also receives the hair's colour, so the bun matches the hair. The straw hat is
        // a second piece in the same list.
        hairdo: (head, hair) => [bun(head, hair, [0, 7.5, 0.86], [4.6, 3.6, 4]), strawHat(head)],
      }),
  },
  {
    id: 'zhoumang',
    of: 'loutixiaderenqun_yishengmenbangzong',
    name: '猎户周莽',
    sculpt: () =>
      disciple({
        robe: '#8a5a34',
        border: '#d8c6a4',
        sash: '#4a3322',
        trousers: '#5b4a38',
        beard: 'short',
        hat: (head) => [cap(head, '#4a3a30', '#b9a27e')],
      }),
  },
  {
    id: 'xuetu',
    of: 'loutixiaderenqun_yishengmenbangzong',
    name: '学徒小锤',
    // Sash, border and trousers repeat the colours of the smith `tiejiang` below, so the two look
    // like one workshop; change them together.
    sculpt: () =>
      disciple({
        robe: '#7a6a5a',
        border: '#c2702c',
        sash: '#c2702c',
        trousers: '#3a3634',
        skin: '#c08a62',
        hat: (head) => [bun(head, '#2a2320', [0, 7.5, 0.86], [4.2, 3.4, 3.8])],
      }),
  },
  {
    id: 'tiejiang',
    of: 'loutixiaderenqun_matougongren03',
    name: '铁匠老石',
    sculpt: () =>
      docker({
        robe: '#5a3a2c',
        border: '#2a1d18',
        sash: '#c2702c',
        trousers: '#3a3634',
        skin: '#a8704a',
        build: { shoulders: 21 },
        beard: 'long',
        hat: (head) => [bun(head, '#2a2320', [0, 1.5, 1.1], [3.4, 3.4, 3.4])],
      }),
  },
  {
    id: 'kuanggong',
    of: 'loutixiaderenqun_matougongren03',
    name: '矿工老鲁',
    sculpt: () =>
      docker({
        robe: '#b08a3c',
        border: '#5c4626',
        sash: '#3c5a6a',
        trousers: '#6a5a40',
        hat: (head) => [cap(head, '#4a4a4e', '#e8b84a')],
      }),
  },
  {
    id: 'yizu',
    of: 'loutixiaderenqun_luren_nanren_03',
    name: '驿卒孙七',
    sculpt: () =>
      traveller({
        robe: '#a33a2c',
        border: '#f0e2c0',
        sash: '#2c3a4a',
        trousers: '#3a4450',
        hat: (head) => [cap(head, '#26303c', '#d8b04a')],
      }),
  },
  {
    id: 'mafu',
    of: 'loutixiaderenqun_luren_nanren_03',
    name: '马夫',
    // No trousers are given, unlike for the other `traveller` above, so that choice is left to the
    // figure function.
    sculpt: () =>
      traveller({
        robe: '#7a8a4a',
        border: '#4a3a24',
        sash: '#8a5a32',
        beard: 'short',
        hat: (head) => [cap(head, '#8a6a40', '#5a4024')],
      }),
  },
  {
    id: 'cangguan',
    of: 'loutixiapangbianderenqun_shike04',
    name: '仓库管事',
    sculpt: () =>
      guest({
        robe: '#3f5a8c',
        border: '#d8cdb4',
        sash: '#8c3a2c',
        length: 52,
        trousers: '#3a3634',
        wide: false,
        beard: 'long',
        build: { shoulders: 21 },
        // The same bun as the smith's, in colour, place and size.
        hat: (head) => [bun(head, '#2a2320', [0, 1.5, 1.1], [3.4, 3.4, 3.4])],
      }),
  },
  {
    id: 'xiaodie',
    of: 'npc_xiaohai',
    name: '花童小蝶',
    entry: { height: 102 },
    sculpt: flowerGirl,
  },
] satisfies Variant[];
