using Game.Rewards;

namespace Game.GuildBosses;

/// A guild boss on one difficulty. The rewards are sorted by the required damage.
public sealed record GuildBossData(int characterId, int level, int rank, int ascend, ExpectedDamageCurve partyDamage,
    IReadOnlyList<GuildBossRewardsData> rewards)
{
    /// The reward for all damage that a player has dealt to the guild boss in a cycle. Null if it is too little.
    public PlayerReward? GetRewardForDamage(int damage) => rewards.LastOrDefault(row => row.requiredDamage <= damage)?.reward;

    /// The next reward, which needs more damage. Null after the last one.
    public GuildBossRewardsData? GetNextRewardForDamage(int damage) => rewards.FirstOrDefault(row => row.requiredDamage > damage);
}

/// The damage that a party deals to the boss in one battle, by its power. Based on measured battles. steepness reduces the damage of weaker parties, and lead
/// increases that of stronger ones.
public sealed record ExpectedDamageCurve(int power, int damage, double steepness, double lead)
{
    public int GetDamage(int partyPower) => (int)Math.Min(int.MaxValue, damage * Math.Pow((double)partyPower / power, partyPower > power ? lead : steepness));
}

public sealed record GuildBossRewardsData(int requiredDamage, PlayerReward reward);
