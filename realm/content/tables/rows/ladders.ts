/*
 * Supplies two tips: a shortage of `{name}`, and the highest level reached.
 */
import { tips } from '../rows';

export default [tips({ 223: '{name}不足', 15_150: '已达最高等级' })];
