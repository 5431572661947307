using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Spare;

/// The picture of a reward, which appears with an animation. Another animation replaces it by the picture of the next reward.
public sealed class FloatingReward : Component
{
    const string Enter = "enter", Switch = "switch";
    StaticSprite? nextSprite;

    public required SpriteGraphic rewardImage { get; init; }

    /// Shows the previous reward's image while the reward changes into another one.
    public required SpriteGraphic rewardImage2 { get; init; }
    public required Animator animator { get; init; }

    public void Initialize(StaticSprite sprite)
    {
        rewardImage.Show(sprite);
        animator.SetTrigger(Enter);
    }

    public void ChangeSprite(StaticSprite sprite)
    {
        if (rewardImage.Picture is { } last) rewardImage2.Show(last);
        nextSprite = sprite;
        animator.SetTrigger(Switch);
    }

    protected override void OnCreate()
    {
        var (incoming, outgoing) = (rewardImage.Object, rewardImage2.Object);
        animator
            .State("Waiting", new Clip(1).Track(size => incoming.Scale = outgoing.Scale = new(size), (0, 0)))
            .State("Entering", new Clip(.4f)
                .Track(size => incoming.Scale = new(size), (0, .3f), (.25f, 1.15f), (.4f, 1))
                .Track(y => incoming.Position = new(0, y), (0, -80), (.4f, 0)))
            .State("Switching", new Clip(.4f)
                .Call(0, () => rewardImage.Show(nextSprite!))
                .Track(size => incoming.Scale = new(size), (.1f, 0), (.3f, 1.15f), (.4f, 1))
                .Track(size => outgoing.Scale = new(size), (0, 1), (.2f, 0)))
            .On(Enter, "Entering")
            .On(Switch, "Switching");
    }
}
