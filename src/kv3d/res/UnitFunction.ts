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
export function getSkillUrl(name: string | number) {
  return `skill/${name}${getBaseUrl()}_byte.txt`;
}
