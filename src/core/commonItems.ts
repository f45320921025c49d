// The items that the client knows by their ids. All others it asks its tables for; the templates that stand for money are the
// `standIns` of `helpers/goods.ts`.

export const POTION = 'I0100001';
export const RANDOM_SCROLL = 'I0100002';
export const HOME_SCROLL = 'I0100003';
