/*
 * Declares a single caption, the title over the reward details.
 */
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = { 'awardTitle.png': caption('奖励详情', 30, { spacing: 6 }) };
