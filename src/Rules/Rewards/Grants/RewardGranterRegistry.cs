namespace Game.Rewards.Grants;

public sealed class RewardGranterRegistry(IReadOnlyList<RewardGranterBase> all)
{
    readonly Dictionary<RewardType, RewardGranterBase> byType = all.SelectMany(grant => grant.Types, (grant, type) => (grant, type))
        .ToDictionary(pair => pair.type, pair => pair.grant);

    /// Finds the class that gives this reward to the player. Null for rewards that must be converted to others first, such as anvils, which become artifacts.
    public RewardGranterBase? For(PlayerReward reward) => byType.GetValueOrDefault(reward.rewardType);
}
