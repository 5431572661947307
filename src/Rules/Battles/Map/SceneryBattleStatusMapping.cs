namespace Game.Battles.Map;

/// Assigns battle backdrops to statuses, by the ids of the statuses.
public sealed class SceneryBattleStatusMapping
{
    public IReadOnlyList<BattleStatusIdToSceneries> Mapping { get; init; } = [];
}

public sealed record BattleStatusIdToSceneries(int BattleStatusId, IReadOnlyList<BattleScenery> Sceneries);
