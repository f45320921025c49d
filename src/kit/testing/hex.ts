/**
 * Bytes written by hand, for fixtures that owe nothing to the writer of their format: pairs of hex digits, texts in
 * single quotes, and comments behind "#". What is put in stands there as hex digits too.
 */
export function hex(
  parts: TemplateStringsArray,
  ...values: (string | Uint8Array)[]
): Uint8Array<ArrayBuffer> {
  const digits = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  const text = String.raw(
    parts,
    ...values.map((value) => (typeof value === 'string' ? value : digits(value))),
  )
    .replace(/#.*/g, '')
    .replace(/'([^']*)'/g, (_, words: string) => digits(new TextEncoder().encode(words)))
    .replace(/\s/g, '');
  if (!/^([\da-f]{2})*$/.test(text)) throw new Error(`Not whole bytes: ${text}`);
  return Uint8Array.from(text.match(/../g) ?? [], (pair) => parseInt(pair, 16));
}
