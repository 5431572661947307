using Game.Characters;
using Game.Stages;

namespace Game.GuildBosses;

/// Creates the stages on which guild bosses are fought. Their rules can require heroes of a certain group of factions, which changes every day or week.
public sealed class GuildBossStageFactory(GuildBossesDataObject bosses)
{
    public const string ConfigKey = "gb";

    /// Creates the stage for a boss. Null if the boss has no data.
    public GuildBossStageData? Make(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty, FactionGroup? factionGroup)
    {
        if (bosses.bossesData[bossType] is not { } type || type.difficultyData[difficulty] is not { } boss) return null;
        var enemies = CreateStageEnemyDefinition(boss);
        var stage = new GuildBossStageData
        {
            StageID = IdOf(bossType, factionGroup),
            AnalyticsTitle = $"{bossType} {difficulty}",
            battleMapTemplateRef = (factionGroup is { } group ? type.stageObjectRefPerFaction[group] : null) ?? type.defaultStageObjectRef,
            BattleScenery = factionGroup?.ToBattleScenery() ?? type.defaultScenery,
            areDragonsSupported = true,
            BackgroundMusicClipReferences = BaseStageData.BossMusic,
            EnemyDefinitions = enemies,
        };
        return stage.UpdateInMemoryToGuildBossData(enemies, CreateBattleRules(bosses.difficultyData[difficulty], factionGroup), category);
    }

    public static string IdOf(GuildBossType bossType, FactionGroup? factionGroup) => $"GuildBoss-{bossType}{(factionGroup is { } group ? $"-{group}" : "")}";

    /// The key under which parties against guild bosses are saved: one for the boss Spider, and one for each combination of another boss, called riders, and
    /// a faction group.
    public static string GetPartyKeyPrefix(GuildBossType bossType, FactionGroup? factionGroup) =>
        $"guild-boss{(bossType == GuildBossType.Spider ? "" : $"_{bossType}")}{(factionGroup is { } group ? $"_{group}" : "")}";

    static StageEnemyDefinitions CreateStageEnemyDefinition(GuildBossData boss) => new(boss.level, boss.rank, boss.ascend, [new([boss.characterId])]);

    /// Inserts the faction group that belongs to the guild boss's current day or week into the battle rules that depend on it. Null if there are no rules or
    /// no faction group.
    static FullBattleRulesPack? CreateBattleRules(GuildBossesDataObject.DifficultyData? difficulty, FactionGroup? factionGroup)
    {
        if (factionGroup is not { } group || difficulty?.battleRules is not { } rules) return null;
        return rules with
        {
            IndividualRules = rules.IndividualRules is { } own ? [.. own.Select(ApplyFactionGroup)] : null,
            PartyRules = rules.PartyRules is { } party ? [.. party.Select(rule => rule with { Rules = [.. (rule.Rules ?? []).Select(ApplyFactionGroup)] })]
            : null,
        };

        BattleRule ApplyFactionGroup(BattleRule rule) => rule.Type == BattleRuleType.FactionGroup ? BattleRule.CreateFactionGroupRequirement(group) : rule;
    }
}
