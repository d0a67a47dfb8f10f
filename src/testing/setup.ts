import { forgetDatabases } from '#/platform/database.node';

// Each test file has its own database in memory.
afterAll(forgetDatabases);
