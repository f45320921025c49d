// The room that bodies take in a fight, by the scale of a figure. The realm's monsters keep to the same.

/** Map pixels over the ground from a figure of the usual size to its foe; one of twice the size is as long as a wolf. */
const WIDTH = 70;
const LENGTH = 110;
/** Map pixels by which one of twice the usual size reaches further. */
const BULK = 100;

const excess = (scale: number) => Math.max(scale - 1, 0);

/** From the middle of a figure to that of its foe, so that neither hides the other. */
export const roomBefore = (scale: number) => WIDTH + LENGTH * excess(scale);

/** What a large body adds to a reach, its own and its foe's: both have to stand further off. */
export const bulkOf = (scale: number) => BULK * excess(scale);
