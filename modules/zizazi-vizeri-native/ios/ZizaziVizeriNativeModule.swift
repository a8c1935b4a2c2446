import ExpoModulesCore
import React

/** Sets the level below which the native side of React Native keeps silent. */
public class ZizaziVizeriNativeModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ZizaziVizeriNative")

    Function("setLogThreshold") { (level: Int) in
      if let threshold = RCTLogLevel(rawValue: level) {
        RCTSetLogThreshold(threshold)
      }
    }
  }
}
