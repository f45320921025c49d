import type { Node } from '../../kit/display/Node';

/** Greys buttons until the login web server has answered: a slow line shows, and a further press sends nothing. */
export function greyUntil<T>(answer: Promise<T>, ...buttons: Node[]): Promise<T> {
  // The answer may come when their window has gone.
  const grey = (disabled: boolean) =>
    buttons.forEach((button) => button.destroyed || (button.disabled = disabled));
  grey(true);
  return answer.finally(() => grey(false));
}
