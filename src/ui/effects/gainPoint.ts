import type { Point } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';

/** Where gains appear on the stage: above the bottom bar. */
export const gainPoint = (): Point => ({ x: stage.width - 150, y: stage.height - 300 });
