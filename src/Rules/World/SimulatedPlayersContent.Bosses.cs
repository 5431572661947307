using Game.Characters;
using Game.GuildBosses;

namespace Game.World;

/// The part with the data of guild bosses that the server needs.
partial class SimulatedPlayersContent
{
    /// The factor for the power of a simulated player's party in battles against guild bosses that only allow heroes of one group of factions. The party is
    /// weaker then.
    const double RuledPower = .96;

    readonly Dictionary<(int, int), int> bossHealth = [];

    public int BossHealth(int bossType, int difficulty)
    {
        if (bossHealth.TryGetValue((bossType, difficulty), out var known)) return known;
        return bossHealth[(bossType, difficulty)] = Boss(bossType, difficulty) is { } boss
            ? characters.Value.CreateCharacter(boss.characterId, boss.level, null, boss.rank, boss.ascend, shouldCacheStats: false).MaxHealth : int.MaxValue;
    }

    public string BossStage(int bossType, int? league) => GuildBossStageFactory.IdOf((GuildBossType)bossType, (FactionGroup?)league);

    public int BossDamage(int partyPower, int bossType, int difficulty)
        => Boss(bossType, difficulty)?.partyDamage.GetDamage(IsRuled(bossType, difficulty) ? (int)(RuledPower * partyPower) : partyPower) ?? 0;

    public int BossChest(int damage, int bossType, int difficulty) => Boss(bossType, difficulty)?.GetRewardForDamage(damage)?.var1 ?? 0;

    bool IsRuled(int bossType, int difficulty) =>
        GuildBossCategory.WeeklyGuildBoss.IsBossTypeValid((GuildBossType)bossType)
            && content.GuildBossesDataObject.difficultyData[(GuildBossDifficulty)difficulty] is not null;

    GuildBossData? Boss(int type, int difficulty)
        => content.GuildBossesDataObject.bossesData[(GuildBossType)type]?.difficultyData[(GuildBossDifficulty)difficulty];
}
