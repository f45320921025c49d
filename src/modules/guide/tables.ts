/*
 * Declares the guide table, whose rows are found by key.
 */
import { byKey } from '../../core/tables/readLater';
import { TbGuide } from './TbGuide';

export const guideTables = { tbGuideData: byKey('guide_1', TbGuide) };
