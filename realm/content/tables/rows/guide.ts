/*
 * Fills the guide table with the steps kept in `guideSteps`.
 */
import { guideTables } from '../../../../src/modules/guide/tables';
import { rows } from '../rows';
import { guideSteps } from '../tasks/guideSteps';

export default [rows(guideTables.tbGuideData, guideSteps)];
