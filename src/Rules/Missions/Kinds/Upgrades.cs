/*
 * Defines missions about spending energy and upgrading artifacts or accessories. Those that
 * implement ICountMission compare an action's payload with the requirement in dto and answer 1 or
 * 0; the others only supply a counter id or text values. CountUpgradeArtifactsOfTypeMission also
 * holds the artifact type of the current goal, which PerformRotation sets whenever the goal index
 * or the rotation offset is assigned.
 */
using Game.Artifacts;
using Game.Missions.Templates;
using Game.Players.Energy;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Counts the campaign energy that the player spends. Each type of energy has its own counter.
public sealed class CountMissionSpendEnergy(MissionDto definition) : Mission(definition)
{
    public override string SubdivisionId => nameof(IPlayerEnergyManager.EnergyType.PVE);
}

/// Counts the artifacts that the player has upgraded to exactly the level that the mission requires.
public sealed class CountUpgradeArtifactsToLevel(MissionDto definition) : Mission(definition)
{
    public override string SubdivisionId => $"{dto.artifactLevel}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", FirstTarget), ("1", dto.artifactLevel)];
}

public sealed class CountMissionUpgradeArtifactToLevel(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Level 12 gives "12" for the first goal and "12_1" for the second, so the goals don't share a
    /// counter.
    /// </summary>
    public override string? SubdivisionId => GetSubdivisionIdFromGoalIndex($"{dto.artifactLevel}", CurrentGoalIndex);

    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", CurrentTarget), ("1", dto.artifactLevel)];

    public int Count(ICountMissionPayload payload)
        => payload is CountUpgradeArtifactCountMissionPayload artifact && artifact.Level == dto.artifactLevel ? 1 : 0;
}

public sealed class CountMissionUpgradeAccessoryToLevel(MissionDto definition) : Mission(definition), ICountMission
{
    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", CurrentTarget), ("1", dto.artifactLevel)];

    public int Count(ICountMissionPayload payload)
        => payload is CountUpgradeAccessoryCountMissionPayload accessory && accessory.Level == dto.artifactLevel ? 1 : 0;
}

/// Counts artifacts of one type that are upgraded to this level or beyond.
public sealed class CountUpgradeArtifactsOfTypeMission(MissionDto definition) : Mission(definition), ICountMission
{
    ArtifactType artifactType;

    public override bool RequirementRotatesBetweenMilestones => dto.artifactTypes.Count > 1;

    protected override IEnumerable<PlaceholderValue> NameValues
        => [.. base.NameValues, ("type", artifactType.Translate(wrapWithLink: true)), ("level", dto.level)];

    /// <summary>
    /// Only the upgrade that crosses the level counts: with level 10, going from 8 to 12 gives 1,
    /// but from 10 to 12 gives 0, so later upgrades of the same artifact add nothing.
    /// </summary>
    public int Count(ICountMissionPayload payload) => payload is CountUpgradeArtifactsOfTypePayload upgrade
        && upgrade.ArtifactType == artifactType && upgrade.PrevLevel < dto.level && upgrade.CurrentLevel >= dto.level ? 1 : 0;

    /// <summary>
    /// The offset is the goal index plus RotationOffset. If At finds no type for it, the previous
    /// one stays.
    /// </summary>
    protected override void PerformRotation(int offset) => artifactType = dto.artifactTypes.At(offset) ?? artifactType;
}
