import '../shared/input-zoom.ts';
import '../shared/beacon.ts';
// Every module of the tool, so that each can be reached under its global name.
import './answers/reading/index.ts';
import './flights/feixing/index.ts';
import './flights/zhuan/index.ts';
import './pillars/bazi/index.ts';
import './pillars/rec-reverse/index.ts';
import './fxvoice/index.ts';
import './formula/index.ts';
import './overviews/yunpu/index.ts';
import './overviews/huaxiang/index.ts';
import './topics/infer.ts';
import './pillars/bazi-fusion/index.ts';
import './pillars/bazi-rules/index.ts';
import './pillars/liunian/data/index.ts';
import './pillars/liunian/index.ts';
import './pillars/plain/index.ts';
import './pillars/auxstars/index.ts';
import './flights/palhua/index.ts';
import './answers/detail/index.ts';
import './answers/speak/index.ts';
import './answers/xiang.ts';
import './answers/qin.ts';
import './answers/sanhe-xiang/index.ts';
import './answers/sanhe-base/index.ts';
import { start } from './ui/start.ts';

start();
