import { setLogClient } from '../src/services/logging/logger';

// Tests provoke failures all the time; their log lines would drown the report. LOG=1 shows them.
if (!process.env.LOG) setLogClient({ log: () => undefined });
