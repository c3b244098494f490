/**
 * Work on what nobody sees yet. Each task waits until the page is idle, and one for a folded card until the card
 * opens. Asked for again under the same name, it is done once.
 */
import { whenIdle } from '../../../shared/when-idle.ts';
import { guarded } from './render.ts';

interface Task {
  isSeen(): boolean;
  work(): void;
}

/** A name keeps its place when its task is done, so that the cards are always filled from top to bottom. */
const tasks = new Map<string, Task | null>();
let waiting = false;

/** One task at a time, so that a tap waits for one at the most. */
function wait(): void {
  if (waiting || ![...tasks.values()].some((task) => task?.isSeen())) return;
  waiting = true;
  whenIdle(() => {
    waiting = false;
    const next = [...tasks].find(([, task]) => task?.isSeen());
    if (next) doNow(next[0]);
    wait();
  });
}

export function later(name: string, task: Task): void {
  tasks.set(name, task);
  wait();
}

/** A task that fails doesn't keep the others waiting. */
export function doNow(name: string): void {
  const task = tasks.get(name);
  if (!task) return;
  tasks.set(name, null);
  guarded(task.work);
}
