using Engine;

namespace Game.Widgets.Maps;

/// Moves the map to an object. topYOffset is the vertical position of the object in the visible area, measured from below, plus 1. A focusZoomLevel below 0
/// keeps the current zoom, 0 means the maximum.
public sealed record FocusPinchableScrollRectSignal(ISceneElement? target, bool shouldDisableInteraction = false, bool shouldSaveState = false,
    float? topYOffset = null, float focusZoomLevel = -1)
{
    /// The horizontal position of the object in the visible area, between 0 and 1.
    public float Across { get; init; } = .5f;
}

/// Fired when the map has reached the object.
public sealed record FocusPinchableScrollRectCompletedSignal(ISceneElement target);

/// Moves the map back to its position before FocusPinchableScrollRectSignal.
public sealed record RestorePinchableScrollRectSignal(bool suppressPopups = false);
