import '../shared/input-zoom.ts';
import '../shared/beacon.ts';
import './bazi/index.ts';
import './rec-reverse/index.ts';
import { start } from './ui/start.ts';

start();
