using Game.Rewards;

namespace Game.GuildBosses;

/// A boss at one difficulty. The reward for the least damage comes first.
public sealed record GuildBossData(int characterId, int level, int rank, int ascend, PartyDamage partyDamage, IReadOnlyList<GuildBossRewardsData> rewards)
{
    /// For all that one player has dealt in the cycle. Null below the first threshold.
    public PlayerReward? GetRewardForDamage(int damage) => rewards.LastOrDefault(row => row.requiredDamage <= damage)?.reward;

    /// Null after the last.
    public GuildBossRewardsData? GetNextRewardForDamage(int damage) => rewards.FirstOrDefault(row => row.requiredDamage > damage);
}

/// What a party of that power takes from him in one battle, measured in real ones. Others deal as much more or less as the steepness tells.
public sealed record PartyDamage(int power, int damage, double steepness)
{
    public int Of(int partyPower) => (int)Math.Min(int.MaxValue, damage * Math.Pow((double)partyPower / power, steepness));
}

public sealed record GuildBossRewardsData(int requiredDamage, PlayerReward reward);
