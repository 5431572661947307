using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// A toast: glides in, stays a while and goes. A click sends it away. It runs on while the game's time stands still, and is used again.
public abstract class GameNotificationViewBase : Component, IUpdate
{
    /// At home it fits between the medals.
    public static readonly Vector2 Largest = new(500, 96);

    const float GlideSeconds = .2f, GlideWay = 50;

    [Inject] readonly AudioManager audio = null!;

    double exitAt;
    float presence;

    /// All that is seen of it.
    public required SceneObject panel { get; init; }

    public virtual float PresentationTime => 2;

    /// The answer to a click comes at once, also where there is hardly room for it.
    public virtual bool IsAnswer => false;

    public bool IsSeen => Object.ActiveSelf;

    public void Enter(object payload)
    {
        presence = 0;
        Object.SetActive(true);
        ReplacePayload(payload);
        audio.PlayNotificationSfx(AudioManager.NotificationSfxType.Progress);
    }

    /// Shows this from now on, for its whole time.
    public void ReplacePayload(object payload)
    {
        SetupContent(payload);
        exitAt = Loop.UnscaledTime + PresentationTime;
    }

    public void Leave() => exitAt = Math.Min(exitAt, Loop.UnscaledTime);

    public void Update()
    {
        var isLeaving = Loop.UnscaledTime >= exitAt;
        presence = Math.Clamp(presence + (isLeaving ? -1 : 1) * Loop.UnscaledDelta / GlideSeconds, 0, 1);
        panel.Position = new(0, GlideWay * (1 - presence) * (1 - presence));
        panel.Get<Group>()!.Alpha = presence;
        if (isLeaving && presence == 0) Object.SetActive(false);
    }

    /// The dark panel on which a toast builds what it shows.
    protected static SceneObject Panel(SceneObject root, float width, float height)
    {
        var panel = root.Center(width, height).DarkPanel().Fill().Clickable().Object;
        panel.Name = "Toast";
        panel.Add(new Group());
        return panel;
    }

    protected override void OnCreate() => panel.Get<Button>()!.Clicked += Leave;

    protected abstract void SetupContent(object payload);
}
