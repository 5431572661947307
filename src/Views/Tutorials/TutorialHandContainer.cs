using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Screens;
using Infrastructure.Wiring;

namespace Game.Tutorials;

/// A hand that points at the next thing to click. Other input can be blocked meanwhile.
public sealed class TutorialHandContainer : Component, ILateUpdate
{
    [Inject] readonly IScreensStackManager screens = null!;
    Func<(Vector2 Min, Vector2 Max)>? bounds;
    ISceneElement? guarded;
    Action? onBgClicked;

    /// An object in the scene that converts world positions, such as those on the board, to positions on the screen.
    public required ISceneElement world { get; init; }

    /// An object with the size and position of the place at which the tutorial's hand points.
    public required SceneObject targetArea { get; init; }

    public required TutorialHandObject hand { get; init; }
    public required Button blockingBg { get; init; }
    public required Button clickCatcher { get; init; }

    /// The control at which the tutorial's hand points. Null if it points at the board.
    public ISceneElement? Target { get; private set; }

    /// The button that receives the clicks for this button. If the tutorial only allows a click on this button, that is an invisible one above it, otherwise
    /// the button itself.
    public Button ClickReceiverFor(Button button) => guarded?.Object == button.Object ? clickCatcher : button;

    /// Points the tutorial hand at an object of the given size with its centre at this position.
    public void ShowTutorialHandWorldPosition(Vector2 worldPosition, HandPositions handRelativePosition, Vector2 size = default)
    {
        HideTutorialHand();
        ShowHand(() =>
        {
            var (one, other) = (world.PointAt(worldPosition - size / 2), world.PointAt(worldPosition + size / 2));
            return (Vector2.Min(one, other), Vector2.Max(one, other));
        }, handRelativePosition);
    }

    /// Blocks all input until the player clicks the given button, or anywhere if there is none. Then hides the tutorial hand and calls onBgClicked.
    public void SetupBlockingBg(Action onBgClicked, bool showHand, ISceneElement? buttonTransform, HandPositions handPosition = HandPositions.BottomRight)
    {
        HideTutorialHand();
        (this.onBgClicked, guarded) = (onBgClicked, buttonTransform);
        blockingBg.Object.SetActive(true);
        blockingBg.Shortcut = guarded is null ? Key.Enter : null;
        clickCatcher.Object.SetActive(guarded is not null);
        if (showHand) ShowTutorialHand(buttonTransform ?? this, handPosition);
        else Begin();
    }

    /// Points the tutorial hand at a UI element and follows it.
    public void ShowTutorialHand(ISceneElement target, HandPositions handPosition)
    {
        Target = target;
        ShowHand(() => target.PointBounds, handPosition);
    }

    public void HideTutorialHand()
    {
        (bounds, guarded, Target, onBgClicked) = (null, null, null, null);
        hand.Object.SetActive(false);
        blockingBg.Object.SetActive(false);
        clickCatcher.Object.SetActive(false);
    }

    /// Moves the tutorial hand and the clickable area to their target, since the target can move when the window's size changes.
    public void LateUpdate()
    {
        if (guarded is not null)
        {
            clickCatcher.Object.SizeDelta = guarded.Object.Size;
            clickCatcher.WorldPosition = guarded.GetCenterWorldPoint();
        }
        if (bounds is null) return;
        var (min, max) = bounds();
        (targetArea.SizeDelta, targetArea.WorldPosition) = (max - min, this.WorldAt((min + max) / 2));
    }

    protected override void OnCreate()
    {
        clickCatcher.Shortcut = Key.Enter;
        clickCatcher.Clicked += Continue;
        blockingBg.Clicked += () =>
        {
            if (clickCatcher.Object.ActiveSelf) hand.Pulse();
            else Continue();
        };
        Listen(() => screens.OnPresentableScreensChanged += HideBehindScreens, () => screens.OnPresentableScreensChanged -= HideBehindScreens);
    }

    /// Hides the tutorial's pointing hand while a screen is open, since it points at something behind the screen.
    void HideBehindScreens(int screenCount) => Object.SetActive(screens.TopScreen is not { IsOn: true, IsTransientPopup: false });

    /// Updates the tutorial hand's visibility and position immediately, since screens may have changed while the hand was inactive.
    void Begin()
    {
        HideBehindScreens(screens.ScreenCount);
        LateUpdate();
    }

    void Continue()
    {
        var then = onBgClicked;
        HideTutorialHand();
        then?.Invoke();
    }

    void ShowHand(Func<(Vector2, Vector2)> targetBounds, HandPositions from)
    {
        bounds = targetBounds;
        hand.SetRotation(from == HandPositions.None ? HandPositions.BottomRight : from);
        hand.Object.SetActive(true);
        Begin();
    }
}
