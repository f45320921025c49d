import { HERB, IRON, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { commonLoot, drops, hoard, type Throw } from '../drops';
import { mainLine } from '../tasks/story';
import { monsterKinds } from './maps';

const fireWolves = ['赤焰狼', '焚野火狼', '熔窟火狼', '塔顶火狼', '天火神狼'];

/** What each kind of the wild leaves besides the common loot. Whose kind lives in dungeons too stands by name. */
const trophies: Record<string, Throw[] | undefined> = {
  boar: [['I0200005', 0.3]],
  wolf: [['I0200006', 0.3]],
  snake: [[HERB, 0.3]],
  bandit: [
    ['I0200008', 0.15],
    [SKILL_PAGE, 0.04],
  ],
  stoneGuard: [
    [IRON, 0.3],
    [LUCK_STONE, 0.02],
  ],
  bat: [[HERB, 0.2]],
  spider: [
    [STONE, 0.1],
    [STAR_STONE, 0.01],
  ],
  ghost: [[SKILL_PAGE, 0.08]],
  ...Object.fromEntries(fireWolves.map((name) => [name, [['I0200006', 0.3]]])),
  殉洞尸兵: [[SKILL_PAGE, 0.08]],
};

/** A dyed wolf leaves what any wolf does, and those of the lamp's dream what their like leave today. */
const likes: Record<string, string | undefined> = {
  赤瞳狼: 'wolf',
  铁鬃山彘: 'boar',
  噬根蟒: 'snake',
  初醒石俑: 'stoneGuard',
  拜石教徒: 'bandit',
  蚀光蝠: 'bat',
  王座石卫: 'stoneGuard',
  无灯怨魂: 'ghost',
  织梦妖蛛: 'spider',
  守梦石卫: 'stoneGuard',
  迷梦悍匪: 'bandit',
  玄纹妖蟒: 'snake',
  吞月妖狼: 'wolf',
  裂空妖蝠: 'bat',
  太虚石卫: 'stoneGuard',
};

/** By kind, or by name: whoever is the only one that a task of the main line asks for. */
const BOSSES = [
  'banditChief',
  'stoneKing',
  ...mainLine.flatMap(({ kill }) => (kill?.[1] === 1 ? kill[0] : [])),
];

export default monsterKinds.flatMap(({ id, kind, name, level }) => {
  if (BOSSES.includes(kind) || BOSSES.includes(name)) return drops(id, hoard(level));
  const own = trophies[likes[name] ?? kind] ?? trophies[name];
  return own ? drops(id, [...commonLoot(level), ...own]) : [];
});
