namespace Game.Rewards.Grants;

public sealed class RewardGranterRegistry(IReadOnlyList<RewardGranter> all)
{
    readonly Dictionary<RewardType, RewardGranter> byType = all.SelectMany(grant => grant.Types, (grant, type) => (grant, type))
        .ToDictionary(pair => pair.type, pair => pair.grant);

    /// Null for what only stands for something else, such as an anvil that must be forged first.
    public RewardGranter? For(PlayerReward reward) => byType.GetValueOrDefault(reward.rewardType);
}
