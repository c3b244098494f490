/** The running release; the code grows with every one. */
export const APP_VER = { name: '1.1.5', code: 115 } as const;
