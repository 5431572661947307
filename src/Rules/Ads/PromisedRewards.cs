using Game.Rewards;

namespace Game.Ads;

/// What the viewer is waiting for, so that a stage can show it. Empty where it is no reward but a deed, such as other opponents.
public sealed class PromisedRewards
{
    public IReadOnlyList<PlayerReward> Rewards { get; set; } = [];
}
