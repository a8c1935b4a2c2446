// Runs in the page. Animations that phones run natively now draw only their last frame, at the usual time.
// This script has no access to the app's `Animated`, so it intercepts animations when they set `__isInteraction`.
Object.defineProperty(Object.prototype, '__isInteraction', {
  set(isInteraction) {
    Object.defineProperty(this, '__isInteraction', { value: isInteraction, writable: true });
    const hasNativeDriver = !isInteraction && this._duration > 0;
    // The app itself uses no springs, so this is the transition between tabs. On phones, a native pager animates it.
    const isPagerSlide = '_overshootClamping' in this;
    if (!hasNativeDriver && !isPagerSlide) return;
    this.onUpdate = () => {
      this._timeout = setTimeout(() => {
        this._onUpdate(this._toValue);
        this.__debouncedOnEnd({ finished: true });
      }, this._duration);
    };
  },
});
