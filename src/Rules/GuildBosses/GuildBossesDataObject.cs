using Game.Battles.Costs;
using Game.Characters;
using Game.Stages;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.GuildBosses;

/// The configuration of the bosses that guilds fight together.
[Table("guild-bosses/guild-bosses.json")]
public sealed class GuildBossesDataObject
{
    public sealed record DifficultyData(FullBattleRulesPack battleRules);
    public sealed record CategoryData(BattleCurrencyType battleCurrencyType);

    public PerGuildBossTypeData<GuildBossTypeData?> bossesData { get; init; } = new();
    public PerGuildDifficultyData<DifficultyData?> difficultyData { get; init; } = new();
    public PerGuildBossCategoryData<CategoryData?> categoryData { get; init; } = new();

    /// Describes which faction group's heroes are required against the guild boss, and from which difficulty on. `emphasize` formats the group's name.
    public string RuleText(FactionGroup? factionGroup, Func<string, string>? emphasize = null) =>
        factionGroup is { } group && GuildBossDifficultyExtensionMethods.ORDERED.Where(difficulty => difficultyData[difficulty] is not null)
            .ToList() is [var first, ..]
            ? "Guilds.BossEvent.FactionSubtitle".Translate(("difficulty", first.Translate()), ("faction", emphasize?.Invoke(NameOf(group)) ?? NameOf(group)))
            : "Guilds.BossEvent.NonFactionSubtitle".Translate();

    static string NameOf(FactionGroup group) => $"FactionGroup.{group}.Name".Translate();
}
