import { initDialogs } from './ui/dialog.ts';

initDialogs();
