// What the main line, or somebody in the town, has the player try once, so that he knows what there is to do.
import { GameEnum } from '../../../../src/core/GameEnum';
import { fieldLinks } from '../../fieldPlay';
import { ESCORT_LINK } from '../carts';
import { cardLinkOf, materialCopies } from '../materialCopies';

export interface Errand {
  /** In the task panel: twelve characters at most. */
  text: string;
  /** What the realm has to have heard of: see `TaskConditionType.TRIED`. */
  deed: string;
  /** To the window where it is done, or straight to the place. */
  link: number;
  /** The condition without which it can't be done now: the realm then asks for another first. */
  when?: string;
}

/** Any of that kind: its window offers the hardest first. */
const dungeon = (copyType: number) => `dungeon:${copyType}`;

/**
 * Before a deed that he has to do on the day on which he is asked, perhaps before that: whoever has no entry left for today has
 * done it, for only a victory takes one.
 */
export const TODAY = 'today:';

function materials(name: string, text: string): Errand {
  const { id } = materialCopies.find((copy) => copy.name === name)!;
  return { text, deed: `${TODAY}dungeon:${id}`, link: cardLinkOf(id) };
}

export const errands = {
  forge: { text: '强化一次装备', deed: 'forge', link: 16_101 },
  mount: { text: '激活一匹坐骑', deed: 'raise:horse1', link: 23_121 },
  bounty: { text: '完成一次悬赏任务', deed: 'task:bounty', link: 18 },
  expCopy: { text: '通关经验副本', deed: dungeon(GameEnum.MAP_COPY_TYPE_EXP), link: 20_101 },
  mine: { text: '救出矿洞里的学徒', deed: dungeon(GameEnum.MAP_COPY_TYPE_MATERIAL), link: 20_122 },
  wing: { text: '提升一次羽翼', deed: 'raise:wing', link: 15_181 },
  personalBoss: {
    text: '击败一只个人首领',
    deed: dungeon(GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS),
    link: 21_102,
  },
  weaponCut: { text: '提升一次神兵切割', deed: 'raise:weaponCut', link: 15_151 },
  runeTower: { text: '闯过符文塔第一层', deed: dungeon(GameEnum.MAP_COPY_TYPE_RUNE_TOWER), link: 20_123 },
  arena: { text: '参加一场竞技', deed: 'arena', link: 88 },
  rareBoss: { text: '击败一只稀有首领', deed: 'fieldBoss', link: 21_103 },
  godPower: { text: '晋升一次神威', deed: 'raise:godPower', link: 24_108 },
  library: materials('藏经古阁', '闯藏经古阁'),
  furnace: materials('玄铁熔窟', '闯玄铁熔窟'),
  vault: materials('聚宝密库', '闯聚宝密库'),
  starAltar: materials('摘星祭坛', '闯摘星祭坛'),
  mineAgain: materials('灵石矿洞', '闯灵石矿洞找铃铛'),
  libraryAgain: materials('藏经古阁', '去藏经古阁抢大结局'),
  bountyAgain: { text: '揭榜赶走下山的妖物', deed: `${TODAY}task:bounty`, link: 18 },
  arenaAgain: { text: '戴着拳套比一场武', deed: `${TODAY}arena`, link: 88 },
  moonAltar: {
    text: '赶走拽月亮的妖物',
    deed: `${TODAY}${dungeon(GameEnum.MAP_COPY_TYPE_EXP)}`,
    link: 20_101,
  },
} as const satisfies Record<string, Errand>;

/** Only the town asks for these, evening after evening. */
export const favours = {
  escortTonight: { text: '押一趟镖', deed: `${TODAY}escort`, link: ESCORT_LINK, when: 'checkEscort' },
  digTonight: { text: '按藏宝图挖一回宝', deed: `${TODAY}dig`, link: fieldLinks.treasure },
  arenaTonight: { ...errands.arena, deed: `${TODAY}${errands.arena.deed}` },
  expCopyTonight: { ...errands.expCopy, deed: `${TODAY}${errands.expCopy.deed}` },
  personalBossTonight: { ...errands.personalBoss, deed: `${TODAY}${errands.personalBoss.deed}` },
  rareBossTonight: { ...errands.rareBoss, deed: `${TODAY}${errands.rareBoss.deed}` },
} as const satisfies Record<string, Errand>;
