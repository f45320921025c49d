// The realm keeps what a player has by its id. If that means something else one day, he has something else.
import { expect, test, vi } from 'vitest';

/** By table, the columns that tell what an id means to who has it. Those of items and equipment are in bags, shops and mails. */
const kept: Record<string, string> = {
  item_item_1: 'name',
  item_equip_1: 'name',
  skill_skills_1: 'name',
  monster_monsterTemplate_1: 'name',
  monster_caijiTemplate_1: 'name',
  map_common_mapCfg_Client_1: 'name',
  handBook_4: 'name typeitemid',
  pet_1: 'name',
  elves_2: 'skillID',
  nvshen_3: 'skillID',
  horse_1: 'name',
  horse_3: 'name',
  shenqi_4: 'res_url',
  item_goldEquip_1: 'name',
  map_trialCopy_1: 'bossName',
  vip_vipTrial_1: 'openParam',
  equipmentCollection_1: 'jieName',
  gem_3: 'name',
  nvshen_2: 'title',

  task_task_1: 'title',
  task_zhixian_1: 'accept conditionpars',
  task_bounty_1: 'level title accept',
  task_bounty_2: 'title',
  task_course_2: 'accept',
  task_lilian_1: 'title',
  task_targetSystem_1: 'taskDesc',
  family_family_6: 'title multiple task_condition',
  zhuansheng_3: 'descAccept',
  zhanling_1: 'taskDesc',
  orderwar_3: 'classification accept',
  huoyuedu_2: 'name',
  activities_GoldRecovery_1: 'accepttask',
  Offerarewardyuanbao_1: 'bossid',
  fuli_4: 'name',

  activities_main_1: 'titleName',
  activities_sub_1: 'completeCondition completeConditionPar awardPar',
  dailyPreferential_1: 'awardPar',
  dailyPreferential_2: 'awardPar',
  fuli_1: 'name',
  fuli_2: 'name',
  invest_1: 'module type conditionParam',
  mubiao_1: 'name',
  npc_enter_2: 'rewardValue',
  pet_giftBag_2: 'addValue',
  pushActivity_1: 'title',
  shop_2: 'itemId',
  shop_3: 'itemId',
  shop_4: 'itemId',
  shop_9: 'name',
  shop_10: 'title',
  shop_11: 'itemId',
  shop_12: 'itemId',
  shop_13: 'itemId',
  treasureMap_1: 'desc',
  vip_privilege_1: 'name',

  Set_1: 'funDescribe',
  chat_2: 'content',
};

/** Where each grade or level has a row of its own, what the rows are about. */
const owners: Record<string, string> = { pet_1: 'petId', horse_1: 'horseId', treasureMap_1: 'type' };

/**
 * Gives one line for each meaning, such as `gem_3 <id>: <name>`. The imports stand inside the
 * function so that a call after `vi.resetModules()` builds the tables anew, from whatever lists a
 * test has changed by then.
 */
async function meanings(): Promise<string[]> {
  const { allRows } = await import('./build');
  const { chapterEnds } = await import('./tasks/story');
  const tables = await allRows();
  const lines = Object.entries(kept).flatMap(([name, columns]) => {
    // A table listed in `kept` must be among those built, or this throws. One that declares no key
    // is told by its `id` column.
    const { key = 'id', rows } = tables.get(name)!;
    const meaning = (row: object) => columns.split(' ').map((column) => Reflect.get(row, column));
    // With an owner column, all grades of one pet share its `petId`, and so yield the same line as
    // long as the name is the same. A row without that column falls back to its key.
    const idOf = (row: object) => Reflect.get(row, owners[name] ?? key) ?? Reflect.get(row, key);
    return rows.map((row) => `${name} ${idOf(row)}: ${meaning(row).join(' ')}`);
  });
  const ends = chapterEnds.map((id) => `chapter end ${id}: its chapter is paid for`);
  // The set folds those repeated lines into one, and sorting keeps the result independent of the
  // order of tables and rows, so that moving a row alone changes nothing.
  return [...new Set([...lines, ...ends])].sort();
}

test('an id that players keep changes its meaning only on purpose', async () => {
  await expect(
    `${(await meanings()).join('\n')}\n`,
    'A line that is only new is fine, and so is the same under another name: npm run accept. Whoever holds what any other line named loses it, and who is past the old end of a chapter is paid for it twice',
  ).toMatchFileSnapshot('ids.txt');
});

test('whoever stands at a step that is taken out of the main line goes on', async () => {
  const { goneSteps, mainLine } = await import('./tasks/story');
  // Steps that hang on another step by its `after` draw their ids from the same range, so they are
  // counted, too.
  const steps = mainLine.flatMap((step) => [step, ...Object.values(step.after ?? {})]);
  const ids = [...steps.map(({ id }) => id), ...Object.keys(goneSteps).map(Number)].sort((a, b) => a - b);
  // Sorted, the ids must run from 10001 without a gap or a repeat. If 10002 were both a step and
  // gone, the list would read 10001, 10002, 10002 where 10003 is expected; if it were neither,
  // 10003 would stand in its place.
  expect(ids, 'Each id is a step, or in `goneSteps`, and never both').toEqual(ids.map((_, i) => 10_001 + i));
  expect(Object.values(goneSteps).filter((id) => !ids.includes(Number(id)))).toEqual([]);
});

test('what comes in the midst of the others takes nothing from anybody', async () => {
  // Taken before anything is inserted, as the measure for the comparison at the end.
  const before = await meanings();
  // Drops the modules already loaded. Those imported from here on are fresh, and the second
  // `meanings()` shares them, so it sees the lists as changed below. Another reset in between
  // would lose the changes.
  vi.resetModules();
  const { gearTiers } = await import('./gearTiers');
  const { trialBosses, vipFloors } = await import('./trials');
  // The new tier stands third but has id 9, which no other tier has. Rows that took their ids from
  // the position in the list would now give the old ids to other gear.
  gearTiers.splice(2, 0, { ...gearTiers[1], id: 9, name: '新甲', level: 15 });
  const [trial, floor] = [trialBosses[1], vipFloors[1]];
  trialBosses.splice(2, 0, { ...trial, id: 9, boss: { ...trial.boss, id: '2023009' } });
  const stages = floor.stages.map((one) => ({ ...one, boss: { ...one.boss, id: `20229${one.id + 10}` } }));
  vipFloors.splice(2, 0, { ...floor, id: 9, mapId: '20229', stages });
  // Loaded only after the tiers and trials are changed, so that whatever is worked out from them
  // on loading already includes the additions.
  const { maps } = await import('../maps');
  const { mainLine } = await import('./tasks/story');
  const { monsters } = maps.find(({ monsters }) => monsters.length)!;
  monsters.splice(1, 0, { ...monsters[0], id: '1', name: '新妖', level: monsters[0].level + 1 });
  mainLine.splice(9, 0, { ...mainLine[8], id: 2, title: '新任务' });
  const after = new Set(await meanings());
  // These two lines prove that the insertions reached the rows. Without them, the last check would
  // also pass if nothing had been inserted at all.
  expect(after).toContain('task_task_1 2: 新任务');
  expect(after).toContain('item_equip_1 E0020009: 新甲头盔');
  // Looks one way only: new lines are welcome, but each old one must still be there word for word.
  expect(before.filter((line) => !after.has(line))).toEqual([]);
});
