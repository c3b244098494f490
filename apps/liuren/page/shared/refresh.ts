/** Lets an event ask for a render without knowing what the page is made of. */
let draw = (): void => {};

export const drawWith = (render: () => void): void => {
  draw = render;
};

export const refresh = (): void => draw();
