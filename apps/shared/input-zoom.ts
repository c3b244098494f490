/** Keeps phones from zooming into a focused field: their browsers do so for any font below 16 px. */
import './input-zoom.css';

const { userAgent, platform, maxTouchPoints } = navigator;
const desktopIpad = platform === 'MacIntel' && maxTouchPoints > 1;
const ios = /iPhone|iPod|iPad/.test(userAgent) || desktopIpad;

document.documentElement.classList.toggle('zw-ios', ios);
document.documentElement.classList.toggle(
  'large-fields',
  ios || matchMedia('(hover: none) and (pointer: coarse)').matches,
);
