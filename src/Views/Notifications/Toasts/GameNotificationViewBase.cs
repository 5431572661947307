using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// A toast: waits for its turn, glides in, stays a while and goes. It runs on while the game's time stands still, and is used again.
public abstract class GameNotificationViewBase : Component, IUpdate
{
    const float GlideSeconds = .2f, GlideWay = 50;

    [Inject] readonly AudioManager audio = null!;

    double enterAt, exitAt;
    float presence;
    bool isWaiting;

    public event Action<GameNotificationViewBase>? OnMainButtonClicked;

    /// Its turn has come.
    public event Action? OnEntering;

    /// All that is seen of it. It is off until its turn has come.
    public required Button mainButton { get; init; }

    public virtual float PresentationTime => 2;

    /// False: it stands in the middle of the stage.
    public virtual bool ShouldApplyYOffset => true;

    /// False: it stays until it is tapped.
    protected bool ShouldAutoClose { get; set; } = true;

    /// It waits or is seen.
    public bool IsAnimating => Object.ActiveSelf;

    /// When it enters, and when it begins to leave.
    public (double Begin, double End) Turn => (enterAt, exitAt);

    /// While it waits, a new delay counts from now. Its end stays where it was.
    public float AnimationDelaySeconds
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (isWaiting) enterAt = Loop.UnscaledTime + value;
        }
    }

    public void Init(object payload)
    {
        Object.SetActive(true);
        SetupContent(payload);
        (isWaiting, presence, enterAt) = (true, 0, Loop.UnscaledTime + AnimationDelaySeconds);
        InvokeExitAnimation();
    }

    /// Takes a further payload into itself, and stays longer for it.
    public bool TryAggregate(object payload)
    {
        if (!TryAggregateInternal(payload)) return false;
        InvokeExitAnimation();
        return true;
    }

    public void Postpone(double seconds) => (enterAt, exitAt) = (enterAt + seconds, exitAt + seconds);

    /// At another place by now: it glides in there, and doesn't jump.
    public void EnterAgain() => presence = 0;

    public void Update()
    {
        var (now, body) = (Loop.UnscaledTime, mainButton.Object);
        if (isWaiting)
        {
            if (now < enterAt) return;
            isWaiting = false;
            OnEntering?.Invoke();
            body.SetActive(true);
            audio.PlayNotificationSfx(AudioManager.NotificationSfxType.Progress);
        }

        var isLeaving = now >= exitAt;
        presence = Math.Clamp(presence + (isLeaving ? -1 : 1) * Loop.UnscaledDelta / GlideSeconds, 0, 1);
        body.Position = new(0, GlideWay * (1 - presence) * (1 - presence));
        var group = body.Get<Group>()!;
        (group.Alpha, group.BlocksTouches) = (presence, !isLeaving);
        if (!isLeaving || presence > 0) return;
        body.SetActive(false);
        Object.SetActive(false);
    }

    /// The dark panel on which a toast builds what it shows.
    protected static Button Panel(SceneObject root, float width, float height)
    {
        var panel = root.Center(width, height).DarkPanel().Fill().Hidden();
        panel.Object.Name = "Toast";
        panel.Object.Add(new Group());
        return panel.Touchable();
    }

    protected abstract void SetupContent(object payload);

    protected virtual bool TryAggregateInternal(object payload) => false;

    protected override void OnCreate() => mainButton.Clicked += () =>
    {
        OnMainButtonClicked?.Invoke(this);
        exitAt = Loop.UnscaledTime;
    };

    void InvokeExitAnimation() => exitAt = ShouldAutoClose ? Loop.UnscaledTime + AnimationDelaySeconds + PresentationTime : double.PositiveInfinity;
}
