import { getBaseUrl } from '../base/Util';

// Where the engine's files lie below its root.

/** The folder of pictures that have a whole one, of twice the side, above them. */
export const HALF_SIZE = 'half/';

export function getRoleUrl(name: string | number) {
  return `role/${name}${getBaseUrl()}.txt`;
}
export function getModelUrl(name: string | number) {
  return `model/${name}${getBaseUrl()}.txt`;
}
export function getModelUIUrl(name: string | number) {
  return getModelUrl(name);
}
export function getSkillUrl(name: string | number) {
  return `skill/${name}${getBaseUrl()}_byte.txt`;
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
