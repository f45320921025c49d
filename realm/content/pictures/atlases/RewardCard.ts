/*
 * Provides one title caption and describes the reward card's icon as shape and materials.
 */
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

export const pictures: Pictures = { 'title.png': caption('赏金卡', 28) };

export const itemIcons: ItemIcons = { rewardCard: { shape: 'ticket', of: ['gold', 'cinnabar'] } };
