using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Screens;
using Infrastructure.Waiting;

namespace Game.Widgets.Maps;

/// The part of the map that moves it automatically to objects and back.
partial class PinchableScrollRect
{
    const float FOCUS_ANIMATION_DURATION_SECONDS = .35f, POST_CONSTRUCTION_RESTORE_DURATION_SECONDS = .65f;
    const float POST_CONSTRUCTION_ZOOM_LEVEL = .4f, Middle = .5f;
    readonly RenderOcclusionState renderOcclusion = new();
    CancellationTokenSource? travelCancellation;
    MapCameraState? savedCameraState, returningTo;
    ISceneElement? restoreTarget;
    bool isNextRestoreSuppressed, willSaveNextFocus;

    /// Sets an object, for example a new building, to which the map moves the next time it would return to its previous position. Moving the map to another
    /// object cancels that.
    public void SetRestoreOverride(ISceneElement centerTarget) => restoreTarget = isNextRestoreSuppressed ? null : centerTarget;
    public void SuppressNextRestore() => (restoreTarget, isNextRestoreSuppressed) = (null, true);

    /// The position that the map reaches with its next movement to an object is also saved as the one to which the map returns after a dialog is closed.
    public void OverwriteSavedPositionOnNextFocusComplete() => willSaveNextFocus = true;

    /// Moves the map without an animation, so that this position in the scene is at the centre of the visible area. Cancels a running movement.
    public void FocusOnChild(Vector2 position)
    {
        Position = GetFocusPoint(position);
        HideSides();
        CancelTravel();
    }

    /// Moves the map to an object without an animation. Waits for a number of frames first, until the layout is complete.
    public async void FocusOnChild(ISceneElement child, int frameDelay)
    {
        await Loop.Frames(frameDelay);
        if (IsAlive && child.Object.IsAlive) FocusOnChild(child.WorldPosition);
    }

    public void FocusOnCenter() => FocusOnChild(this.GetCenterWorldPoint());

    /// The map's position at which the given world position is at the centre of the visible area.
    public Vector2 GetFocusPoint(Vector2 childPosition) => Object.Position + InView(Middle) - Object.Parent!.ToLocal(childPosition);

    /// Moves the map to a position. Completes when it has arrived, or when another movement was started.
    public Task SmoothFocusOnChild(Vector2 childPosition, float duration)
    {
        var goal = new MapCameraState(Zoom, this.ToLocal(childPosition));
        return Travel(() => goal, duration, Curve.Straight.At, AtHeight(Middle));
    }

    async void OnFocus(FocusPinchableScrollRectSignal signal)
    {
        if (signal.target is not { Object.IsAlive: true } target) return;
        if (signal.shouldSaveState) savedCameraState ??= returningTo ?? CameraStateAt(AtHeight(Middle));
        if (signal.shouldDisableInteraction) ToggleInteraction(false);
        var zoom = signal.focusZoomLevel switch
        {
            < 0 => savedCameraState?.Zoom ?? Zoom,
            0 => MaxZoom,
            var level => Math.Clamp(level, MinZoom, MaxZoom),
        };
        var place = new Vector2(signal.Across, signal.topYOffset - 1 ?? FocusHeight);
        if (!await Travel(() => CameraStateOf(target, zoom), FOCUS_ANIMATION_DURATION_SECONDS, share => share * share, place)) return;
        if (willSaveNextFocus && savedCameraState is { } saved)
        {
            savedCameraState = saved with { Point = CameraStateAt(AtHeight(Middle)).Point };
            willSaveNextFocus = false;
        }
        projectContextSignalBus!.TryFire(new FocusPinchableScrollRectCompletedSignal(target));
    }

    /// Moves the map back to the position that was saved before it moved to an object. Enables the player's input immediately, even if the map is still
    /// moving.
    void OnRestore(RestorePinchableScrollRectSignal signal)
    {
        var (target, isSuppressed, saved) = (restoreTarget, isNextRestoreSuppressed, savedCameraState);
        (restoreTarget, isNextRestoreSuppressed) = (null, false);
        ToggleInteraction(true);
        if (isSuppressed) return;
        savedCameraState = null;
        if (saved is { } cameraState) TravelBack(cameraState, target).Forget();
        else CancelTravel();
    }

    Task TravelBack(MapCameraState saved, ISceneElement? target) => target is null
        ? Travel(() => saved, FOCUS_ANIMATION_DURATION_SECONDS, Curve.Soft.At, AtHeight(Middle), saved)
        : Travel(() => CameraStateOf(target, float.Lerp(MinZoom, MaxZoom, POST_CONSTRUCTION_ZOOM_LEVEL)),
            POST_CONSTRUCTION_RESTORE_DURATION_SECONDS, Curve.Soft.At, AtHeight(FocusHeight), saved);

    /// Called when the player moves the map himself. If the map was moved to an object before, such as a building whose dialog has opened, it then no longer
    /// returns to its previous position.
    void ClearSavedPosition()
    {
        if (IsPinchingEnabled && travelCancellation is null) savedCameraState = null;
    }

    void CancelTravel()
    {
        travelCancellation?.Cancel();
        (travelCancellation, returningTo) = (null, null);
        HoldHere();
    }

    /// Moves the map with an animation, until the goal is at `place` in the visible area. False if another movement was started or the target no longer
    /// exists.
    /// <param name="returnTo">The position that was saved until now. Another movement that interrupts this one can save it again.</param>
    async Task<bool> Travel(Func<MapCameraState?> goal, float seconds, Func<float, float> pace, Vector2 place, MapCameraState? returnTo = null)
    {
        CancelTravel();
        returningTo = returnTo;
        var own = travelCancellation = new();
        var (start, isThere) = (CameraStateAt(place), true);
        Stop();
        try
        {
            await AnimationUtils.Over(seconds, share =>
            {
                if (goal() is { } cameraState) Show(MapCameraState.Lerp(start, cameraState, pace(share)), place);
                else isThere = false;
            }, own.Token, unscaled: true);
        }
        catch (OperationCanceledException) { return false; }
        finally
        {
            if (travelCancellation == own) CancelTravel();
        }
        return isThere;
    }

    void Show(MapCameraState cameraState, Vector2 place)
    {
        currentZoom = cameraState.Zoom;
        ZoomAround(Object.Local.Translation, cameraState.Zoom);
        Object.Position += InView(place) - (Object.Local.Translation + cameraState.Point * cameraState.Zoom);
        KeepInDiamond();
        HideSides();
    }

    /// Prevents the area beside the map from becoming visible. Above and below, other elements cover it.
    void HideSides()
    {
        if (Object.Size.X * ContentScale > Object.Parent!.Size.X) Object.Position += new Vector2(Gap.X, 0);
    }

    MapCameraState CameraStateAt(Vector2 place) => new(ContentScale, (InView(place) - Object.Local.Translation) / ContentScale);
    MapCameraState? CameraStateOf(ISceneElement target, float zoom) => target.Object.IsAlive ? new(zoom, this.ToLocal(target.GetCenterWorldPoint())) : null;

    /// The point of the visible area for a horizontal and a vertical share, starting at the lower left corner.
    Vector2 InView(Vector2 place) => Object.Parent!.Min + Object.Parent.Size * place;
    Vector2 InView(float height) => InView(AtHeight(height));
    static Vector2 AtHeight(float height) => new(Middle, height);

    void HideUnderScreens(ScreenStackChangedSignal signal)
        => renderOcclusion.SetOccluded(Object, screensStackManager is { HasNonTransientFullScreenInStack: true });
}
