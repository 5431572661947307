using Game.Battles.Costs;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.GuildBosses;

/// The bosses that guilds fight together: guild-bosses.json.
[Table("guild-bosses/guild-bosses.json")]
public sealed class GuildBossesDataObject
{
    public sealed record DifficultyData(FullBattleRulesPack battleRules);
    public sealed record CategoryData(BattleCurrencyType battleCurrencyType);

    public PerGuildBossTypeData<GuildBossTypeData?> bossesData { get; init; } = new();
    public PerGuildDifficultyData<DifficultyData?> difficultyData { get; init; } = new();
    public PerGuildBossCategoryData<CategoryData?> categoryData { get; init; } = new();
}
