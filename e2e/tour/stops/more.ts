import type { Stops } from '../stop';

export const stops: Stops = {
  more: { at: 'more/more', shows: 'Visitor handbook' },
  about: {
    at: 'more/more',
    act: (app) => app.page.getByText('Location', { exact: true }).scrollIntoViewIfNeeded(),
    shows: { visitor: 'About this event' },
  },
};
