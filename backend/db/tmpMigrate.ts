/*
 * Applies the migrations to the database that U names, and exits with 1 on failure.
 */
import { migrate } from './migrate';

await migrate({ connectionString: process.env.U }).catch((e) => {
  console.log('FAILED', e.message);
  process.exit(1);
});
