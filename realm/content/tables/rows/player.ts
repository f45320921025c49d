/*
 * Adds a link that opens the attribute window, a text and a tip.
 */
import { UIEnum } from '../../../../src/ui/UIEnum';
import { texts, tips } from '../rows';
import { links } from '../systems';

export default [
  links({ 4207: { name: '角色属性', opens: [UIEnum.ATTRIBUTE] } }),
  texts({ 3086: '等级' }),
  tips({ 42060: '查无此人' }),
];
