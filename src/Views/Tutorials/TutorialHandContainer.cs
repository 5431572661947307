using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Screens;
using Infrastructure.Wiring;

namespace Game.Tutorials;

/// A hand that points at what the player should touch; if need be, nothing else can be touched meanwhile.
public sealed class TutorialHandContainer : Component, ILateUpdate
{
    /// How far the hand sticks out beside what it points at.
    const float Reach = 40;

    [Inject] readonly IScreensStackManager screens = null!;
    Func<(Vector2 Min, Vector2 Max)>? bounds;
    HandPositions side;
    ISceneElement? guarded;
    Action? onBgClicked;

    /// Places of the world are seen as this one is.
    public required ISceneElement world { get; init; }

    /// Covers what the hand points at.
    public required SceneObject targetArea { get; init; }

    public required TutorialHandObject hand { get; init; }
    public required Button blockingBg { get; init; }
    public required Button clickCatcher { get; init; }

    /// The control at which it points. None while it points at the board.
    public ISceneElement? Target { get; private set; }

    /// Takes the touches that are meant for a button: the button itself, or what guards it.
    public Button ClickReceiverFor(Button button) => guarded?.Object == button.Object ? clickCatcher : button;

    /// Points at something of the given size whose middle is there.
    public void ShowTutorialHandWorldPosition(Vector2 worldPosition, HandPositions handRelativePosition, Vector2 size = default)
    {
        HideTutorialHand();
        ShowHand(() =>
        {
            var (one, other) = (world.PointAt(worldPosition - size / 2), world.PointAt(worldPosition + size / 2));
            return (Vector2.Min(one, other), Vector2.Max(one, other));
        }, handRelativePosition);
    }

    /// With a button only a click on it goes on, else any click.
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

    /// At something of the user interface, wherever it goes.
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

    /// Another size of the window moves the button, too.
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

    /// It lies over all screens and may take every touch, but points at what lies below them.
    void GiveWay(int screenCount) => Object.SetActive(screens.TopScreen is not { IsOn: true, IsTransientPopup: false });

    /// A page at home may have changed just before it fell asleep under the battle.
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

    /// It comes from the other side where the window's edge would cut it off.
    HandPositions SideInSight()
    {
        var (x, edge) = (targetArea.Position.X, (Object.WindowSize.X - targetArea.Size.X) / 2 - Reach);
        return side switch
        {
            HandPositions.BottomRight when x > edge => HandPositions.BottomLeft,
            HandPositions.TopRight when x > edge => HandPositions.TopLeft,
            HandPositions.BottomLeft when x < -edge => HandPositions.BottomRight,
            HandPositions.TopLeft when x < -edge => HandPositions.TopRight,
            _ => side,
        };
    }

    void ShowHand(Func<(Vector2, Vector2)> targetBounds, HandPositions from)
    {
        (bounds, side) = (targetBounds, from == HandPositions.None ? HandPositions.BottomRight : from);
        hand.Object.SetActive(true);
        Begin();
    }
}
