import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { rows } from '../rows';
import { guideSteps } from '../tasks/guideSteps';

export default [rows(sharedTables.tbGuideData, guideSteps)];
