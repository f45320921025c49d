/**
 * Makes each text once. One that is put together anew takes memory, and again when something is looked up by it: too
 * much for the names of what a fight shows and sounds.
 */
export function rememberText(make: (name: string) => string): (name: string) => string {
  const known = new Map<string, string>();
  return (name) => {
    let text = known.get(name);
    if (text === undefined) known.set(name, (text = make(name)));
    return text;
  };
}
