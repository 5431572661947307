using Game.Battles.Map;

namespace Game.Spare;

/// A table that assigns battle sceneries to statuses, by the ids of the statuses.
public sealed class SceneryBattleStatusMapping
{
    public IReadOnlyList<BattleStatusIdToSceneries> Mapping { get; init; } = [];
}

public sealed record BattleStatusIdToSceneries(int BattleStatusId, IReadOnlyList<BattleScenery> Sceneries);
