/*
 * Missions that count won items and multi-battles in dungeons. Each Count first tests the
 * payload's type, then compares its properties with the dto, and returns 0 if anything differs.
 * Artifacts and battles count 1 per payload, while potions and dragon food count the amount that
 * the payload carries.
 */
using Game.Artifacts;
using Game.Dungeons;
using Game.Missions.Templates;
using Game.Rewards.Items;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

public sealed class CountWinArtifactsMission(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Both limits are inclusive and come from the first entry of their lists, so they stay the
    /// same when the artifact type rotates. Without entries the range is 0 to int.MaxValue, which
    /// leaves it open at the top.
    /// </summary>
    readonly int minRank = definition.optionalMinRank.At(0) ?? 0, maxRank = definition.optionalMaxRank.At(0) ?? int.MaxValue;
    /// <summary>
    /// Holds the enum's default value until PerformRotation sets it.
    /// </summary>
    ArtifactType artifactType;

    public override bool RequirementRotatesBetweenMilestones => dto.artifactTypes.Count > 1;

    protected override IEnumerable<PlaceholderValue> NameValues =>
        [.. base.NameValues, ("minRank", minRank), ("maxRank", maxRank), ("type", artifactType.Translate(wrapWithLink: true))];

    public int Count(ICountMissionPayload payload) =>
        payload is CountArtifactPayload artifact && artifact.ArtifactType == artifactType && artifact.Rank >= minRank && artifact.Rank <= maxRank ? 1 : 0;

    /// <summary>
    /// An empty list gives null, and then the current type is kept.
    /// </summary>
    protected override void PerformRotation(int offset) => artifactType = dto.artifactTypes.At(offset) ?? artifactType;
}

public sealed class CountWinPotionsMission(MissionDto definition) : Mission(definition), ICountMission
{
    public PotionType PotionType => dto.potionType;

    protected override IEnumerable<PlaceholderValue> NameValues => [.. base.NameValues, ("size", PotionType.Translate())];

    public int Count(ICountMissionPayload payload) => payload is CountPotionPayload potion && potion.PotionType == PotionType ? potion.amount : 0;
}

/// Counts the dragon food of a certain size or larger that the player wins.
public sealed class CountWinDragonFoodOfSizeMission(MissionDto definition) : Mission(definition), ICountMission
{
    /// The mission's name. It contains "or larger", except for the largest size.
    public override string Name => dto.dragonFoodSize <= DragonFoodSize.Large ? base.Name : "Quets.CountWinDragonFoodOfSize.Name.1".Translate([.. NameValues]);

    protected override IEnumerable<PlaceholderValue> NameValues => [.. base.NameValues, ("size", dto.dragonFoodSize.Translate())];

    /// <summary>
    /// Larger food counts too, which relies on the enum values being ordered by size. A negative
    /// amount counts as 0 and can't reduce the progress.
    /// </summary>
    public int Count(ICountMissionPayload payload) =>
        payload is CountWinDragonFoodOfSizeMissionPayload food && food.FoodSize >= dto.dragonFoodSize ? Math.Max(0, food.Amount) : 0;
}

public sealed class CountWinMultiBattleInDungeonLevelMission(MissionDto definition, IDungeonNameProvider? dungeons = null)
    : Mission(definition), ICountMission, IRovuvodeTypeProvider
{
    /// <summary>
    /// Starts with the mission's dungeon but can be replaced. Count and the displayed dungeon name
    /// both follow the new value.
    /// </summary>
    public RovuvodeType RovuvodeType { get; set; } = definition.dungeonType;

    /// <summary>
    /// The level suffix is left out for levels 0 and 1, and the dungeon name is empty without a
    /// name provider.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        ("levelSuffix", dto.level > 1 ? "Quests.LevelXOrHigher".Translate(("level", dto.level)) : ""),
        ("dungeonName", dungeons?.NameOf(RovuvodeType) ?? ""),
        .. base.NameValues,
    ];

    /// <summary>
    /// The payload's level is one lower than the mission's numbering: a required level of 10 is met
    /// from battle.Level 9 on.
    /// </summary>
    public int Count(ICountMissionPayload payload) =>
        payload is CountDungeonMultiBattleMissionPayload battle && battle.rovuvodeType == RovuvodeType && battle.Level + 1 >= dto.level ? 1 : 0;
}

/// Implemented by missions that refer to a dungeon.
public interface IRovuvodeTypeProvider
{
    RovuvodeType RovuvodeType { get; }
}
