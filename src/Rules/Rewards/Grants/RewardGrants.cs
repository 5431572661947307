namespace Game.Rewards.Grants;

public sealed class RewardGrants(IReadOnlyList<RewardGrant> all)
{
    readonly Dictionary<RewardType, RewardGrant> byType = all.SelectMany(grant => grant.Types, (grant, type) => (grant, type))
        .ToDictionary(pair => pair.type, pair => pair.grant);

    /// Null for what only stands for something else, such as an anvil that must be forged first.
    public RewardGrant? For(PlayerReward reward) => byType.GetValueOrDefault(reward.rewardType);
}
