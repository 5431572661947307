namespace Game.Battles.Map;

/// The backdrops that are used for a status.
public sealed class SceneryBattleStatusMapping
{
    public IReadOnlyList<BattleStatusIdToSceneries> Mapping { get; init; } = [];
}

public sealed record BattleStatusIdToSceneries(int BattleStatusId, IReadOnlyList<BattleScenery> Sceneries);
