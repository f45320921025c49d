/** Places on a model that carry something. */
export const sockets = {
  /** In the right hand. */
  weapon: 'weapon',
  weaponLeft: 'weapon_left',
  /** Between the shoulder blades; wings are drawn with their origin there. */
  wing: 'wingbind',
  /** On a mount's saddle. Riding actions have the seat at the rider's origin. */
  mount: 'mountbind',
  head: 'head',
  chest: 'chest',
  foot: 'foot',
} as const;

/** Ground covered in a second at which the feet of people don't slide. */
export const runSpeed = 300;
export const walkSpeed = 130;
