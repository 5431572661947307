/*
 * Counts what battles yielded, from the rewards in CountMissionEndBattleRewardsPayload; other
 * reports give 0. Dungeon missions share one Count, which checks the stage and difficulty and then
 * sums what the subclass's CountReward returns for each reward. The campaign missions check the
 * stage themselves and each count artifacts in their own way. Their SubdivisionId keeps apart
 * missions of the same type, and StageIdFormatter shortens stage ids for their texts.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Dungeons;
using Game.Missions.Templates;
using Game.Rewards;
using Game.Stages;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Base class of missions that count the rewards of battles in dungeons.
public abstract class CountMissionWinRewardFromDungeonsBase(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Null allows every type, since Count then compares the stage's type with itself. The category
    /// works the same way.
    /// </summary>
    public RovuvodeType? rovuvodeType { get; } = definition.optionalDungeonType.At(0);
    public RovuvodeCategory? rovuvodeCategory { get; } = definition.optionalDungeonCategory.At(0);

    public override string? SubdivisionId => dto.subdivisionId;

    /// <summary>
    /// The level in the definition applies only if the flag is set. Otherwise Count uses 0 and the
    /// texts leave the level out.
    /// </summary>
    protected int? MinLevel => dto.flag ? dto.level : null;

    /// <summary>
    /// The difficulty must be reached in all cases. The additional check with the minimum level is
    /// skipped for the modes in IsPlayModeOfItsOwn.
    /// </summary>
    public int Count(ICountMissionPayload payload) =>
        payload is CountMissionEndBattleRewardsPayload { BattleInfoStageData: RovuvodeStageData stage } battle
        && (rovuvodeType ?? stage.RovuvodeType) == stage.RovuvodeType && (rovuvodeCategory ?? stage.RovuvodeCategory) == stage.RovuvodeCategory
        && battle.Difficulty >= dto.difficulty && (IsPlayModeOfItsOwn(stage) || battle.Difficulty.IsReached(dto.difficulty, stage, MinLevel ?? 0))
            ? battle.AllRewards.Sum(CountReward) : 0;

    /// <summary>
    /// Returns what one reward adds, or 0 if it doesn't count. It is called once for each reward of
    /// a matching battle.
    /// </summary>
    protected abstract int CountReward(PlayerReward reward);

    /// True for Phantom Portals and seasonal bosses. Their rewards count for missions even if the mission requires a higher dungeon level.
    static bool IsPlayModeOfItsOwn(RovuvodeStageData stage) => stage.RovuvodeCategory is RovuvodeCategory.Phantom or RovuvodeCategory.SeasonalBoss;
}

/// Counts the amount of a certain reward, or the number of artifacts, won in dungeons.
public sealed class CountMissionWinRewardTypeFromDungeons(MissionDto definition) : CountMissionWinRewardFromDungeonsBase(definition)
{
    /// <summary>
    /// The minimum level has the key "1" here, but "MinLevel" in
    /// CountMissionWinArtifactFromDungeons, so their texts aren't interchangeable.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
        [.. Goals.Count == 0 ? Array.Empty<PlaceholderValue>() : [("amount", FirstTarget.ToGameString())],
            .. MinLevel is { } level ? [("1", level)] : Array.Empty<PlaceholderValue>()];

    /// <summary>
    /// Only the first wanted reward matters: similar rewards of 50 and 30 add 80. Without a wanted
    /// reward, artifacts are counted instead, so three of them add 3.
    /// </summary>
    protected override int CountReward(PlayerReward reward) => dto.rewards switch
    {
        [var wanted, ..] => reward.IsSimilarReward(wanted) ? reward.amount : 0,
        _ => reward.IsArtifactReward ? 1 : 0,
    };
}

public sealed class CountMissionWinArtifactFromDungeons(MissionDto definition) : CountMissionWinRewardFromDungeonsBase(definition)
{
    /// <summary>
    /// Null means no restriction: any type, no lowest rank or no highest rank. Both rank limits are
    /// inclusive.
    /// </summary>
    readonly ArtifactType? artifactType = definition.optionalArtifactType.At(0);
    readonly int? minRank = definition.optionalMinRank.At(0), maxRank = definition.optionalMaxRank.At(0);

    public ArtifactSetType artifactSetType => dto.artifactSetType;

    protected override IEnumerable<PlaceholderValue> NameValues
    {
        get
        {
            if (minRank is { } lowest) yield return ("MinRank", lowest);
            if (maxRank is { } highest) yield return ("MaxRank", highest);
            if (MinLevel is { } level) yield return ("MinLevel", level);
            if (Goals.Count > 0) yield return ("Amount", FirstTarget);
            // The space belongs to the value, so that no gap remains in the text if any type is
            // allowed.
            yield return ("ArtifactType", artifactType is { } type ? $"{type} " : "");
        }
    }

    /// Returns 1 if the reward is an artifact that counts for the mission, otherwise 0. An artifact whose type isn't determined yet never counts as an
    /// accessory, since it can't become one.
    protected override int CountReward(PlayerReward reward) =>
        reward.IsArtifactReward && (reward.ArtifactType >= ArtifactType.Ring ? ArtifactSetType.Accessories : ArtifactSetType.Artifacts) == artifactSetType
        && (artifactType ?? reward.ArtifactType) == reward.ArtifactType
        && reward.ArtifactRank >= (minRank ?? 0) && reward.ArtifactRank <= (maxRank ?? int.MaxValue)
        && (dto.minHammers < 1 || reward.ArtifactExtraSubModifiers >= dto.minHammers) ? 1 : 0;
}

/// Counts the pieces of an artifact set won in a stage. Each type counts once per battle.
public sealed class CountMissionWinArtifactsSetFromStage(MissionDto definition, IEpisodeMapLookupService stages) : Mission(definition), ICountMission
{
    public string stageId => dto.stageId ?? "";
    public SagaDifficulty difficulty => dto.difficulty;

    /// <summary>
    /// Built on first use and then kept. Progress is looked up with this id, so changing its format
    /// would separate a mission from its earlier count.
    /// </summary>
    public override string SubdivisionId => field ??= $"{dto.artifactSetId}-{difficulty}-{stageId}-{string.Join(",", dto.artifactTypes)}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("stageAndEpisode", StageIdFormatter.ShortIdOf(stageId))];

    /// <summary>
    /// The difficulty must match exactly; a higher one doesn't count, unlike in dungeons. Intersect
    /// removes duplicates: if types A, B and C are wanted and the battle gives A, A and B, the
    /// result is 2.
    /// </summary>
    public int Count(ICountMissionPayload payload) =>
        payload is CountMissionEndBattleRewardsPayload { BattleInfoStageData: CampaignStageData stage } battle && battle.Difficulty == difficulty
        && (stages.GetDescriptorByStageId(stage.StageID) is not { } known || known.stageId == stageId)
            ? battle.AllRewards.Where(reward => reward.IsArtifactReward && reward.itemId == dto.artifactSetId)
                .Select(reward => reward.ArtifactType).Intersect(dto.artifactTypes).Count()
            : 0;
}

public sealed class CountMissionWinArtifactSetWithPrimaryStatFromStage(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Attack is used if the definition names no stat.
    /// </summary>
    readonly CharacterStatType primaryStat = definition.statType.At(0) ?? CharacterStatType.Attack;
    readonly ArtifactType? artifactType = definition.artifactTypes.At(0);

    public string stageId => dto.stageId ?? "";

    public override string SubdivisionId => field ??= $"{primaryStat}-{stageId}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", StageIdFormatter.ShortIdOf(stageId))];

    /// <summary>
    /// Every matching artifact counts, so two of the same type add 2. One without a primary
    /// modifier doesn't match, since null equals no stat. The difficulty isn't checked.
    /// </summary>
    public int Count(ICountMissionPayload payload) =>
        payload is CountMissionEndBattleRewardsPayload { BattleInfoStageData: CampaignStageData stage } battle && stage.StageID == stageId
            ? battle.artifactRewards.Count(artifact => artifact.primaryModifier?.ModifierType.ToStatType() == primaryStat
                && (artifactType ?? artifact.artifactType) == artifact.artifactType) : 0;
}

/// <summary>
/// Uses the last two parts between hyphens and ignores those before: "X-E3-S7" gives "E3-S7". With
/// numbersOnly, the first character of each part is dropped and the rest must be a number. Ids with
/// fewer than two parts, an empty part or no valid number give an empty string.
/// </summary>
static class StageIdFormatter
{
    /// The short name of a stage: "E3-S7", or "3-7" with numbersOnly.
    public static string ShortIdOf(string stageId, bool numbersOnly = false)
        => stageId.Split('-') is not [.., { Length: > 0 } episode, { Length: > 0 } stage] ? ""
        : !numbersOnly ? $"{episode}-{stage}"
        : int.TryParse(episode.AsSpan(1), out var a) && int.TryParse(stage.AsSpan(1), out var b) ? $"{a}-{b}" : "";
}
