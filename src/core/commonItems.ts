// Items that several of the client's features know by their ids. One that a single feature knows stands with that feature; the
// templates that stand for money are the `standIns` of `helpers/goods.ts`. All others the client asks its tables for.

export const POTION = 'I0100001';
export const RANDOM_SCROLL = 'I0100002';
export const HOME_SCROLL = 'I0100003';
