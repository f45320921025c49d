// Both the tables and the pictures name the titles.

/** By their level; the first is who has none. */
export const titleNames = [
  '布衣',
  '男爵',
  '子爵',
  '伯爵',
  '侯爵',
  '公爵',
  '郡王',
  '亲王',
  '摄政王',
  '人皇',
  '天帝',
];

export const titlePicture = (lv: number) => `title${lv}`;
