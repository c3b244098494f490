/*
 * Reads the sources under apps as text, gathers which room imports from which, and walks that
 * graph from every room to find circles. Tests, benches and fixtures are left out, so they may
 * import across rooms freely. The paths are relative, so the run must start in the folder that
 * holds apps.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** A room is a tool, or the folder of a subject in the Ziwei tool. */
const roomOf = (file: string): string =>
  file
    .split('/')
    .slice(0, file.startsWith('apps/ziwei/') ? 3 : 2)
    .join('/');

/**
 * Takes relative .ts paths in single quotes, whether after from or in a bare import; packages and
 * style sheets are passed over. Each is resolved against the importing file's folder.
 */
const importsOf = (file: string): string[] =>
  [...readFileSync(file, 'utf8').matchAll(/(?:from|^import) '(\.[^']+\.ts)'/gm)].map(([, path = '']) =>
    join(file, '..', path),
  );

test('the rooms’ imports point one way', () => {
  const below = new Map<string, Set<string>>();
  for (const name of readdirSync('apps', { recursive: true, encoding: 'utf8' })) {
    const file = join('apps', name);
    if (!file.endsWith('.ts') || /\.(test|bench|fixture)\.ts$/.test(file)) continue;
    const room = below.get(roomOf(file)) ?? new Set();
    below.set(roomOf(file), room);
    // Imports within a room are dropped, or the room would count as a circle by itself.
    for (const other of importsOf(file).map(roomOf)) if (other !== roomOf(file)) room.add(other);
  }
  const circles: string[] = [];
  const follow = (room: string, path: readonly string[]): void => {
    // Meeting a room already on the path closes a circle and ends the walk there; without this
    // stop it would never return.
    if (path.includes(room)) circles.push([...path, room].join(' → '));
    else for (const other of below.get(room) ?? []) follow(other, [...path, room]);
  };
  for (const room of below.keys()) follow(room, []);
  // Guards against a scan that found next to nothing and would pass for lack of imports.
  expect(below.size).toBeGreaterThan(10);
  expect(circles).toEqual([]);
});
