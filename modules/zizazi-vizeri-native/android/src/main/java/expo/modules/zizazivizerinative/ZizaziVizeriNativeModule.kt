package expo.modules.zizazivizerinative

import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Forbids and allows screenshots and recordings of the app. */
class ZizaziVizeriNativeModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ZizaziVizeriNative")

    AsyncFunction<Unit>("forbidScreenshots") {
      appContext.throwingActivity.window.addFlags(FLAG_SECURE)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction<Unit>("allowScreenshots") {
      appContext.throwingActivity.window.clearFlags(FLAG_SECURE)
    }.runOnQueue(Queues.MAIN)
  }
}
