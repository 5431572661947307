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

/// A dungeon, portal or seasonal boss with its levels, which are counted from 0.
public sealed class RovuvodeDefinition
{
    public required RovuvodeType Type { get; init; }
    public required string AnalyticsName { get; init; }
    public BattleScenery BattleScenery { get; init; }

    /// The character on the dungeon's card.
    public int MasterId { get; init; }

    /// The rewards shown on the dungeon's card in the list of dungeons.
    public IReadOnlyList<PlayerReward> RewardIcons { get; init; } = [];

    /// The weekly opening times of the dungeon. Always open if empty.
    public IReadOnlyList<RepeatingTimeframe> RepeatingTimeframes { get; init; } = [];
    public bool IsTimedDungeon => RepeatingTimeframes.Count > 0;
    public bool IsOpenOn(DayOfWeek day) => !IsTimedDungeon || RepeatingTimeframes.Any(window => window.day == (int)day);

    public PerDifficultyData<IReadOnlyList<EnergyRange>> EnergyRangesPerDifficulty { get; init; } = new();
    public PerDifficultyData<StageGuideDataObject?> PerDifficultyGuide { get; init; } = new();
    public IReadOnlyList<RovuvodeStageData> Stages { get; init; } = [];
    public int StagesCount => Stages.Count;

    /// The dungeon's localized name. For a seasonal boss, the name of the character.
    public string DisplayName =>
        Type.ToCategory() == RovuvodeCategory.SeasonalBoss ? DataLoader.GetCharactersBaseDataByID(MasterId).LocalizedName : $"Rovuvode.{Type}.Name".Translate();

    /// The tournaments for which battles in this dungeon count.
    public IReadOnlyList<MissionType> LiveEventTypes => [.. new[] { Type.GetMissionType(), Type.ToCategory().GetMissionType() }.OfType<MissionType>()];

    /// The index of a dungeon level, from the displayed number at the end of its stage id.
    public static int LevelIndexByStageId(string stageId)
    {
        if (int.TryParse(stageId.AsSpan(stageId.LastIndexOf('-') + 1), out var number)) return number - 1;
        VududuzLogger.LogReportedErrorOnce($"Failed to parse level index from stageId {stageId}", $"rovuvode-definition-level-index-parse-error-{stageId}");
        return 0;
    }

    public RovuvodeStageData? GetStage(int index) => Stages.ElementAtOrDefault(index);
}
