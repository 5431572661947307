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
    /// Of a thing's height.
    const float LowerEdge = .85f;
    /// To the side, with its swing.
    const float Reach = 110;

    [Inject] readonly IScreensStackManager screens = null!;
    Func<Vector2>? point;
    HandPositions side;
    ISceneElement? guarded;
    Action? onBgClicked;

    /// Places of the world are seen as this one is.
    public required ISceneElement world { get; init; }
    public required TutorialHandObject hand { get; init; }
    public required Button blockingBg { get; init; }
    public required Button clickCatcher { get; init; }

    /// The control at which it points. None while it points at the board.
    public ISceneElement? Target { get; private set; }

    /// Takes the touches that are meant for a button: the button itself, or what guards it.
    public Button ClickReceiverFor(Button button) => guarded?.Object == button.Object ? clickCatcher : button;

    public void ShowTutorialHandWorldPosition(Vector2 worldPosition, HandPositions handRelativePosition)
    {
        HideTutorialHand();
        ShowHand(() => world.PointAt(worldPosition), handRelativePosition);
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

    /// At something of the user interface, wherever it goes. From below only at the lower edge, so that the thing itself stays in sight.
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

    /// Another size of the window moves the button, too.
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
