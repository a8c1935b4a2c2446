const { withAppDelegate } = require('expo/config-plugins');

// By the names of Objective-C, which older compilers take as well.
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

/** Has iPadOS keep the buttons of the app's window out of the app. */
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    const file = mod.modResults;
    if (!file.contents.includes(SWIFT)) file.contents += SWIFT;
    return mod;
  });
