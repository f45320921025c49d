import type { DescMessage } from '@bufbuild/protobuf';

/** The number that a message travels under: 2 for `SC2_PlayerLogin`. */
export function messageId({ name }: DescMessage): number {
  const id = Number(/^(?:CS|SC)(\d+)_/.exec(name)?.[1]);
  if (!id) throw new Error(`${name} is a record, not a message`);
  return id;
}
