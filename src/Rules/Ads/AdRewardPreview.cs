using Game.Rewards;

namespace Game.Ads;

/// The rewards for which the player watches, so that the stage can show them. Empty where it is for something else, such as other opponents.
public sealed class AdRewardPreview
{
    public IReadOnlyList<PlayerReward> Rewards { get; set; } = [];
}
