const { withAppDelegate } = require('expo/config-plugins');

// Refers to the classes by their Objective-C names, so that older compilers accept the code, too.
const SWIFT = `
extension ExpoAppSceneDelegate {
  /// Selects the minimal window controls. Those that iPadOS 26 shows by default cover the buttons in the app's header.
  @objc(preferredWindowingControlStyleForScene:)
  func preferredWindowingControlStyle(for scene: UIWindowScene) -> NSObject? {
    let styles = NSClassFromString("UISceneWindowingControlStyle") as AnyObject
    guard styles.responds(to: NSSelectorFromString("minimalStyle")) else { return nil }
    return styles.value(forKey: "minimalStyle") as? NSObject
  }
}
`;

/** Keeps the window controls of iPadOS from covering the app's header. */
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    const file = mod.modResults;
    if (!file.contents.includes(SWIFT)) file.contents += SWIFT;
    return mod;
  });
