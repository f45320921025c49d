import { tips } from '../rows';

export default [tips({ 15_150: '已达最高等级' })];
