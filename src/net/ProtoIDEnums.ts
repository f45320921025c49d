/**
 * The message ids by name, as the comments in proto/*.proto give them. A namespace of constants, not
 * an object: what a bundle doesn't use of it is left out.
 */
export * as ProtoIDEnums from '../../proto/gen/ids';
