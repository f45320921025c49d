/**
 * Words of the pictures that are lettering, by file name without its ending; with the folder in front where
 * the name alone could mean anything. The `captions` of a feature's own file in atlases/ go before these.
 */
export const captions: Record<string, string> = {
  // Captions that lie on buttons
  btnCommFont01: '确定',
  btnCommFont02: '取消',
  btnFont_xuanshangrenwu: '悬赏任务',
  btnFont_jingyanfuben: '经验副本',
  btnFont_yewaishaguai: '野外杀怪',
  Btnlabel24: '是',
  Btnlabel25: '否',
  jiahaoyou: '加好友',
  systemNotice: '系统提示',
  tianjiahaoyou: '添加好友',
  yijihuo: '已激活',
  // Words written out in their file names
  jihuo: '激活',
  jinnegxuexi: '技能学习',
  huodegenghaozhuangbei: '获得更好的装备',
  img_djlq: '点击领取',
  titleFont: '奖励预览',
  // Words that only their folder explains
  'Wing/AttTitle': '丹药属性',
  'GoldRecovery/font_diyiming': '第一名',
  'Friend/tjhmd': '添加黑名单',
};

/** The words of a picture, if it is lettering. */
export function wordsOf(path: string): string | undefined {
  const [folder, file] = path
    .replace(/\.\w+$/, '')
    .split('/')
    .slice(-2);
  return captions[`${folder}/${file}`] ?? captions[file];
}
