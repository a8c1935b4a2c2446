package expo.modules.devicememory

import android.app.ActivityManager
import android.content.Context
import android.os.Debug
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Reads how much memory the app and the phone use, in bytes. */
class DeviceMemoryModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("DeviceMemory")

    Function("read") {
      val system = ActivityManager.MemoryInfo()
      (context.getSystemService(Context.ACTIVITY_SERVICE) as ActivityManager).getMemoryInfo(system)
      mapOf(
        "appUsed" to Debug.getPss() * 1024.0,
        "systemTotal" to system.totalMem.toDouble(),
        "systemFree" to system.availMem.toDouble(),
        "systemUsed" to (system.totalMem - system.availMem).toDouble()
      )
    }
  }
}
