import ExpoModulesCore

/**
 Keeps presses on the buttons that it contains from also scrolling a list to its top. Since iOS 27 and iPadOS 26, each
 tap near the top of the screen does that, except on controls of UIKit (facebook/react-native#56061).
 */
class ScrollToTopGuard: ExpoView, UIGestureRecognizerDelegate {
  required init(appContext: AppContext? = nil) {
    super.init(appContext: appContext)
    guard #available(iOS 26, *) else { return }
    let tap = UITapGestureRecognizer(target: self, action: nil)
    tap.cancelsTouchesInView = false
    tap.delegate = self
    addGestureRecognizer(tap)
  }

  func gestureRecognizer(
    _ tap: UIGestureRecognizer,
    shouldRecognizeSimultaneouslyWith other: UIGestureRecognizer
  ) -> Bool {
    return true
  }

  /** Blocks the tap recognizers of the views around this one, since one of them scrolls the list. */
  func gestureRecognizer(_ tap: UIGestureRecognizer, shouldBeRequiredToFailBy other: UIGestureRecognizer) -> Bool {
    return other is UITapGestureRecognizer && other.view?.isDescendant(of: self) != true
  }
}
