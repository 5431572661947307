namespace Game.Rewards;

/// What chance draws from, by name.
public sealed class RewardBundlesContainer
{
    public IReadOnlyList<RewardBundle> Bundles { get; init; } = [];
}
