using Engine;

namespace Game.Screens;

/// The part of a screen with the methods that only the screen stack calls.
partial class PresentableScreen
{
    internal void OnScreenStartTrigger()
    {
        OnScreenStart();
        OnScreenStartEvent?.Invoke();
    }

    internal void OnGainedFocusTrigger()
    {
        if (IsFocused) return;
        IsFocused = true;
        OnGainedFocus();
        OnGainedFocusEvent?.Invoke();
    }

    internal void OnLostFocusTrigger()
    {
        if (!IsFocused) return;
        IsFocused = false;
        // a hidden text field must not receive input
        if (keyboard?.FocusedInput is { } textInputHandler && textInputHandler.Object.IsInside(Object)) keyboard.FocusedInput = null;
        OnLostFocus();
        OnLostFocusEvent?.Invoke();
    }

    internal void OnScreenClosingTrigger()
    {
        OnScreenClosingEvent?.Invoke();
        OnScreenClosing();
    }

    internal void OnScreenStopTrigger()
    {
        OnScreenStop();
        OnScreenStopEvent?.Invoke();
    }

    void LeaveScene()
    {
        var top = Object?.Parent;
        while (top?.Parent is { } parent) top = parent;
        top?.Add(Object!);
    }

    internal bool IsInside(PresentableScreen other) => Object.IsInside(other.Object);

    /// Hides the screen without deactivating it, because it is covered. Open screens within it stay visible.
    internal void SetOccluded(bool occluded)
    {
        if (occluded == renderOcclusion.IsOccluded) return;
        SceneObject[] inner = [.. Enumerable.Range(0, StackManager.ScreenCount).Select(StackManager.GetScreenAt)
            .Where(screen => screen != this && screen.IsInside(this)).Select(screen => screen.Object)];
        renderOcclusion.SetOccluded(Object, occluded, inner);
    }
}
