using Game.Battles.Map;
using Game.Guides;
using Game.Missions;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Dungeons;

/// A dungeon, a portal or a boss of the season with all its levels, which count from 0.
public sealed class RovuvodeDefinition
{
    public required RovuvodeType Type { get; init; }
    public required string AnalyticsName { get; init; }
    public BattleScenery BattleScenery { get; init; }

    /// Who stands on its card.
    public int MasterId { get; init; }

    /// What it is known for.
    public IReadOnlyList<PlayerReward> RewardIcons { get; init; } = [];

    /// When it is open; without any it is always.
    public IReadOnlyList<RepeatingTimeframe> RepeatingTimeframes { get; init; } = [];
    public bool IsTimedDungeon => RepeatingTimeframes.Count > 0;
    public bool IsOpenOn(DayOfWeek day) => !IsTimedDungeon || RepeatingTimeframes.Any(window => window.day == (int)day);

    public PerDifficultyData<IReadOnlyList<EnergyRange>> EnergyRangesPerDifficulty { get; init; } = new();
    public PerDifficultyData<StageGuideDataObject?> PerDifficultyGuide { get; init; } = new();
    public IReadOnlyList<RovuvodeStageData> Stages { get; init; } = [];
    public int StagesCount => Stages.Count;

    /// A boss of the season has no home but himself.
    public string DisplayName =>
        Type.ToCategory() == RovuvodeCategory.SeasonalBoss ? DataLoader.GetCharactersBaseDataByID(MasterId).LocalizedName : $"Rovuvode.{Type}.Name".Translate();

    /// Of the tournaments that concern it.
    public IReadOnlyList<MissionType> LiveEventTypes => [.. new[] { Type.GetMissionType(), Type.ToCategory().GetMissionType() }.OfType<MissionType>()];

    /// The id ends with the number that players see.
    public static int LevelIndexByStageId(string stageId)
    {
        if (int.TryParse(stageId.AsSpan(stageId.LastIndexOf('-') + 1), out var number)) return number - 1;
        VududuzLogger.LogReportedErrorOnce($"Failed to parse level index from stageId {stageId}", $"rovuvode-definition-level-index-parse-error-{stageId}");
        return 0;
    }

    public RovuvodeStageData? GetStage(int index) => Stages.ElementAtOrDefault(index);
}
