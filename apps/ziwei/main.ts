/*
 * Runs the two shared modules first, then starts the interface.
 */
import '../shared/input-zoom.ts';
import '../shared/beacon.ts';
import { start } from './ui/start.ts';

start();
