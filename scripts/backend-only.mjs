import { runBackend } from './backend.mjs';
import { ensurePackages } from './packages.mjs';

ensurePackages();
runBackend();
