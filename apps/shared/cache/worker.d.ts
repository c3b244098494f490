/** What the build writes at the head of each page-cache script. */
declare const CACHE: string;
declare const FILES: readonly string[];
