/*
 * Finds switches of the pickup filter that change nothing. The item models answer from the realm's
 * tables, a `DropSet` gets its switches from the settings, and the ids to decide about come from
 * the drop table.
 */
import { expect, test } from 'vitest';
import { SetType } from '../../../src/core/SetType';
import { giveModels } from '../../../src/core/testModels';
import { propsTables } from '../../../src/modules/bag/tables';
import { settingsTables } from '../../../src/modules/settings/tables';
import { DropSet } from '../../../src/world/drops/DropSet';
import { dropTable } from '../../server/drops/DropVo';
import { rowsOf } from '../../server/tables';

test('every switch of the pickup filter decides about something that monsters leave', () => {
  const [items, pieces] = [rowsOf(propsTables.itemVos), rowsOf(propsTables.equipVos)];
  giveModels({
    props: { getItemVoById: (id: string) => items[id], getEquipVoById: (id: string) => pieces[id] },
  });
  const left = [...new Set(Object.values(rowsOf(dropTable)).flatMap(({ itemIds }) => itemIds))];
  const filter = new DropSet();
  const switches = Object.values(rowsOf(settingsTables.SetVo)).filter(
    ({ mainType }) => mainType === SetType.mainType.pickup,
  );
  for (const row of switches) filter.write(row, '1;1');
  const idle = switches.filter((row) => {
    filter.write(row, '0;1');
    const decides = left.some((id) => !filter.choiceFor(id).pick);
    // Written back before the next switch has its turn. Otherwise an id refused because of this
    // one would make the following switches look useful as well.
    filter.write(row, '1;1');
    return !decides;
  });
  expect(idle.map(({ funDescribe }) => funDescribe)).toEqual([]);
});
