/**
 * A level as players read it: behind each rebirth's cap it is counted anew, as if all rebirths below had been taken.
 * Without a cap (0 counts as none) it goes on.
 */
export function rebornLevel(lv: number, capOf: (rebirths: number) => number | undefined) {
  let rebirths = 0;
  let passed = 0;
  for (let cap = capOf(0); cap && cap < lv; cap = capOf(rebirths)) {
    passed = cap;
    rebirths++;
  }
  return { rebirths, lv: lv - passed };
}
