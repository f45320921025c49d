/*
 * Provides one widely spaced title caption and describes the rename card's icon as shape and
 * materials.
 */
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

export const pictures: Pictures = { 'bigImage/Rename/title.png': caption('更名', 30, { spacing: 8 }) };

export const itemIcons: ItemIcons = { renameCard: { shape: 'scroll-quill', of: ['bone', 'cinnabar'] } };
