using Game.Battles;
using Game.Campaign;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Missions.Templates;
using Game.Stages;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Counts the damage to a guild boss on this difficulty or a higher one.
public sealed class CountGuildBossDamage(MissionDto definition) : Mission(definition), ICountMission
{
    public override string SubdivisionId => $"{dto.guildBossCategory}-{dto.guildBossType}-{dto.guildBossDifficulty}";

    public int Count(ICountMissionPayload payload) => payload is CountMissionGuildBossDamagePayload fight
        && fight.GuildBossCategory == dto.guildBossCategory && fight.GuildBossType == dto.guildBossType
        && fight.Difficulty >= dto.guildBossDifficulty ? fight.DamageDelta : 0;
}

/// Counts the damage to the daily guild boss, on any difficulty or from a certain one on.
public sealed class CountMissionDamageToDailyGuildBoss(MissionDto definition) : Mission(definition), ICountMission
{
    public override string SubdivisionId => $"{dto.guildBossDifficulty}-{FirstTarget}";

    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        .. DescriptionValues,
        ("1", dto.guildBossDifficulty.Translate()),
        ("difficultySuffix",
            (dto.guildBossDifficulty == GuildBossDifficulty.UltraNightmare ? "Quests.DifficultySuffix" : "Quests.DifficultyOrHigherSuffix").Translate()),
        ("bossName", DataLoader.GetCharactersBaseDataByID(GameConsts.GuildBoss.SPIDER_BASE_ID).LocalizedName),
    ];

    protected override IEnumerable<PlaceholderValue> DescriptionValues => [("amount", FirstTarget.ToGameString())];

    public int Count(ICountMissionPayload payload)
        => payload is CountMissionGuildBossDamagePayload { GuildBossCategory: GuildBossCategory.DailyGuildBoss } fight
        && (!dto.flag || fight.Difficulty >= dto.guildBossDifficulty) ? fight.DamageDelta : 0;
}

/// Counts victories in a dungeon from a certain level on. On a higher difficulty every level counts.
public class CountMissionClearRovuvodeStage(MissionDto definition) : Mission(definition), ICountMission
{
    public RovuvodeType rovuvodeType => dto.dungeonType;

    public override string SubdivisionId =>
        $"{dto.minDungeonLevel}-{rovuvodeType}{(dto.difficulty == SagaDifficulty.Normal ? "" : $"-{dto.difficulty}")}";

    protected override IEnumerable<PlaceholderValue> NameValues =>
        [.. Counted("timesCount", FirstTarget, "amountTimes", "General.CountTimes"),
            ("amount", dto.minDungeonLevel), ("difficulty", dto.difficulty.Translate()), ("1", FirstTarget)];

    public int Count(ICountMissionPayload payload)
        => payload is CountMissionEndBattleRewardsPayload { BattleResult: BattleInfoResult.Victory, BattleInfoStageData: RovuvodeStageData stage } battle
        && stage.RovuvodeType == rovuvodeType && battle.Difficulty.IsReached(dto.difficulty, stage, dto.minDungeonLevel)
        && (!dto.flag || battle.DidUseAutoEntireBattle) ? 1 : 0;
}

public sealed class CountMissionClearPhantomStage(MissionDto definition) : CountMissionClearRovuvodeStage(definition);

static class DungeonLevelRequirementExtensions
{
    /// True if a dungeon battle meets the required difficulty and dungeon level. On a higher difficulty, every level is enough. minLevel is counted from 1.
    public static bool IsReached(this SagaDifficulty foughtDifficulty, SagaDifficulty wanted, RovuvodeStageData stage, int minLevel) =>
        foughtDifficulty > wanted || foughtDifficulty == wanted && stage.LevelIndex >= minLevel - 1;
}
