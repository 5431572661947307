using System.Numerics;
using Engine;
using Engine.Input;
using Game.Screens;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Widgets.Maps;

/// A large picture that the player drags, and brings nearer with two fingers or the wheel. It stands in a Viewport.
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

    /// The player has moved it, or brought it nearer or farther away.
    public event Action? ContentChanged;

    public required string identifier { get; init; }
    public float MinZoom { get; init; } = .7f;
    public float MaxZoom { get; init; } = 1.5f;

    /// At the beginning; as near as can be, if nothing is said.
    public float DefaultZoom { get => field > 0 ? field : MaxZoom; init; }

    /// At which share of the view, from below, something stands to which the map is led.
    public float FocusHeight { get; init; } = Middle;

    /// Things on the map that keep their size, nearly.
    public IReadOnlyList<SceneObject> fixedScaleSceneObjects { get; init; } = [];
    public float fixedSceneObjectScaleFactorCap { get; init; } = 1.2f;

    /// The wheel belongs to the screens that are open.
    public bool shouldBlockIfNotRootScreen { get; init; } = true;

    public bool IsPinching => pinch is not null;
    public bool IsDragged => IsHeld;

    /// It is on its way, whoever moves it.
    public bool IsGliding { get; private set; }
    public float ContentScale => Object.Scale.X;

    /// Where it is led to; at once when it is set.
    public float Zoom
    {
        get => currentZoom;
        set
        {
            currentZoom = value;
            ZoomAround(Object.Parent!.Min + Object.Parent.Size / 2, value);
        }
    }

    /// Whatever the player does, and wherever its edges are.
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

    /// A press also ends what the wheel has begun: what lies there stays below the pointer.
    public override bool OnCatch()
    {
        if (journey is null) currentZoom = ContentScale;
        return base.OnCatch();
    }

    /// With two fingers it follows both, with one it is dragged.
    public override void OnDrag(Pointer pointer, Vector2 way)
    {
        ForgetWayBack();
        if (IsPinchingEnabled && Fingers() is var (one, other)) Pinch(one, other);
        else
        {
            pinch = null;                                         // the other finger may have lain still all the time
            base.OnDrag(pointer, way);
        }
    }

    public override void OnDrop()
    {
        pinch = null;
        base.OnDrop();
    }

    public override void OnWheel(Pointer pointer, float way)
    {
        if (!IsPinchingEnabled || journey is not null || (shouldBlockIfNotRootScreen && screensStackManager is { IsEmpty: false })) return;
        ForgetWayBack();
        currentZoom = Math.Clamp(currentZoom * (1 - way * WheelStep), MinZoom, MaxZoom);
        zoomPoint = InParent(pointer.Point);
    }

    /// After the wheel it comes nearer softly.
    public void LateUpdate()
    {
        FollowWindow();
        if (currentZoom != ContentScale) ComeNearer();
        var place = (Object.Position, ContentScale);
        (IsGliding, lastPlace) = (lastPlace is { } last && last != place, place);
    }

    void ComeNearer()
    {
        var next = float.Lerp(ContentScale, currentZoom, 1 - MathF.Exp(-ZOOM_LERP_SPEED * Loop.UnscaledDelta));
        ZoomAround(zoomPoint, MathF.Abs(next - currentZoom) < .001f ? currentZoom : next);
        ContentChanged?.Invoke();
    }

    /// As long as it is led somewhere, the player can't hold it back.
    protected override void MoveTo(Vector2 position)
    {
        if (journey is not null) return;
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
        EndJourney();
        renderOcclusion.SetOccluded(Object, false);
    }

    protected override void OnDestroy() => mapViewRegistry?.Remove(this);

    void Pinch(Pointer one, Pointer other)
    {
        var distance = Vector2.Distance(one.Point, other.Point);
        if (journey is not null || distance == 0) return;
        if (pinch is null) (pinch, zoomPoint) = ((distance, currentZoom), InParent((one.Point + other.Point) / 2));
        currentZoom = Math.Clamp(pinch.Value.Zoom * distance / pinch.Value.Distance, MinZoom, MaxZoom);
        ZoomAround(zoomPoint, currentZoom);
        ContentChanged?.Invoke();
    }

    /// What is seen at a point of the view stays there, and whoever drags it meanwhile goes on from there.
    void ZoomAround(Vector2 place, float zoom)
    {
        var way = place - Object.Local.Translation;
        Object.Position += way * (1 - zoom / ContentScale);
        Object.Scale = new(zoom);
        foreach (var thing in fixedScaleSceneObjects) thing.Scale = new(fixedSceneObjectScaleFactorCap * (1 / zoom + 1 / MaxZoom));
        KeepInDiamond();
        HoldHere();
    }

    Vector2 InParent(Vector2 point) => Object.Parent!.ToLocal(this.WorldAt(point));

    /// The first two, if there are just two.
    (Pointer One, Pointer Other)? Fingers()
    {
        using var fingers = touchDispatcher.Fingers.GetEnumerator();
        if (!fingers.MoveNext() || fingers.Current is var one && !fingers.MoveNext()) return null;
        var other = fingers.Current;
        return fingers.MoveNext() ? null : (one, other);
    }
}
