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
    /// The position on an object at which the hand points from below, as a share of the object's height.
    const float LowerEdge = .85f;
    /// The width that the hand needs beside its target, including its movement.
    const float Reach = 110;

    [Inject] readonly IScreensStackManager screens = null!;
    Func<Vector2>? point;
    HandPositions side;
    ISceneElement? guarded;
    Action? onBgClicked;

    /// An object in the scene that converts world positions, such as those on the board, to positions on the screen.
    public required ISceneElement world { get; init; }
    public required TutorialHandObject hand { get; init; }
    public required Button blockingBg { get; init; }
    public required Button clickCatcher { get; init; }

    /// The control at which the hand points. Null if it points at the board.
    public ISceneElement? Target { get; private set; }

    /// The button that receives the clicks for this button: the button itself, or the one that covers it.
    public Button ClickReceiverFor(Button button) => guarded?.Object == button.Object ? clickCatcher : button;

    public void ShowTutorialHandWorldPosition(Vector2 worldPosition, HandPositions handRelativePosition)
    {
        HideTutorialHand();
        ShowHand(() => world.PointAt(worldPosition), handRelativePosition);
    }

    /// Blocks all other input. If a button is given, only a click on it continues, otherwise any click does.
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

    /// Points at a UI element and follows it. From below, it points at the lower edge, to keep the element visible.
    public void ShowTutorialHand(ISceneElement target, HandPositions handPosition)
    {
        Target = target;
        var down = handPosition is HandPositions.TopLeft or HandPositions.TopRight ? .5f : LowerEdge;
        ShowHand(() =>
        {
            var (min, max) = target.PointBounds;
            return new(float.Lerp(min.X, max.X, .5f), float.Lerp(min.Y, max.Y, down));
        }, handPosition);
    }

    public void HideTutorialHand()
    {
        (point, guarded, Target, onBgClicked) = (null, null, null, null);
        hand.Object.SetActive(false);
        blockingBg.Object.SetActive(false);
        clickCatcher.Object.SetActive(false);
    }

    /// Updates the positions, since the target can move when the window's size changes.
    public void LateUpdate()
    {
        if (guarded is not null)
        {
            clickCatcher.Object.SizeDelta = guarded.Object.Size;
            clickCatcher.WorldPosition = guarded.GetCenterWorldPoint();
        }
        if (point is null) return;
        hand.WorldPosition = this.WorldAt(point());
        hand.SetRotation(SideInSight());
    }

    protected override void OnCreate()
    {
        clickCatcher.Shortcut = Key.Enter;
        clickCatcher.Clicked += GoOn;
        blockingBg.Clicked += () =>
        {
            if (clickCatcher.Object.ActiveSelf) hand.Pulse();
            else GoOn();
        };
        Listen(() => screens.OnPresentableScreensChanged += GiveWay, () => screens.OnPresentableScreensChanged -= GiveWay);
    }

    /// Hides the hand while a screen is open, since it points at something below.
    void GiveWay(int screenCount) => Object.SetActive(screens.TopScreen is not { IsOn: true, IsTransientPopup: false });

    /// Updates visibility and position immediately, since screens may have changed while the hand was inactive.
    void Begin()
    {
        GiveWay(screens.ScreenCount);
        LateUpdate();
    }

    void GoOn()
    {
        var then = onBgClicked;
        HideTutorialHand();
        then?.Invoke();
    }

    /// The side from which the hand points. Mirrored if it would be cut off by the window's edge.
    HandPositions SideInSight()
    {
        var (x, edge) = (hand.Object.Position.X, Object.WindowSize.X / 2 - Reach);
        return side switch
        {
            HandPositions.BottomRight when x > edge => HandPositions.BottomLeft,
            HandPositions.TopRight when x > edge => HandPositions.TopLeft,
            HandPositions.BottomLeft when x < -edge => HandPositions.BottomRight,
            HandPositions.TopLeft when x < -edge => HandPositions.TopRight,
            _ => side,
        };
    }

    void ShowHand(Func<Vector2> pointedAt, HandPositions from)
    {
        (point, side) = (pointedAt, from == HandPositions.None ? HandPositions.BottomRight : from);
        hand.Object.SetActive(true);
        Begin();
    }
}
