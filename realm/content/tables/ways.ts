// Where something is had follows from who gives, makes and sells it. A row's own `way` names only what none of these tells.
import { standsFor } from '../../../src/core/helpers/goods';
import { propsTables } from '../../../src/modules/bag/tables';
import { forgingSystems } from '../../../src/modules/forging/terms';
import { LINK_RUNE_TOWER } from '../../../src/modules/rune/terms';
import { shopTables } from '../../../src/modules/shop/tables';
import { cardLinkOf, materialCopies } from './materialCopies';
import type { TableRows } from './rows';
import { runeLayers } from './runeLayers';
import { shopLinks } from './shelves';

const { mixtureitem, itemVos, equipVos } = propsTables;
const { mallVos, familyVos, pointsVos } = shopTables;

type Place = readonly [link: number, ids: Set<string>];

const given = materialCopies.flatMap(({ reward }) => reward);
const mostOf = (itemId: string) => Math.max(...given.map(([id, count]) => (id === itemId ? count : 0)));

/** By playing. A material is had in the dungeon that gives most of it. */
const dungeons: Place[] = [
  ...materialCopies.map(({ id: copy, reward }): Place => {
    const best = reward.filter(([id, count]) => count === mostOf(id));
    return [cardLinkOf(copy), new Set(best.map(([id]) => id))];
  }),
  [
    LINK_RUNE_TOWER,
    new Set(runeLayers.flatMap(({ usual, treasure }) => [...usual, treasure ?? []].map(([id = '']) => id))),
  ],
];

/** Gives items and pieces the links to where they are had: shops come last. */
export function addWays(tables: Map<string, TableRows>) {
  const idsIn = ({ name }: { name: string }, column = 'itemId') =>
    new Set(tables.get(name)!.rows.map((row) => String(Reflect.get(row, column))));
  const earned: Place[] = [...dungeons, [forgingSystems.synthesis, idsIn(mixtureitem, 'id')]];
  const sold: Place[] = [
    [shopLinks.mall, idsIn(mallVos)],
    [shopLinks.family, idsIn(familyVos)],
    [shopLinks.points, idsIn(pointsVos)],
  ];
  const among = (places: Place[], id: string) =>
    places.flatMap(([link, ids]) => (ids.has(id) ? String(link) : []));
  for (const { name } of [itemVos, equipVos]) {
    const table = tables.get(name)!;
    const rows = table.rows.map((row) => {
      const { id, way = [] } = row as { id: string; way?: string[] };
      const ways = standsFor(id) ? way : [...new Set([...among(earned, id), ...way, ...among(sold, id)])];
      return ways.length ? { ...row, way: ways } : row;
    });
    tables.set(name, { ...table, rows });
  }
}
