import ExpoModulesCore
import Foundation
import React

/** Provides the app's launch options and a view, and sets the minimum level of React Native's native log. */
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

    View(ScrollToTopGuard.self) {
      ViewName("ScrollToTopGuard")
    }
  }
}

/** Returns the launch options under the names of `LaunchOptions` in src/platform/shell/launchOptions.ts. */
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

/** Reads from the launch arguments ("-isAppium true") or else from the user defaults, which hosted emulators set. */
private func readLaunchOption(_ name: String) -> String? {
  let arguments = ProcessInfo.processInfo.arguments
  // The user defaults contain the arguments, too, but parse them as property lists, which breaks JSON.
  if let index = arguments.firstIndex(of: "-" + name), index + 1 < arguments.count {
    return arguments[index + 1]
  }
  return UserDefaults.standard.string(forKey: name)
}
