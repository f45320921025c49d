import { huntingGround } from './tasks/branch';

/** By chapter, whom each card shows. Its number is for good: players keep a card's level by it. */
export const handBookChapters: { name: string; cards: Record<number, string> }[] = [
  {
    name: '乡野异闻',
    cards: { 1: '野猪', 2: '灰狼', 3: '草花蛇', 4: '赤瞳狼' },
  },
  {
    name: '山林精怪',
    cards: { 5: '黑风山贼', 6: '遗迹石卫', 7: '黑风寨主', 8: '洞穴蝠' },
  },
  {
    name: '幽洞妖邪',
    cards: { 9: '晶背蛛', 10: '幽魂', 11: '封门石卫', 12: '镇洞石王' },
  },
];

export const handBookCards = handBookChapters.flatMap(({ cards }, chapter) =>
  Object.entries(cards).map(([key, name]) => ({
    key,
    itemId: `E${9400 + Number(key)}`,
    monsterId: huntingGround(name).id,
    name,
    quality: chapter + 1,
  })),
);
