// Runs in the page. From now on, what phones animate without JavaScript draws only its last frame, at its usual time.
// The browser's `Animated` is out of reach here, so its animations are caught as they note their `isInteraction`.
Object.defineProperty(Object.prototype, '__isInteraction', {
  set(isInteraction) {
    Object.defineProperty(this, '__isInteraction', { value: isInteraction, writable: true });
    const hasNativeDriver = !isInteraction && this._duration > 0;
    // The app has no spring of its own: this is the slide between tabs, for which phones have a native pager.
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
