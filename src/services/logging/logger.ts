export const DebugLevels = { DEBUG: 0, INFO: 1, WARN: 2, ERROR: 3 } as const;

export type DebugLevel = (typeof DebugLevels)[keyof typeof DebugLevels];

export interface LogEntry {
  level: DebugLevel;
  tag: string;
  message: string;
  details: unknown[];
  time: Date;
}

/** Receives log entries: the console, the remote log service, or both. */
export interface LogClient {
  log(entry: LogEntry): void;
}

const CONSOLE_METHODS = ['debug', 'info', 'warn', 'error'] as const;

export const consoleLogClient: LogClient = {
  log: ({ level, tag, message, details }) =>
    console[CONSOLE_METHODS[level]](`[${tag}] ${message}`, ...details),
};

export const compositeLogClient = (...clients: LogClient[]): LogClient => ({
  log: (entry) => {
    for (const client of clients) client.log(entry);
  },
});

let currentLevel: DebugLevel = DebugLevels.INFO;
let currentClient: LogClient = consoleLogClient;

export function setLogLevel(level: DebugLevel): void {
  currentLevel = level;
}

export function setLogClient(client: LogClient): void {
  currentClient = client;
}

export class Logger {
  constructor(private readonly tag: string) {}

  error(message: string, ...details: unknown[]): void {
    this.write(DebugLevels.ERROR, message, details);
  }

  warn(message: string, ...details: unknown[]): void {
    this.write(DebugLevels.WARN, message, details);
  }

  info(message: string, ...details: unknown[]): void {
    this.write(DebugLevels.INFO, message, details);
  }

  private write(level: DebugLevel, message: string, details: unknown[]): void {
    if (level < currentLevel) return;
    currentClient.log({ level, tag: this.tag, message, details, time: new Date() });
  }
}
