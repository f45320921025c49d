/*
 * Writes rows into table bytes and reads them back through initNoEquipLink, so the test covers
 * both directions.
 */
import { expect, test } from 'vitest';
import { ByteStream } from '../../kit/bytes/ByteStream';
import { writeTable } from '../tables/writeTable';
import { initNoEquipLink, TbForigingNoEquipLinkVo } from './noEquipLinks';

test('a link holds for its range of positions, until a later row has another', () => {
  const rows = [
    { zsLv: 3, equipPos: '1-4', linkId: 7 },
    { zsLv: 3, equipPos: '2-2', linkId: 8 },
  ];
  const links = {};
  initNoEquipLink(links, new ByteStream(writeTable('npc_1', TbForigingNoEquipLinkVo, rows), false));
  // The second row overwrites only position 2; the others keep 7.
  expect(links).toEqual({ 3: { 1: 7, 2: 8, 3: 7, 4: 7 } });
});
