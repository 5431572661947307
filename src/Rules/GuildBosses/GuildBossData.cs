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

/// What a party of that power takes from him in one battle, measured in real ones. Weaker ones deal as much less as the steepness tells, stronger ones so much more
/// as the lead does: where his wrath ends a battle early, they don't last much longer.
public sealed record PartyDamage(int power, int damage, double steepness, double lead)
{
    public int Of(int partyPower) => (int)Math.Min(int.MaxValue, damage * Math.Pow((double)partyPower / power, partyPower > power ? lead : steepness));
}

public sealed record GuildBossRewardsData(int requiredDamage, PlayerReward reward);
