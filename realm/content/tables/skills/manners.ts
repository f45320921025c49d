import { BuffType } from '../../../../src/core/BuffType';
import { originalOf } from '../../models/catalogue';
import { monsterSkill } from './monsterSkills';

const { quake, pounce, pounceAgain, venom, wisp, wrath, rockfall, armour, idol } = monsterSkill;

interface Manner {
  /** Besides his plain blows: of those that are ready, the last comes first. */
  skills: number[];
  name: string;
  icon: string;
  /** The share of a boss's usual health that he has: where there is more to do than to strike him. */
  life?: number;
  /** Told by his traits, and to whom he has felled: what he does where, and what helps against it. */
  advice: [deed: string, place: string, way: string];
}

/** How bosses fight. A player knows by the beast what comes, and what he does then. */
const manners = {
  quake: { skills: [quake], name: '震地', icon: 'stun', advice: ['大红圈', '围着它自己', '远远跑开'] },
  pounce: {
    skills: [pounce, pounceAgain],
    name: '扑影',
    icon: 'rage',
    advice: ['小红圈', '接连两次落在你脚下', '跑开，再跑开'],
  },
  venom: { skills: [venom], name: '毒沼', icon: 'poison', advice: ['红圈', '总是落在你脚下', '往旁边让开'] },
  haunt: {
    skills: [wisp, quake],
    name: '鬼火',
    icon: 'rage',
    advice: ['大红圈', '围着它，又追到你脚下', '跑远，再让开'],
  },
  rockfall: {
    skills: [rockfall, quake],
    name: '崩岩',
    icon: 'stun',
    advice: ['落石', '砸遍四周，只避开它脚下', '见红圈跑远，落石贴近它'],
  },
  idol: {
    skills: [idol, quake],
    name: '请神',
    icon: 'regeneration',
    life: 0.7,
    advice: ['石像', '在它身旁不断为它疗伤', '见红圈就跑，石像先打碎'],
  },
  armour: {
    skills: [armour, quake],
    name: '凝甲',
    icon: 'defenceUp',
    advice: ['运气凝甲', '可用眩晕、击退、中毒打断', '见红圈就跑，见它凝甲就打断'],
  },
  ancient: {
    skills: [rockfall, armour, quake],
    name: '太古之力',
    icon: 'defenceUp',
    life: 1.3,
    advice: ['红圈、落石、凝甲', '轮番而来', '跑远，落石时近身，凝甲时打断'],
  },
  wrath: {
    skills: [wrath, quake],
    name: '狂怒',
    icon: 'rage',
    advice: ['大红圈', '围着它，残血时还会追', '跑远，再让开'],
  },
} satisfies Record<string, Manner>;

/** By their models, or those that they are variants of. The first boss of the story knows only the plain quake. */
const mannerOfModel: Record<string, keyof typeof manners | undefined> = {
  zhuwang: 'armour',
  liedizhu: 'armour',
  shiwang: 'rockfall',
  jiaozhu: 'idol',
  diandeng: 'idol',
  laolang: 'wrath',
  jichou: 'armour',
  shimo: 'rockfall',
  yanmo: 'armour',
  shuanglang: 'pounce',
  dongxuefu: 'pounce',
  bilinshe: 'venom',
  jingbeizhu: 'venom',
  guihuo: 'haunt',
  manwang: 'wrath',
  jingang: 'wrath',
  hanshan: 'wrath',
  manhuang: 'wrath',
  bingmo: 'wrath',
  xuanbing: 'wrath',
  bingling: 'wrath',
  dijiang: 'wrath',
};

/** In the last lord of the first evening comes together what those before him have taught. */
const mannerOfLord: typeof mannerOfModel = { yanmo: 'ancient' };

const traitOf = (manner: string) => BuffType.MANNER + manner;

export function mannerOf(model: string, isLord: boolean): { skills: number[]; trait: string; life: number } {
  const manner =
    (isLord ? mannerOfLord[model] : undefined) ??
    mannerOfModel[model] ??
    mannerOfModel[originalOf(model)] ??
    'quake';
  const { skills, life = 1 }: Manner = manners[manner];
  return { skills, life, trait: traitOf(manner) };
}

/** Rows of the buff base table. */
export const mannerTraits = Object.entries(manners).map(
  ([
    manner,
    {
      name,
      icon,
      advice: [deed, place, way],
    },
  ]) => ({
    id: traitOf(manner),
    buffTitle: name,
    buffDes: `${deed}:${place};应对:${way}`,
    buffIcon: icon,
  }),
);
