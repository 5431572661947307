using Game.Rewards;

namespace Game.Ads;

/// The rewards that are shown while the player watches an advertisement. Empty if he watches it for something else, such as new opponents.
public sealed class DisplayedAdRewards
{
    public IReadOnlyList<PlayerReward> Rewards { get; set; } = [];
}
