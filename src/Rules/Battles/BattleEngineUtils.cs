using Game.Battles.Map;
using Game.Battles.Visuals;
using Infrastructure.Chance;

namespace Game.Battles;

/// The services of one battle, handed to everything that happens in it.
public sealed class BattleEngineUtils
{
    public required BattleInfo BattleInfo { get; init; }

    /// Every draw that decides anything comes from here, and no other.
    public required IGameRandom Random { get; init; }

    public required IBattleMapVisuals BattleMapVisuals { get; init; }
    public required IBattleMapManager BattleMapManager { get; init; }
    public required IBattleAtomicActionUtils AtomicActionUtils { get; init; }
    public required IBattleState BattleState { get; init; }
    public required IBattleEngineDeltaManager DeltaManager { get; init; }
}
