using Engine;

namespace Game.Widgets.Maps;

/// Leads the map to one of its things. The offset tells at which height of the view it is to stand, 1 more than the share from below; the
/// zoom level, how near: below 0 as the player has it, 0 as near as can be.
public sealed record FocusPinchableScrollRectSignal(ISceneElement? target, bool shouldDisableInteraction = false, bool shouldSaveState = false,
    float? topYOffset = null, float focusZoomLevel = -1)
{
    /// At which share of the view's width it is to stand.
    public float Across { get; init; } = .5f;
}

/// The map has arrived.
public sealed record FocusPinchableScrollRectCompletedSignal(ISceneElement target);

/// Back to where the map was before it was led away.
public sealed record RestorePinchableScrollRectSignal(bool suppressPopups = false);
