import { DatabasesInUseError } from './errors';
import { COMPANIONS, fromFileName, toFileName } from './fileNames';
import { type Driver, type SqlValue, startConnection } from './sqlite';
import type { Answer, FailureKind, Task } from './sqliteWorker';

/** Databases in the browser's private files. They are not encrypted. */
export const driver: Driver = {
  async open(name) {
    const file = toFileName(name);
    await perform({ does: 'open', file });
    const connection = {
      run: (sql: string, values: SqlValue[] = []) => perform({ does: 'run', file, sql, values }),
      close: async () => void (await perform({ does: 'close', file })),
    };
    return startConnection(name, connection, ['journal_mode = TRUNCATE', 'cache_size = -16000'], isDamage);
  },
  async remove(name) {
    for (const suffix of ['', ...COMPANIONS])
      await perform({ does: 'remove', file: toFileName(name) + suffix });
  },
  async list() {
    return (await perform({ does: 'list' })).flatMap(([file]) => fromFileName(String(file)) ?? []);
  },
};

class DamageError extends Error {}

const isDamage = (failure: unknown): boolean => failure instanceof DamageError;

function toFailure(kind: FailureKind, message: string): Error {
  if (kind === 'inUse') return new DatabasesInUseError();
  return kind === 'damage' ? new DamageError(message) : new Error(message);
}

const waiting = new Map<number, { resolve(rows: SqlValue[][]): void; reject(failure: Error): void }>();
let worker: Worker | undefined;
let lastId = 0;

function perform(task: Task): Promise<SqlValue[][]> {
  worker ??= startWorker();
  const id = ++lastId;
  worker.postMessage({ id, task });
  return new Promise((resolve, reject) => waiting.set(id, { resolve, reject }));
}

function startWorker(): Worker {
  const started = new Worker(new URL('./sqliteWorker', window.location.href), { type: 'module' });
  started.onmessage = ({ data }: MessageEvent<Answer>) => {
    const caller = waiting.get(data.id);
    waiting.delete(data.id);
    if ('result' in data) caller?.resolve(data.result);
    else caller?.reject(toFailure(data.kind, data.message));
  };
  started.onerror = ({ message }) => {
    started.terminate();
    worker = undefined;
    for (const { reject } of waiting.values()) reject(new Error(message));
    waiting.clear();
  };
  return started;
}
