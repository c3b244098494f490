import '../shared/input-zoom.ts';
import '../shared/beacon.ts';
// Every module of the tool, so that each can be reached under its global name.
import './feixing/index.ts';
import './zhuan/index.ts';
import './bazi/index.ts';
import './rec-reverse/index.ts';
import './fxvoice/index.ts';
import './formula/index.ts';
import './yunpu/index.ts';
import './huaxiang/index.ts';
import './bazi-fusion/index.ts';
import './palhua/index.ts';
import { start } from './ui/start.ts';

start();
