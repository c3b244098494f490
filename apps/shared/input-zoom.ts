/** Keeps phones from zooming into a focused field: their browsers do so for any font below 16 px. */
import './input-zoom.css';
import { isIOS } from './ios.ts';

const ios = isIOS();

document.documentElement.classList.toggle('zw-ios', ios);
document.documentElement.classList.toggle(
  'large-fields',
  ios || matchMedia('(hover: none) and (pointer: coarse)').matches,
);
