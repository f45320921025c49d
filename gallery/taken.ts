// For tests: what the functions of the world take. `tools/takes.ts` has each file tell it here.

/** Of a function its parameters, "time: number"; of a class those of each method, "get name" or "static method of". */
type Taken = [what: Function, takes: readonly string[] | Readonly<Record<string, readonly string[]>>];

export const doings = new Map<string, Readonly<Record<string, Taken>>>();
/** The fields of an interface. */
export const shapes = new Map<string, readonly string[]>();

export function tell(
  file: string,
  own: Readonly<Record<string, Taken>>,
  types: Readonly<Record<string, string[]>>,
) {
  doings.set(file, own);
  for (const [name, fields] of Object.entries(types)) shapes.set(name, fields);
}
