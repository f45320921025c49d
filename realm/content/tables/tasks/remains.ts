import { gatherables } from './gatherables';

type Thing = keyof typeof gatherables;

export interface Look {
  /** The id of the one that it looks like. */
  as: string;
  name: string;
}

/** What he has worked on, and left as it was: the others he has taken with him. */
const untouched: Thing[] = [
  ...(['forDark', 'forHome', 'forTea', 'target', 'buns', 'recipe', 'letter', 'tigerToday'] as const),
  ...(['farDrum', 'midDrum', 'nearDrum', 'staff', 'comb', 'gourd'] as const),
  ...(['lampCard', 'tigerCard', 'hundredCard', 'smokingLamp'] as const),
  ...(['bridgeLight', 'hallLight', 'passageLight', 'hisSeat'] as const),
  ...(['nest', 'honey', 'plum', 'sill', 'shoe', 'bucket', 'softHay', 'threePaws', 'wayHome'] as const),
  ...(['bunForLan', 'bunForYan', 'bunForShi', 'cupForYue', 'cupForSun', 'cupForYan'] as const),
  ...(['bean', 'steady', 'echo', 'loudSnore', 'muddyNote'] as const),
  ...(['duskStar', 'midnightStar', 'dawnStar', 'noEnding', 'waitingShoes'] as const),
];

const changed: Partial<Record<Thing, { as: Thing; name: string }>> = {
  oldForDark: { as: 'forDark', name: '别怕黑' },
  oldForHome: { as: 'forHome', name: '记得回家' },
  oldForTea: { as: 'forTea', name: '茶要趁热' },
  stake: { as: 'stake', name: '钉着铁牌的木桩' },
  cubs: { as: 'moon', name: '一小角月亮' },
  islet: { as: 'moon', name: '一小角月亮' },
  byMaple: { as: 'byMaple', name: '埋着茶的松土' },
  byFalls: { as: 'byFalls', name: '埋着茶的松土' },
  byPavilion: { as: 'byPavilion', name: '埋着茶的松土' },
  eastOil: { as: 'lamp', name: '大殿东头的灯' },
  faceOil: { as: 'lamp', name: '石脸旁的灯' },
  bridgeHook: { as: 'lamp', name: '你挂的灯' },
  hallHook: { as: 'lamp', name: '你挂的灯' },
  passageHook: { as: 'lamp', name: '你挂的灯' },
  pit: { as: 'pit', name: '埋着坛子的土' },
  hisLamp: { as: 'bridgeLight', name: '阿灯' },
  hisName: { as: 'hisName', name: '阿灯' },
};

/** By id, what stands there for the rest of his day, once he has done what he came for. */
export const remains: Record<string, Look | 'same' | undefined> = Object.fromEntries([
  ...untouched.map((one) => [gatherables[one].id, 'same']),
  ...Object.entries(changed).map(([one, { as, name }]) => [
    gatherables[one as Thing].id,
    { as: gatherables[as].id, name },
  ]),
]);
