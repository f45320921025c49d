import {
  create,
  type DescMessage,
  fromJson,
  type MessageInitShape,
  toBinary,
  toJson,
} from '@bufbuild/protobuf';
import { type SC2_PlayerLogin, SC2_PlayerLoginSchema } from '#proto/login';
import { messageId } from '../../src/net/messageId';
import { writeFrame } from './frames';
import type { GameServer } from './GameServer';
import type { Character } from './Store';

/** A character in the game. */
export class Player {
  /** Everything the client learns at login. Features read and change it; it is kept when the player leaves. */
  readonly state: SC2_PlayerLogin;

  constructor(
    readonly game: GameServer,
    readonly character: Character,
    private readonly write: (frame: Uint8Array) => void,
  ) {
    this.state = fromJson(SC2_PlayerLoginSchema, character.state, { ignoreUnknownFields: true });
  }

  get id(): string {
    return this.character.id;
  }

  /** The part of the state that other players see. */
  get data() {
    return this.state.playerData!;
  }

  /** Name, level and place. */
  get common() {
    return this.data.commonData!;
  }

  send<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>, id = messageId(schema)) {
    this.write(writeFrame(id, toBinary(schema, create(schema, fields))));
  }

  /** What a feature remembers of the player between visits: plain data, made on first use. */
  keep<T>(name: string, make: () => T): T {
    return (this.character.kept[name] ??= make()) as T;
  }

  save() {
    this.character.state = toJson(SC2_PlayerLoginSchema, this.state);
  }
}
