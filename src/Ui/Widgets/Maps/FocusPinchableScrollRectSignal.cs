using Engine;

namespace Game.Widgets.Maps;

/// Moves the map to an object. topYOffset is 1 plus the object's height in the visible area, as a share measured from below. A focusZoomLevel below 0 keeps
/// the current zoom, 0 means the maximum. With shouldSaveState, the map can later return to its present position.
public sealed record FocusPinchableScrollRectSignal(ISceneElement? target, bool shouldDisableInteraction = false, bool shouldSaveState = false,
    float? topYOffset = null, float focusZoomLevel = -1)
{
    /// Where the map shows the target after scrolling: 0 is the left edge of the visible area, 1 the right edge.
    public float Across { get; init; } = .5f;
}

/// Fired when the map has scrolled to the requested object.
public sealed record FocusPinchableScrollRectCompletedSignal(ISceneElement target);

/// Moves the map back to its position before FocusPinchableScrollRectSignal. With suppressPopups, the kingdom's next popup isn't shown.
public sealed record RestorePinchableScrollRectSignal(bool suppressPopups = false);
