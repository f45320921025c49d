import { create, type DescMessage, type MessageInitShape, toJsonString } from '@bufbuild/protobuf';

/** A request as one reads it: `CS750_ShowRanking {type:LEVEL}`. */
export const asked = <T extends DescMessage>(schema: T, fields?: MessageInitShape<T>) =>
  `${schema.name} ${toJsonString(schema, create(schema, fields)).replaceAll('"', '')}`;
