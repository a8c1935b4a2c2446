import { setLogClient } from '../src/services/logging/logger';

// Tests cause errors on purpose, and their log entries would hide the report. Set `LOG=1` to see them.
if (!process.env.LOG) setLogClient({ log: () => undefined });
