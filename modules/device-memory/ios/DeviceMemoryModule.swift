import ExpoModulesCore
import Foundation

/** Reads how much memory the app and the phone use, in bytes. */
public class DeviceMemoryModule: Module {
  public func definition() -> ModuleDefinition {
    Name("DeviceMemory")

    Function("read") { () -> [String: Double] in
      let total = Double(ProcessInfo.processInfo.physicalMemory)
      let free = readSystemFree()
      return [
        "appUsed": readAppUsed(),
        "systemTotal": total,
        "systemFree": free,
        "systemUsed": total - free
      ]
    }
  }
}

private func readAppUsed() -> Double {
  var info = task_vm_info_data_t()
  var count = mach_msg_type_number_t(MemoryLayout<task_vm_info_data_t>.size / MemoryLayout<integer_t>.size)
  let result = withUnsafeMutablePointer(to: &info) {
    $0.withMemoryRebound(to: integer_t.self, capacity: Int(count)) {
      task_info(mach_task_self_, task_flavor_t(TASK_VM_INFO), $0, &count)
    }
  }
  return result == KERN_SUCCESS ? Double(info.phys_footprint) : 0
}

private func readSystemFree() -> Double {
  var statistics = vm_statistics64_data_t()
  var count = mach_msg_type_number_t(MemoryLayout<vm_statistics64_data_t>.size / MemoryLayout<integer_t>.size)
  let result = withUnsafeMutablePointer(to: &statistics) {
    $0.withMemoryRebound(to: integer_t.self, capacity: Int(count)) {
      host_statistics64(mach_host_self(), HOST_VM_INFO64, $0, &count)
    }
  }
  return result == KERN_SUCCESS ? Double(statistics.free_count) * Double(vm_kernel_page_size) : 0
}
