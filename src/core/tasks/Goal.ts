/** What a task asks for. The client and the realm both read it here. */
export interface Goal {
  /** One of `TaskConditionType`. */
  readonly type: number;
  /** Which monster, plant or person; empty for any. */
  readonly subject: string;
  readonly target: number;
}

/** From a row's columns: the last parameter is the number to reach, and a first one before it the subject. */
export function goalOf(type: number, params: readonly (string | number)[]): Goal {
  return { type, subject: params.length > 1 ? String(params[0]) : '', target: Number(params.at(-1)) || 1 };
}
