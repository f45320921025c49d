import { getModelUrl } from '../../res/UnitFunction';

export * from '../../res/UnitFunction';

export function getModelUIUrl(name: string | number) {
  return getModelUrl(name);
}

export function getMapUrl(name: string | number) {
  return `map/${name}.txt`;
}

/** The folder of a scene that is kept in numbered parts. */
export function getZipMapUrl(name: string | number) {
  return `map/${name}/`;
}

export function getUItittleUrl(name: string | number) {
  return `ui/load/tittle/${name}.png`;
}

export function getEffectUIUrl(name: string | number) {
  return `ui/load/effect/${name}.png`;
}
