// Nothing is laid out here, and a list draws only what it can measure.
const layout = (height: number) => () => ({ x: 0, y: 0, width: 400, height });

module.exports = {
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: layout(900),
  measureFirstChildLayout: layout(900),
  measureItemLayout: layout(60),
};
