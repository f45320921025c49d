// What the arena's rows, map and pictures are made from.
import { ModelIDUtil } from '../../../src/world/entity/ModelIDUtil';

export const ARENA_MAP = '22200';
/** Holds both fighters until the fight begins. The client knows it by this id. */
export const ARENA_HOLD = 'SK_jingjichang';

/** From the lowest. `stars` are those of each of its stages, `jobs` the robots' own. */
export const arenaTiers = [
  { name: '青铜', stars: 3, robots: ['铁臂罗汉', '柳叶飞刀', '镇关西', '俏夜叉'], jobs: [2, 3, 2, 1] },
  { name: '白银', stars: 3, robots: ['追风剑客', '寒江钓雪', '断岳刀', '玉面罗刹'], jobs: [3, 1, 2, 2] },
  { name: '黄金', stars: 4, robots: ['金刀驸马', '凌波仙子', '霹雳火', '紫衫龙女'], jobs: [2, 1, 1, 3] },
  { name: '王者', stars: 5, robots: ['孤峰剑圣', '九天玄女', '不动明王', '广寒宫主'], jobs: [3, 2, 2, 1] },
] as const;

export const arenaRobots = arenaTiers.flatMap(({ robots, jobs }, tier) =>
  robots.map((name, i) => {
    const [job, sex] = [jobs[i], i % 2];
    // None wears body 0, as every new player does.
    const body = tier % 2 ? 1 : 2;
    return {
      id: `222${tier}${i}`,
      name,
      group: tier + 1,
      sex,
      job,
      body,
      level: 32 + tier * 18 + i * 3,
      model: ModelIDUtil.getPlayerModelID(job, sex, body),
    };
  }),
);
