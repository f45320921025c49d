import type { Node } from '../../kit/display/Node';

/** Greys a button until the login web server has answered: a slow line shows, and a second press sends nothing. */
export function greyUntil<T>(answer: Promise<T>, button: Node): Promise<T> {
  button.disabled = true;
  return answer.finally(() => (button.disabled = false));
}
