using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Game.Explore.Land;
using Game.Explore.Party;
using Infrastructure.Wiring;

namespace Game.Explore.Hud;

/// Keeps the party in the centre. On request, shows the target of the current quest until the player clicks or presses a key.
public sealed class ExploreCameraController : Component, IQuestCameraToggle, ILateUpdate
{
    const float FOCUS_ANIMATION_DURATION_SECONDS = .35f, RETURN_ANIMATION_DURATION_SECONDS = .2f;

    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    CancellationTokenSource? way;
    int ignoreFocusExitUntilFrame;
    bool wasTouched;

    public required Camera Camera { get; init; }
    public required ExplorePlayerController playerController { get; init; }
    public required ExploreQuestArrow arrow { get; init; }

    public bool IsFocusActive { get; private set; }
    public bool IsReturningToParty { get; private set; }

    Vector2 Party => playerController.InterpolatedPosition * LandPlacementExtensions.Tile;

    public void Toggle()
    {
        if (IsReturningToParty || TryReturnToParty()) return;
        if (arrow.TryGetTargetPosition(out var target)) FocusOnTarget(target);
    }

    public void FocusOnTarget(Vector2 worldPosition)
    {
        (IsFocusActive, IsReturningToParty, ignoreFocusExitUntilFrame) = (true, false, Loop.Frame + 1);
        playerController.SetInputBlocked(true);
        _ = Run(_ => MoveTo(() => worldPosition * LandPlacementExtensions.Tile, FOCUS_ANIMATION_DURATION_SECONDS));
    }

    public bool TryReturnToParty()
    {
        if (!IsFocusActive || IsReturningToParty) return false;
        (IsFocusActive, IsReturningToParty) = (false, true);
        _ = Run(async _ =>
        {
            if (!await MoveTo(() => Party, RETURN_ANIMATION_DURATION_SECONDS)) return;
            IsReturningToParty = false;
            playerController.SetInputBlocked(false);
        });
        return true;
    }

    public void LateUpdate()
    {
        var isReleased = wasTouched && !touchDispatcher.Fingers.Any();
        wasTouched &= !isReleased;
        if (IsFocusActive && Loop.Frame > ignoreFocusExitUntilFrame && (isReleased || playerController.MoveDirection != default)) TryReturnToParty();
        if (!IsFocusActive && !IsReturningToParty) Camera.Position = Party;
    }

    protected override void OnCreate() => Listen(() => touchDispatcher.Pressed += OnTouched, () => touchDispatcher.Pressed -= OnTouched);

    /// Lets the player move the party again, since a camera movement that had prevented it was stopped while the scene was inactive.
    protected override void OnEnable()
    {
        (IsFocusActive, IsReturningToParty) = (false, false);
        playerController.SetInputBlocked(false);
    }

    void OnTouched(IPointerHandler? pressed) => wasTouched = true;

    /// Moves the camera over the land that the player explores. `goal` is called in every frame, since the party may still be walking. False if another
    /// movement has started meanwhile.
    async Task<bool> MoveTo(Func<Vector2> goal, float seconds)
    {
        way?.Cancel();
        var token = (way = new()).Token;
        var start = Camera.Position;
        try { await AnimationUtils.Over(seconds, share => Camera.Position = Vector2.Lerp(start, goal(), share), token); }
        catch (OperationCanceledException) { return false; }
        return true;
    }
}
