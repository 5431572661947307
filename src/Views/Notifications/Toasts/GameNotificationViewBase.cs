using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// The base class for notifications, which appear for a few seconds. A click closes them. They use unscaled time and are reused.
public abstract class GameNotificationViewBase : Component, IUpdate
{
    /// The maximum size of a notification, which fits between the buttons of the kingdom.
    public static readonly Vector2 Largest = new(500, 96);

    const float GlideSeconds = .2f, GlideDistance = 50;

    [Inject] readonly AudioManager audio = null!;

    double exitAt;
    float presence;

    /// The visible part of the notification.
    public required SceneObject panel { get; init; }

    public virtual float PresentationTime => 2;

    /// True for notifications that respond to a click of the player. They are shown immediately, even if there is little room.
    public virtual bool IsAnswer => false;

    public bool IsVisible => Object.ActiveSelf;

    public void Enter(object payload)
    {
        presence = 0;
        Object.SetActive(true);
        ReplacePayload(payload);
        audio.PlayNotificationSfx(AudioManager.NotificationSfxType.Progress);
    }

    /// Shows other content in the same notification and restarts its display time.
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
        panel.Position = new(0, GlideDistance * (1 - presence) * (1 - presence));
        panel.Get<Group>()!.Alpha = presence;
        if (isLeaving && presence == 0) Object.SetActive(false);
    }

    /// Creates the notification's background, to which its content is added.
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
