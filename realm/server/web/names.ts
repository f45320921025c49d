/*
 * Joins a drawn family name and a drawn given name; two calls may return the same.
 */
import { NumberUtils } from '../../../src/core/helpers/NumberUtils';

const families =
  '李王张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕苏卢蒋蔡贾丁魏薛叶阎余潘杜戴夏钟汪田任姜范方石姚谭廖邹熊金陆郝孔白崔康毛邱秦江史顾侯邵孟龙万段雷钱汤尹黎易常武乔贺赖龚文'.split(
    '',
  );
const longFamilies = ['欧阳', '上官', '司马', '诸葛', '慕容', '南宫', '东方', '独孤', '令狐', '百里'];
const male =
  '云飞,天行,长风,剑鸣,无涯,逸尘,破军,青山,玄霄,沧海,凌霄,惊鸿,寒江,北辰,墨白,千军,昭明,不归,怀远,啸天'.split(
    ',',
  );
const female =
  '清歌,若水,听雪,如烟,月影,婉儿,紫萱,青鸾,灵犀,素心,晚晴,霜华,念慈,冰凝,飞燕,疏影,梦蝶,采薇,明月,初晴'.split(
    ',',
  );

/** A name for a new character; gender 1 is male, 2 female. */
export function randomName(gender: string): string {
  // One time in four a two-character family: 0.2 takes `longFamilies`, 0.25 already `families`.
  const family = NumberUtils.random(Math.random() < 0.25 ? longFamilies : families);
  // Whatever is not '2', even an empty string, gets a male name.
  return family + NumberUtils.random(gender === '2' ? female : male);
}
