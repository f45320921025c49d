/*
 * Builds all tables once, loads them through `Global.initTable`, and then follows the references
 * between rows, and from rows to files, models and speech. `tables` and `shared` are created
 * before that build has run, so rows may be read only inside the tests. Most checks gather what is
 * missing into a list and compare it with an empty one, so that a failure names all gaps at once.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { Global } from '../../../src/core/Global';
import { readLater } from '../../../src/core/tables/readLater';
import { initialSkills, skillLevels } from '../../../src/core/tables/SkillLvVo';
import { TabBaseModel } from '../../../src/core/tables/TabBaseModel';
import { propsTables } from '../../../src/modules/bag/tables';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { contentFolder } from '../building/folders';
import { models } from '../models/catalogue';
import { build } from './build';
import { speechRows } from './speech';
import { theSeven } from './tasks/theSeven';

/** Any atlas may bring icons: what counts is the file. */
const isBuilt = (path: string) => existsSync(join(contentFolder, path));

const Tables = readLater({
  items: propsTables.itemVos,
  equipment: propsTables.equipVos,
  suits: propsTables.suitVos,
  levels: skillLevels,
  starts: initialSkills,
  npcs: sceneTables.npcVos,
  monsters: sceneTables.monsterTemps,
  links: userTables.linkVos,
  tasks: userTables.taskVos,
});
const tables = new Tables();
const shared = new TabBaseModel();

beforeAll(async () => {
  await build((_path, data) => Global.initTable(data as Uint8Array));
});

test('every job has an attack skill with its level, and equipment for every slot', () => {
  const { TUPU, GUARD, ...others } = EquipPosEnum;
  // Leaves the slots to be filled: positive numbers, without suits and without the range from TUPU
  // to GUARD, whose two ends are already taken out above.
  const slots = Object.entries(others).filter(
    ([name, slot]) =>
      typeof slot === 'number' && slot > 0 && !(slot > TUPU && slot < GUARD) && !name.endsWith('_SUIT'),
  );
  for (const job of [1, 2, 3]) {
    const { skillid } = tables.starts[`${job}_1`];
    // The first six characters of a skill id name the skill and the rest its level: 1001011 would
    // be looked up as 100101_1.
    expect(tables.levels[`${skillid.slice(0, 6)}_${skillid.slice(6)}`]).toBeDefined();
    expect(shared.tbSkillData[skillid.slice(0, 6)].pro).toBe(job);
    // Pieces for job 0 fit every job, so they fill a slot for all three.
    const places = Object.values(tables.equipment).flatMap((piece) =>
      piece.jobs === job || piece.jobs === 0 ? piece.poss : [],
    );
    expect(slots.filter(([, slot]) => !places.includes(slot as number))).toEqual([]);
  }
});

test('every icon, picture and model that rows name is built', () => {
  const missing: string[] = [];
  // Notes the gap and goes on, where an `expect` would stop at the first.
  const need = (what: string, found: unknown) => found || missing.push(what);
  for (const { name, icon } of [...Object.values(tables.items), ...Object.values(tables.equipment)]) {
    need(`icon of ${name}`, isBuilt(Global.iconPath + icon));
  }
  for (const { steps } of theSeven)
    need(
      `picture of the chapter behind ${steps[0].title}`,
      steps.some(({ chapter }) => chapter),
    );
  for (const { title, acceptInterrupt } of Object.values(tables.tasks)) {
    // An entry with an empty kind needs no picture.
    for (const [kind, picture] of acceptInterrupt)
      need(`picture of ${title}`, !kind || isBuilt(`${Global.uiModulesPath}task/${picture}.png`));
  }
  for (const { name, icon } of Object.values(shared.tbSkillData)) {
    need(`icon of ${name}`, isBuilt(`assets/icon/skill/${icon}.png`));
  }
  for (const { name, res } of [...Object.values(tables.npcs), ...Object.values(tables.monsters)]) {
    need(
      `model of ${name}`,
      models.some(({ id }) => id === res),
    );
  }
  expect(missing).toEqual([]);
});

test('for all lines there is somebody who says them', () => {
  const speakers = [
    ...Object.values(tables.npcs).map(({ bubbling }) => bubbling),
    ...Object.values(tables.monsters).map(({ bubblid }) => bubblid),
  ];
  // The second entry is the kind that `speechOf` writes, counted from 1 like `typeid`. Whoever is
  // silent gives NaN, which matches no line.
  const spoken = new Set(speakers.map((speech) => Number(speech[1])));
  expect(speechRows.filter(({ typeid }) => !spoken.has(typeid))).toEqual([]);
});
