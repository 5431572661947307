using System.Numerics;
using Engine;
using Engine.Input;
using Game.Screens;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Widgets.Maps;

/// A map that can be dragged, and zoomed with two fingers or the mouse wheel. Must be within a Viewport.
public sealed partial class PinchableScrollRect : Scroll, ILateUpdate
{
    const float ZOOM_LERP_SPEED = 5, WheelStep = .001f;
    [Inject] readonly IProjectContextSignalBus? projectContextSignalBus = null;
    [Inject] readonly IScreensStackManager? screensStackManager = null;
    [Inject] readonly MapViewRegistry? mapViewRegistry = null;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    (float Distance, float Zoom)? pinch;
    Vector2 zoomPoint;
    float currentZoom;
    (Vector2 Position, float Zoom)? lastPlace;

    /// Raised when the player has moved or zoomed the map.
    public event Action? ContentChanged;

    public required string identifier { get; init; }
    public float MinZoom { get; init; } = .7f;
    public float MaxZoom { get; init; } = 1.5f;

    /// The initial zoom of the map. MaxZoom if not set.
    public float DefaultZoom { get => field > 0 ? field : MaxZoom; init; }

    /// The vertical position of an object after the map was moved to it. A share of the visible height, measured from below.
    public float FocusHeight { get; init; } = Middle;

    /// Objects whose visible size hardly changes when the map is zoomed.
    public IReadOnlyList<SceneObject> fixedScaleSceneObjects { get; init; } = [];
    public float fixedSceneObjectScaleFactorCap { get; init; } = 1.2f;

    /// True to ignore the mouse wheel while screens are open.
    public bool shouldBlockIfNotRootScreen { get; init; } = true;

    public bool IsPinching => pinch is not null;
    public bool IsDragged => IsHeld;

    /// True while the map is moving for any reason.
    public bool IsGliding { get; private set; }
    public float ContentScale => Object.Scale.X;

    /// The target zoom. Setting it changes the zoom without an animation.
    public float Zoom
    {
        get => currentZoom;
        set
        {
            currentZoom = value;
            ZoomAround(Object.Parent!.Min + Object.Parent.Size / 2, value);
        }
    }

    /// The position of the map's content, which is moved when the player scrolls. Setting it stops the current movement. The map's limits aren't applied.
    public Vector2 Position
    {
        get => Object.Position;
        set
        {
            Stop();
            Object.Position = value;
        }
    }

    bool IsPinchingEnabled { get; set; } = true;

    public void ToggleInteraction(bool shouldInteract) => IsHorizontal = IsVertical = IsPinchingEnabled = shouldInteract;

    /// Called when the player presses the map. Stops scrolling and zooming, so that the object below the pointer stays there. True if the press has only
    /// stopped the map and doesn't count as a click.
    public override bool TryStopMovement()
    {
        if (travelCancellation is null) currentZoom = ContentScale;
        return base.TryStopMovement();
    }

    /// Two fingers zoom the map, one finger drags it.
    public override void OnDrag(Pointer pointer, Vector2 delta)
    {
        ClearSavedPosition();
        if (IsPinchingEnabled && Fingers() is var (one, other)) Pinch(one, other);
        else
        {
            pinch = null;                                         // the other finger may have been released without moving
            base.OnDrag(pointer, delta);
        }
    }

    public override void OnDragEnd()
    {
        pinch = null;
        base.OnDragEnd();
    }

    public override void OnWheel(Pointer pointer, float distance)
    {
        if (!IsPinchingEnabled || travelCancellation is not null || (shouldBlockIfNotRootScreen && screensStackManager is { IsEmpty: false })) return;
        ClearSavedPosition();
        currentZoom = Math.Clamp(currentZoom * (1 - distance * WheelStep), MinZoom, MaxZoom);
        zoomPoint = InParent(pointer.Point);
    }

    /// Zooms smoothly after the mouse wheel was used.
    public void LateUpdate()
    {
        FollowWindow();
        if (currentZoom != ContentScale) UpdateZoom();
        var place = (Object.Position, ContentScale);
        (IsGliding, lastPlace) = (lastPlace is { } last && last != place, place);
    }

    void UpdateZoom()
    {
        var next = float.Lerp(ContentScale, currentZoom, 1 - MathF.Exp(-ZOOM_LERP_SPEED * Loop.UnscaledDelta));
        ZoomAround(zoomPoint, MathF.Abs(next - currentZoom) < .001f ? currentZoom : next);
        ContentChanged?.Invoke();
    }

    /// Moves the map when the player drags it. Does nothing while the map is moved automatically.
    protected override void MoveTo(Vector2 position)
    {
        if (travelCancellation is not null) return;
        base.MoveTo(position);
        KeepInDiamond();
        ContentChanged?.Invoke();
    }

    protected override void OnCreate()
    {
        IsHorizontal = true;
        mapViewRegistry?.Add(this);
        Zoom = DefaultZoom;
    }

    protected override void OnEnable()
    {
        ListenWhileOn<FocusPinchableScrollRectSignal>(OnFocus);
        ListenWhileOn<RestorePinchableScrollRectSignal>(OnRestore);
        if (identifier != MapViewRegistry.EMPIRE_MAP_ID) return;
        ListenWhileOn<ScreenStackChangedSignal>(HideUnderScreens);
        HideUnderScreens(default);
    }

    protected override void OnDisable()
    {
        CancelTravel();
        renderOcclusion.SetOccluded(Object, false);
    }

    protected override void OnDestroy() => mapViewRegistry?.Remove(this);

    void Pinch(Pointer one, Pointer other)
    {
        var distance = Vector2.Distance(one.Point, other.Point);
        if (travelCancellation is not null || distance == 0) return;
        if (pinch is null) (pinch, zoomPoint) = ((distance, currentZoom), InParent((one.Point + other.Point) / 2));
        currentZoom = Math.Clamp(pinch.Value.Zoom * distance / pinch.Value.Distance, MinZoom, MaxZoom);
        ZoomAround(zoomPoint, currentZoom);
        ContentChanged?.Invoke();
    }

    /// Zooms around a fixed point. Dragging can continue meanwhile.
    void ZoomAround(Vector2 place, float zoom)
    {
        var delta = place - Object.Local.Translation;
        Object.Position += delta * (1 - zoom / ContentScale);
        Object.Scale = new(zoom);
        foreach (var thing in fixedScaleSceneObjects) thing.Scale = new(fixedSceneObjectScaleFactorCap * (1 / zoom + 1 / MaxZoom));
        KeepInDiamond();
        HoldHere();
    }

    Vector2 InParent(Vector2 point) => Object.Parent!.ToLocal(this.WorldAt(point));

    /// The two fingers that touch the map. Null unless there are exactly two.
    (Pointer One, Pointer Other)? Fingers()
    {
        using var fingers = touchDispatcher.Fingers.GetEnumerator();
        if (!fingers.MoveNext() || fingers.Current is var one && !fingers.MoveNext()) return null;
        var other = fingers.Current;
        return fingers.MoveNext() ? null : (one, other);
    }
}
