// A browser gives no size to what lies behind another screen. A list that believed it would draw all its
// rows, lose its place and stick the wrong header, so hidden views keep the measures that they last had.
const measures = require('@shopify/flash-list/dist/recyclerview/utils/measureLayout.web');

const isHidden = (view) => view.getClientRects().length === 0;

function keptWhileHidden(measure) {
  const lastMeasures = new WeakMap();
  return (view, ...others) => {
    if (!isHidden(view) || !lastMeasures.has(view)) lastMeasures.set(view, measure(view, ...others));
    return lastMeasures.get(view);
  };
}

module.exports = {
  ...measures,
  measureParentSize: keptWhileHidden(measures.measureParentSize),
  measureFirstChildLayout: keptWhileHidden(measures.measureFirstChildLayout),
  measureItemLayout: (row, known) =>
    known && isHidden(row) ? known : measures.measureItemLayout(row, known),
};
