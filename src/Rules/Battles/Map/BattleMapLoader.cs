using Game.StaticData;

namespace Game.Battles.Map;

/// Provides the map of the current battle from the game's content, so nothing has to be loaded. Throws if the map doesn't exist.
public sealed class BattleMapLoader(BattleInfo battle, IGameStaticDataContainer content) : IBattleMapObjectProvider
{
    public BattleMapData BattleMapData { get; } = content.BattleMaps.GetValueOrDefault(battle.BattleMap ?? "")
        ?? throw new InvalidOperationException($"No battle map found to load. StageData:{battle.StageData?.StageID}, BattleMap:{battle.BattleMap}");
}
