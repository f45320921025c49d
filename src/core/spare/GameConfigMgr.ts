import { fromBinary } from '@bufbuild/protobuf';
import type { Message } from '@bufbuild/protobuf';
import type { GenMessage } from '@bufbuild/protobuf/codegenv2';
import { loader } from '../../kit/load/Loader';
import { ByteUtils } from '../ByteUtils';
import { Single, single } from '../single';
import { Trace } from '../Trace';

/** A message that is a list of records. */
type ListMessage<T> = Message & { items: T[] };

interface Registration {
  readonly type: GenMessage<ListMessage<object>>;
  readonly key: string;
}

/** The records of a file, and the same by their key. */
export interface CfgFile<T = object> {
  readonly cfgArr: readonly T[];
  readonly hashDic: Record<string, T>;
}

/** Configuration lists that come as protocol-buffers files under "res/proto/". */
export class GameConfigMgr extends Single {
  static get instance() {
    return single(GameConfigMgr);
  }

  private readonly _registrations = new Map<string, Registration>();
  private readonly _raw = new Map<string, ArrayBuffer>();
  private readonly _files = new Map<string, CfgFile>();

  /** Tells what a file holds; one that nobody registered stays as it was loaded. */
  registerCls<T extends object>(file: string, type: GenMessage<ListMessage<T>>, key = 'id') {
    this._registrations.set(file, { type: type as unknown as Registration['type'], key });
  }

  /** Loads the files one after another, then calls back. One that is missing is left out. */
  async initSheet(files: readonly string[], done?: () => void): Promise<void> {
    for (const file of files) {
      const data = await loader.load(`res/proto/${file}`, { type: 'bytes', cache: false });
      if (data) this.take(file, data);
      else Trace.error(`res/proto/${file} is missing`);
    }
    done?.();
  }

  /** The inflated content of a file that was not decoded. */
  getConfigBytes(file: string, del = true): Uint8Array | undefined {
    const data = this._raw.get(file);
    if (del) this._raw.delete(file);
    return data && ByteUtils.decompress(data).toBytes();
  }

  getConfig<T extends object = object>(file: string): CfgFile<T> | undefined {
    return this._files.get(file) as CfgFile<T> | undefined;
  }

  getItemOneById<T extends object>(file: string, id: string | number): T | null | undefined {
    return this.getItemOne(file, 'id', id);
  }

  /** The first record with that value; a number and its text are alike. */
  getItemOne<T extends object>(file: string, key: string, value: string | number): T | null | undefined {
    const config = this.getConfig<T>(file);
    if (config && this._registrations.get(file)?.key === key) return config.hashDic[value];
    return config && (config.cfgArr.find(has(key, value)) ?? null);
  }

  getItemList<T extends object>(file: string, key: string, value: string | number): T[] {
    return this.getConfig<T>(file)?.cfgArr.filter(has(key, value)) ?? [];
  }

  private take(file: string, data: ArrayBuffer) {
    const registration = this._registrations.get(file);
    if (!registration) {
      this._raw.set(file, data);
      return;
    }
    const { type, key } = registration;
    const { items } = fromBinary(type, ByteUtils.decompress(data).toBytes());
    const hashDic: Record<string, object> = Object.create(null);
    for (const item of items) hashDic[String((item as Record<string, unknown>)[key])] = item;
    this._files.set(file, { cfgArr: items, hashDic });
  }
}

function has(key: string, value: string | number) {
  return (item: object) => String((item as Record<string, unknown>)[key]) === String(value);
}
