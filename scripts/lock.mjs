import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { root } from './root.mjs';

/** Holds the number of the process whose turn it is. */
const sign = new URL('.preparing', root);

function isOtherRunning(id) {
  // A container that is started again gives its processes the same numbers as before.
  if (id === process.pid) return false;
  try {
    return process.kill(id, 0);
  } catch ({ code }) {
    return code === 'EPERM';
  }
}

function putUp() {
  try {
    writeFileSync(sign, `${process.pid}`, { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code === 'EEXIST') return false;
    throw error;
  }
}

const takeDown = () => rmSync(sign, { force: true });

/** Nobody, when the sign was taken down just now. */
function holder() {
  try {
    return Number(readFileSync(sign, 'utf8'));
  } catch {
    return 0;
  }
}

function waitForOthers() {
  for (let isTold = false; !putUp(); ) {
    const other = holder();
    if (other && !isOtherRunning(other)) {
      // It was killed and left its sign behind.
      takeDown();
      continue;
    }
    if (other && !isTold) console.log(`Waiting until process ${other} has prepared everything …`);
    isTold ||= other > 0;
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 200);
  }
}

/** Does work that must not be done by two commands at the same time. */
export function withLock(work) {
  waitForOthers();
  process.once('exit', takeDown);
  try {
    return work();
  } finally {
    process.off('exit', takeDown);
    takeDown();
  }
}
