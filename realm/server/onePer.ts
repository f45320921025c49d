/**
 * One thing for each owner, made when it is first asked for and gone with him:
 * `const dropsOn = onePer((map: SceneMap) => new Drops(map))`.
 */
export function onePer<Owner extends object, Thing extends object>(make: (owner: Owner) => Thing) {
  const things = new WeakMap<Owner, Thing>();
  return (owner: Owner): Thing => {
    let thing = things.get(owner);
    if (!thing) things.set(owner, (thing = make(owner)));
    return thing;
  };
}
