/**
 * Work on what nobody sees yet. Each task waits until the page is idle, and one for a folded card until the card
 * opens. Asked for again under the same name, it is done once.
 */
import { whenIdle } from '../../shared/when-idle.ts';

interface Task {
  isSeen(): boolean;
  work(): void;
}

const tasks = new Map<string, Task>();
let waiting = false;

/** One task at a time, so that a tap waits for one at the most. */
function wait(): void {
  if (waiting || ![...tasks.values()].some((task) => task.isSeen())) return;
  waiting = true;
  whenIdle(() => {
    waiting = false;
    const next = [...tasks].find(([, task]) => task.isSeen());
    if (next) doNow(next[0]);
    wait();
  });
}

export function later(name: string, task: Task): void {
  tasks.set(name, task);
  wait();
}

/** A task that isn't done yet asks for itself again, and keeps its turn. */
export function doNow(name: string): void {
  const task = tasks.get(name);
  try {
    task?.work();
  } finally {
    if (tasks.get(name) === task) tasks.delete(name);
  }
}
