import { DatabasesInUseError } from './errors';
import { fromDatabaseFileName, JOURNAL_SUFFIXES, toDatabaseFileName } from './fileNames';
import { type Driver, type SqlValue, startConnection } from './sqlite';
import type { FailureKind, Task, WorkerResponse } from './sqliteWorker';

/** Driver for browsers. It stores databases in the origin private file system, without encryption. */
export const driver: Driver = {
  async open(name) {
    const file = toDatabaseFileName(name);
    await perform({ does: 'open', file });
    const connection = {
      run: (sql: string, values: SqlValue[] = []) => perform({ does: 'run', file, sql, values }),
      close: async () => void (await perform({ does: 'close', file })),
    };
    return startConnection(
      name,
      connection,
      ['journal_mode = TRUNCATE', 'cache_size = -16000'],
      isCorruption,
    );
  },
  async remove(name) {
    for (const suffix of ['', ...JOURNAL_SUFFIXES])
      await perform({ does: 'remove', file: toDatabaseFileName(name) + suffix });
  },
  async list() {
    return (await perform({ does: 'list' })).flatMap(([file]) => fromDatabaseFileName(String(file)) ?? []);
  },
};

class CorruptionError extends Error {}

const isCorruption = (failure: unknown): boolean => failure instanceof CorruptionError;

function toFailure(kind: FailureKind, message: string): Error {
  if (kind === 'inUse') return new DatabasesInUseError();
  return kind === 'damage' ? new CorruptionError(message) : new Error(message);
}

const pendingTasks = new Map<number, { resolve(rows: SqlValue[][]): void; reject(failure: Error): void }>();
let worker: Worker | undefined;
let lastId = 0;

function perform(task: Task): Promise<SqlValue[][]> {
  worker ??= startWorker();
  const id = ++lastId;
  worker.postMessage({ id, task });
  return new Promise((resolve, reject) => pendingTasks.set(id, { resolve, reject }));
}

function startWorker(): Worker {
  const started = new Worker(new URL('./sqliteWorker', window.location.href), { type: 'module' });
  started.onmessage = ({ data }: MessageEvent<WorkerResponse>) => {
    const caller = pendingTasks.get(data.id);
    pendingTasks.delete(data.id);
    if ('result' in data) caller?.resolve(data.result);
    else caller?.reject(toFailure(data.kind, data.message));
  };
  started.onerror = ({ message }) => {
    started.terminate();
    worker = undefined;
    for (const { reject } of pendingTasks.values()) reject(new Error(message));
    pendingTasks.clear();
  };
  return started;
}
