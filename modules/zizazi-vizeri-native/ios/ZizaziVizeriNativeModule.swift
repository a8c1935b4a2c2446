import ExpoModulesCore
import Foundation
import React

/** Tells what this start of the app was asked for, and sets below which level the native side keeps silent. */
public class ZizaziVizeriNativeModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ZizaziVizeriNative")

    Constant("launchOptions") { () -> [String: Any] in
      return readLaunchOptions()
    }

    Function("setLogThreshold") { (level: Int) in
      if let threshold = RCTLogLevel(rawValue: level) {
        RCTSetLogThreshold(threshold)
      }
    }
  }
}

/** As `LaunchOptions` in src/platform/shell/launchOptions.ts names them. */
private func readLaunchOptions() -> [String: Any] {
  var options: [String: Any] = [:]
  for name in ["configEnvironment", "eventPreviewParamsStr"] {
    if let text = readLaunchOption(name) { options[name] = text }
  }
  for name in ["isAppium", "isAppetize", "enableDatadog"] {
    if let text = readLaunchOption(name) { options[name] = (text as NSString).boolValue }
  }
  return options
}

/** From the launch arguments ("-isAppium true"), else from the user defaults, where hosted emulators put them. */
private func readLaunchOption(_ name: String) -> String? {
  let arguments = ProcessInfo.processInfo.arguments
  // The user defaults have the arguments too, but take JSON for a broken property list.
  if let index = arguments.firstIndex(of: "-" + name), index + 1 < arguments.count {
    return arguments[index + 1]
  }
  return UserDefaults.standard.string(forKey: name)
}
