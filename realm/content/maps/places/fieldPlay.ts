/*
 * Places six people in map 1001 and builds the maps that go with their errands: the bubble ground,
 * a treasure chamber for each row of chambers, and the fire ground. Each person's row carries a
 * string made by entry or link, from ids that the fieldPlay tables hold. The chambers and the fire
 * ground go through copyMap, while the bubble ground is written out as a plain map with a guide
 * who carries LINK_HOME.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { LINK_HOME } from '../../bosses';
import { BUBBLE_MAP, chambers, entries, fieldLinks, FIRE_GROUND, people } from '../../fieldPlay';
import { copyMap, copySpots, crowd, loneBoss, guideOf } from '../copyMaps';
import type { Npc } from '../layout/MapLayout';
import type { Places } from '../Places';

const TOWN = '1001';
const [x, y] = copySpots.entrance;

/**
 * Gives a kind and an id joined by a comma, as link does with the other kind; both fit the link of
 * a row.
 */
const entry = (id: number) => `${GameEnum.NPC_ENTER},${id}`;
const link = (id: number) => `${GameEnum.LINK},${id}`;

/**
 * The name and the title come as one pair, but the title ends up in the row, beside the link.
 */
const person = (id: number, [name, title]: string[], role: string, at: Npc['at'], opens: string): Npc => ({
  id,
  name,
  role,
  at,
  dir: 6,
  row: { title, link: opens },
});

/**
 * In a chamber the five ghosts have wave 1 and the stone king wave 2, their ids being the map's
 * own with 01 and 02 added.
 */
export default {
  npcs: {
    [TOWN]: [
      person(
        people.treasurer,
        ['摸金老胡', '藏宝图'],
        'treasurer',
        [3410, 3720],
        link(fieldLinks.treasureWindow),
      ),
      person(people.trader, ['胡商阿罗', '以物易物'], 'hushang', [3660, 3930], entry(entries.exchange)),
      person(people.healer, ['郎中孙翁', '疗伤'], 'healer', [2850, 3340], link(fieldLinks.healing)),
      person(people.courier, ['驿使小乙', '驿站'], 'courier', [3170, 4130], entry(entries.transfer)),
      person(people.bubbleHost, ['聚灵仙姑', '灵台聚气'], 'xiangu', [4100, 4050], entry(entries.bubbles)),
      person(people.fireKeeper, ['圣火祭司', '圣火禁地'], 'shenghuo', [3820, 4150], link(fieldLinks.fires)),
    ],
  },
  maps: [
    {
      id: BUBBLE_MAP,
      name: '聚灵台',
      ground: 'altar',
      music: 'xishan',
      config: { autoMainTask: false },
      rules: { enterCheckFunc: 'checkLv', enterCheckParam: '40' },
      npcs: [
        person(guideOf(BUBBLE_MAP), ['引路人', '返回镇上'], 'scout', [x + 140, y + 60], link(LINK_HOME)),
      ],
    },
    ...chambers.map(({ mapId, level }) =>
      copyMap({
        id: mapId,
        name: '宝藏密室',
        ground: 'lair',
        copyType: GameEnum.MAP_COPY_TYPE_TREASURE,
        config: { autoTime: 1000 },
        rules: { enterMapID: 1 },
        monsters: [
          { ...crowd(`${mapId}01`, 'ghost', '守财怨魂', level), count: 5, wave: 1 },
          { ...loneBoss(`${mapId}02`, 'stoneKing', '镇宝石灵', level), wave: 2 },
        ],
      }),
    ),
    copyMap({
      id: FIRE_GROUND.mapId,
      name: '圣火禁地',
      ground: 'lair',
      music: 'boss',
      copyType: GameEnum.MAP_COPY_TYPE_PRIVATE,
      config: { autoTime: 1000 },
      rules: { enterCheckFunc: 'checkLv;checkFireBossOpenTime', enterCheckParam: `${FIRE_GROUND.level};3` },
      monsters: [{ ...loneBoss(FIRE_GROUND.bossId, 'warlord', '圣火魔王', FIRE_GROUND.level), wave: 1 }],
    }),
  ],
} satisfies Places;
