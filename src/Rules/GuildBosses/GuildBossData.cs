using Game.Rewards;

namespace Game.GuildBosses;

/// A boss at one difficulty. The rewards are sorted by the damage that they need.
public sealed record GuildBossData(int characterId, int level, int rank, int ascend, ExpectedDamageCurve partyDamage,
    IReadOnlyList<GuildBossRewardsData> rewards)
{
    /// The reward for all damage that one player has dealt in the cycle. Null if it isn't enough for the first one.
    public PlayerReward? GetRewardForDamage(int damage) => rewards.LastOrDefault(row => row.requiredDamage <= damage)?.reward;

    /// Null after the last.
    public GuildBossRewardsData? GetNextRewardForDamage(int damage) => rewards.FirstOrDefault(row => row.requiredDamage > damage);
}

/// The damage that a party of this power deals to the boss in one battle, measured in real battles. For weaker parties it falls by the steepness;
/// for stronger ones it grows by the lead, which is smaller where the boss's growing wrath ends battles early.
public sealed record ExpectedDamageCurve(int power, int damage, double steepness, double lead)
{
    public int Of(int partyPower) => (int)Math.Min(int.MaxValue, damage * Math.Pow((double)partyPower / power, partyPower > power ? lead : steepness));
}

public sealed record GuildBossRewardsData(int requiredDamage, PlayerReward reward);
