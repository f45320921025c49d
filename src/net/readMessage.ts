import { create, type DescField, type DescMessage, type MessageShape, ScalarType } from '@bufbuild/protobuf';
import { type BinaryReader, WireType } from '@bufbuild/protobuf/wire';
import { MessageBytes } from './MessageBytes';

type Fields = Record<string, unknown>;
type FieldReader = (message: Fields, reader: BinaryReader, wireType: WireType) => void;

/**
 * Decodes a message. The library's own decoder lets each object grow field by field, which takes twice the memory,
 * and now and then ten times: too much for the dozens of messages that a battle brings in a second.
 */
export function readMessage<T extends DescMessage>(schema: T, body: Uint8Array): MessageShape<T> {
  return MessageReader.of(schema).read(MessageBytes.of(body), body.length) as MessageShape<T>;
}

class MessageReader {
  private static readonly _all = new Map<DescMessage, MessageReader>();

  static of(schema: DescMessage): MessageReader {
    return this._all.get(schema) ?? new MessageReader(schema);
  }

  /** By field number. */
  private readonly _fields: (FieldReader | undefined)[] = [];
  /** Makes a message whose fields have their defaults. Objects of one class share a layout. */
  private readonly _Empty: new () => Fields;

  private constructor(schema: DescMessage) {
    // First: a message may hold others of its kind.
    MessageReader._all.set(schema, this);
    for (const field of schema.fields) this._fields[field.number] = fieldReader(field);
    const defaults = create(schema);
    const lists = schema.fields.filter(({ fieldKind }) => fieldKind === 'list').map((list) => list.localName);
    this._Empty = class {
      [name: string]: unknown;
      constructor() {
        Object.assign(this, defaults);
        for (let i = 0; i < lists.length; i++) this[lists[i]] = [];
      }
    };
  }

  /** Up to a place in the reader's bytes. What comes twice is merged into `message`. */
  read(reader: BinaryReader, end: number, message = new this._Empty()): Fields {
    while (reader.pos < end) {
      const tag = reader.uint32();
      const number = tag >>> 3;
      const wireType = tag & 7;
      const readField = this._fields[number];
      if (readField) readField(message, reader, wireType);
      else reader.skip(wireType, number);
    }
    return message;
  }
}

function fieldReader(field: DescField): FieldReader {
  const { localName: name } = field;
  const read = valueReader(field);
  if (field.fieldKind !== 'list')
    return (message, reader) => {
      message[name] = read(reader, message[name] as Fields | undefined);
    };
  /** Most lists are short, and one that grows from nothing takes room for sixteen. */
  const readItem = (message: Fields, reader: BinaryReader) => {
    const list = message[name] as unknown[];
    const item = read(reader);
    if (list.length) list.push(item);
    else message[name] = [item];
  };
  const isPackable = !field.message && field.scalar !== ScalarType.STRING;
  return (message, reader, wireType) => {
    if (!isPackable || wireType !== WireType.LengthDelimited) {
      readItem(message, reader);
      return;
    }
    const end = reader.uint32() + reader.pos;
    while (reader.pos < end) readItem(message, reader);
  };
}

/** Answers a field's value, or one value of its list. */
function valueReader(field: DescField): (reader: BinaryReader, earlier?: Fields) => unknown {
  if (field.message) {
    const child = MessageReader.of(field.message);
    return (reader, earlier) => child.read(reader, reader.uint32() + reader.pos, earlier);
  }
  if (field.enum) return (reader) => reader.int32();
  switch (field.scalar) {
    case ScalarType.STRING:
      return (reader) => reader.string(true);
    case ScalarType.INT32:
      return (reader) => reader.int32();
    case ScalarType.DOUBLE:
      return (reader) => reader.double();
    case ScalarType.BOOL:
      return (reader) => reader.bool();
    default:
      throw new Error(`${field.parent.typeName}.${field.name} has a type that no other message has`);
  }
}
