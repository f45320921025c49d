/*
 * Lists the people and foes of the dream as variants of figures that exist already. Most differ by
 * their dye alone, some also by horns, a crown or an effect, and youlan has a sculptor of her own
 * instead of a dye. The dyes are CSS filters that work from left to right: a chain with a full
 * sepia first draws all colours to one brown, which hue-rotate then turns to the wanted tint,
 * while a chain without sepia keeps the colours apart. Those made from beasts all set `dyeSkin`;
 * of those made from people only shiyong and cuigeng do.
 */
import { crown, horns } from '../beasts/regalia';
import { blossom } from '../core/patterns';
import { folded, townswoman } from '../figures/townsfolk';
import { bun, lock, mane } from '../human/hair';
import type { Variant } from '../Sculptor';

/** The seven of the lamp's dream lived three hundred years before the townspeople, and are none of them. */
export default [
  {
    id: 'yuechangfeng',
    of: 'zs_nan_0',
    name: '大侠岳长风',
    dye: 'hue-rotate(40deg) saturate(0.8) brightness(1.1)',
  },
  {
    id: 'liutingyu',
    of: 'fss_nan_0',
    name: '书生柳听雨',
    dye: 'hue-rotate(-70deg) saturate(0.7) brightness(1.35)',
  },
  {
    id: 'yanshisan',
    of: 'loutixiaderenqun_yishengmenbangzong',
    name: '神箭雁十三',
    dye: 'sepia(0.6) saturate(2.6) hue-rotate(-35deg)',
  },
  {
    id: 'sunbuliu',
    of: 'npc_laofuzi',
    name: '药叟孙不留',
    dye: 'sepia(0.7) saturate(1.9) hue-rotate(50deg)',
  },
  {
    id: 'shigandang',
    of: 'loutixiaderenqun_matougongren03',
    name: '铁臂石敢当',
    dye: 'sepia(0.8) saturate(2.4) hue-rotate(-25deg) brightness(0.85)',
  },
  {
    id: 'qingfeng',
    of: 'ds_nan_0',
    name: '道士清风',
    dye: 'brightness(0.62) sepia(1) saturate(2.6) hue-rotate(170deg)',
  },
  {
    id: 'youlan',
    of: 'jinv_jia',
    name: '小师妹幽兰',
    // Colours, build and face are all given here, so changes to the dye of others never reach her.
    // `loose` and the first number of the mane below are both 64 and should be changed together.
    // In `rest` the folded pose is spread first, so that the head given after it wins over one
    // that the pose may bring.
    sculpt: () =>
      townswoman({
        build: { height: 162, shoulders: 13, head: 1.03 },
        robe: '#f1eef8',
        border: '#9a8fd0',
        ornament: blossom,
        strewn: blossom,
        skirtColor: '#a9c4ea',
        sash: '#b48fe0',
        skin: '#f7d8c2',
        hair: '#332722',
        loose: 64,
        face: { lips: '#e08a84', eyes: '#54382a', brows: '#7a6258' },
        // Builds the hair from separate parts on the same head: the mane, a bun on top, and a
        // lock. The lock takes four points and four pairs of sizes, one pair for each point, so a
        // point added to one list needs its partner in the other. It swells to 2.3 at the second
        // point, thins to 0.7 at the end, and is mirrored. The orchid is made of small buns, three
        // violet petals around a yellow heart. They are not mirrored, so the flower sits on one
        // side only.
        hairdo: (head, hair) => [
          mane(head, hair, 64, { width: 7 }),
          bun(head, hair, [0, 5, 1.04], [4, 3.6, 3.2]),
          lock(
            head,
            hair,
            [
              [0.4, -6.4, 0.95],
              [4.4, -9.8, 0.82],
              [7.6, -8.2, 0.62],
              [8.8, -6.4, 0.3],
            ],
            [
              [1.4, 0.6],
              [2.3, 0.9],
              [1.8, 0.9],
              [0.7, 0.5],
            ],
            { mirror: true },
          ),
          // An orchid behind her ear.
          ...[
            [7.8, -1.4, 0.86],
            [8.6, 0.6, 0.8],
            [7.4, 0.8, 0.9],
          ].map(([x, y, h]) => bun(head, '#b98cf0', [x!, y!, h!], [2.1, 1.7, 2.1])),
          bun(head, '#f6e27a', [9.4, -1.2, 0.86], [1, 1, 1]),
        ],
        rest: { ...folded, head: [-10, 5, 4] },
      }),
  },
  // Whom one fights there.
  {
    id: 'tiezong',
    of: 'yezhu',
    name: '铁鬃山彘',
    dye: 'grayscale(0.8) brightness(0.7)',
    dyeSkin: true,
    adorn: horns('#ff9a3c', { size: 1.1 }),
  },
  {
    id: 'shigen',
    of: 'bilinshe',
    name: '噬根蟒',
    dye: 'sepia(1) saturate(1.6) hue-rotate(-15deg) brightness(0.75)',
    dyeSkin: true,
    adorn: horns('#ffe08a', { size: 0.6 }),
  },
  {
    id: 'shiyong',
    of: 'zs_nan_0',
    name: '石俑',
    dye: 'grayscale(1) sepia(0.35) brightness(0.95)',
    dyeSkin: true,
  },
  {
    id: 'baishi',
    of: 'ds_nan_0',
    name: '拜石教徒',
    dye: 'sepia(1) saturate(3.4) hue-rotate(225deg) brightness(0.55)',
    adorn: horns('#7affc0', { size: 0.8 }),
  },
  {
    id: 'jiaozhu',
    of: 'fss_nan_0',
    name: '拜石教主',
    dye: 'hue-rotate(110deg) saturate(1.3) brightness(0.8)',
    adorn: crown('#ff4a2a'),
    effect: 'ef/monster/bloodAura',
  },
  {
    id: 'jichou',
    of: 'yezhu',
    name: '记仇山彘',
    dye: 'grayscale(0.9) brightness(1.25)',
    dyeSkin: true,
    adorn: horns('#f2e6c4', { size: 1.5 }),
    effect: 'ef/monster/bloodAura',
  },
  {
    id: 'mensheng',
    of: 'guihuo',
    name: '闷声怪',
    dye: 'sepia(0.6) saturate(1.4) hue-rotate(60deg) brightness(0.9)',
    dyeSkin: true,
    effect: 'ef/monster/ghostAura',
  },
  // Pale from all the nights on which he has stayed up for the end.
  {
    id: 'cuigeng',
    of: 'fss_nan_0',
    name: '催更鬼',
    dye: 'sepia(0.7) saturate(1.5) hue-rotate(115deg) brightness(1.45)',
    dyeSkin: true,
    adorn: horns('#fff1c8', { size: 0.7 }),
    effect: 'ef/monster/ghostAura',
  },
  {
    id: 'laolang',
    of: 'shuanglang',
    name: '三足老狼',
    dye: 'grayscale(1) brightness(0.85)',
    dyeSkin: true,
    effect: 'ef/monster/iceAura',
  },
  // He has given away all his light, and some of it still glows in his sleeves.
  {
    id: 'diandeng',
    of: 'ds_nan_0',
    name: '点灯人',
    dye: 'grayscale(0.5) sepia(0.6) brightness(0.6)',
    effect: 'ef/monster/fireAura',
  },
  {
    id: 'shiguang',
    of: 'dongxuefu',
    name: '蚀光蝠',
    dye: 'hue-rotate(230deg) saturate(0.8) brightness(0.7)',
    dyeSkin: true,
    adorn: horns('#ffd98a', { size: 0.8 }),
  },
  {
    id: 'rongshi',
    of: 'shimo',
    name: '王座石卫',
    dye: 'sepia(1) saturate(2) hue-rotate(-35deg) brightness(0.6)',
    dyeSkin: true,
    adorn: horns('#ff6a2a', { size: 1.5, shift: [0, -8, -8] }),
  },
] satisfies Variant[];
