/** For the `marketInfo` of an item that players may sell and trade: its main type and its sub-type. */
export const marketCategories = {
  forging: '2,1',
  skills: '2,2',
  growth: '2,3',
  sundries: '2,4',
  medicine: '3,1',
  boxes: '3,2',
} as const;

/** Equipment is sold by its slot. */
export const equipmentCategory = (slot: number) => `1,${slot}`;
