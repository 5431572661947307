using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Battles.Surfaces;

namespace Game.Battles.Hud;

/// The banner that announces whose turn it is. Follows the battle's speed, but isn't paused with it.
public sealed class BattleAnnouncement : Component
{
    const float Opened = .14f, Closing = .5f, Seconds = .62f, SlideDistance = 720;

    readonly Animator animator = new() { IsUnscaled = true };

    public required Label text { get; init; }
    public required SpriteGraphic backgroundImage { get; init; }

    /// Shows a message on a banner during the battle. A `pace` below 1 shows it longer.
    public void ShowWithMessage(string message, RgbColor color, float pace = 1)
    {
        text.Text = message;
        backgroundImage.Show(new TurnBannerBackground(color));
        backgroundImage.Object.Scale = new(1, 0);
        animator.Speed = pace * Math.Max(1, Loop.TimeScale);
        Object.SetActive(true);
    }

    protected override void OnCreate() => Object.Add(animator).State("Show", new Clip(Seconds)
        .Track(height => backgroundImage.Object.Scale = new(1, height), (0, 0), (Opened, 1), (Closing, 1), (Seconds, 0))
        .Track(x => text.Object.Position = new(x, 0), (0, -SlideDistance), (Opened * 1.4f, -12), (Closing, 12), (Seconds, SlideDistance))
        .Call(Seconds, AnnouncementFinishedKeyFrameEvent));

    void AnnouncementFinishedKeyFrameEvent() => Object.SetActive(false);
}
