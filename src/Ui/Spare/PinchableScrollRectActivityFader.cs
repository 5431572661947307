/*
 * Fades a group in while the map is dragged, pinched or reports changed content, and out again
 * soon afterwards. Each such activity stamps lastActiveTime, and Update compares that stamp with
 * the clock to move the alpha towards 1 or 0. A focus signal for a target inside this map hides
 * the group until a restore signal arrives or the component is enabled again.
 */
using Engine;
using Engine.Drawing;
using Game.Widgets.Maps;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Shows an object while the player moves the map, and shortly afterwards. Not while the map is moved automatically.
public sealed class PinchableScrollRectActivityFader : Component, IUpdate
{
    const float HOLD_OPAQUE_SECONDS = .1f, Shortest = .0001f;
    [Inject] readonly MapViewRegistry mapViewRegistry = null!;
    PinchableScrollRect? map;
    double lastActiveTime = double.NegativeInfinity;
    bool isSuppressedByFocus;

    public string pinchableScrollRectIdentifier { get; init; } = MapViewRegistry.EMPIRE_MAP_ID;
    public required Group fadeTarget { get; init; }
    public float fadeDurationSeconds { get; init; } = .6f;

    public void Update()
    {
        if (map is null) FindMap();
        if (map is { IsDragged: true } or { IsPinching: true }) MarkActive();
        var isWanted = !isSuppressedByFocus && Loop.UnscaledTime - lastActiveTime <= HOLD_OPAQUE_SECONDS;
        if (fadeTarget.Alpha == (isWanted ? 1 : 0)) return;
        // At the default 0.6 seconds, a frame of 0.06 seconds changes the alpha by 0.1. Shortest
        // keeps the divisor above 0.
        var step = Loop.UnscaledDelta / Math.Max(fadeDurationSeconds, Shortest);
        Show(Math.Clamp(fadeTarget.Alpha + (isWanted ? step : -step), 0, 1));
    }

    protected override void OnEnable()
    {
        Reset(isSuppressed: false);
        ListenWhileOn<FocusPinchableScrollRectSignal>(OnFocus);
        ListenWhileOn<RestorePinchableScrollRectSignal>(OnRestore);
    }

    protected override void OnDisable()
    {
        // Forgetting the map makes Update look it up and subscribe again after the next
        // activation.
        map?.ContentChanged -= MarkActive;
        map = null;
    }

    void FindMap()
    {
        map = mapViewRegistry.GetById(pinchableScrollRectIdentifier);
        map?.ContentChanged += MarkActive;
    }

    void MarkActive() => lastActiveTime = Loop.UnscaledTime;

    void OnFocus(FocusPinchableScrollRectSignal signal)
    {
        if (signal.target is { } target && map is not null && target.Object.IsInside(map.Object)) Reset(isSuppressed: true);
    }

    void OnRestore(RestorePinchableScrollRectSignal signal)
    {
        if (isSuppressedByFocus) Reset(isSuppressed: false);
    }

    /// <summary>
    /// Negative infinity makes the last activity endlessly old, so the group stays hidden until new
    /// activity is stamped.
    /// </summary>
    void Reset(bool isSuppressed)
    {
        (isSuppressedByFocus, lastActiveTime) = (isSuppressed, double.NegativeInfinity);
        Show(0);
    }

    void Show(float alpha)
    {
        fadeTarget.Alpha = alpha;
        fadeTarget.BlocksTouches = fadeTarget.Interactable = alpha > 0;
    }
}
