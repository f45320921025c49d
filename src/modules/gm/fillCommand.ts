/** The placeholder that every command with parameters has. Alone, it stands for the whole text. */
export const FIRST_PARAM = '{0}';

/** Fills "{0}", "{1}" … with values that commas part. Nothing when one is missing. */
export function fillCommand(template: string, params: string): string | undefined {
  if (template === FIRST_PARAM) return params;
  const values = params.split(',');
  const text = template.replace(/\{(\d+)\}/g, (placeholder, n: string) => values[Number(n)] ?? placeholder);
  return text.includes('{') ? undefined : text;
}
