import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { ClientSocket } from './ClientSocket';

/** Stands in for the socket. The result hands a message to whoever has listened for it since. */
export function fakeServer() {
  const handlers = new Map<DescMessage, (message: never) => void>();
  vi.spyOn(ClientSocket, 'listen').mockImplementation(
    (schema, caller, method) => void handlers.set(schema, method.bind(caller)),
  );
  return <T extends DescMessage>(schema: T, fields: MessageInitShape<T> = {} as MessageInitShape<T>) =>
    Reflect.apply(handlers.get(schema)!, undefined, [create(schema, fields)]);
}
