using Game.Rewards;

namespace Game.Ads;

/// The rewards shown while the player watches. Empty if he watches for something else, such as new opponents.
public sealed class AdRewardPreview
{
    public IReadOnlyList<PlayerReward> Rewards { get; set; } = [];
}
