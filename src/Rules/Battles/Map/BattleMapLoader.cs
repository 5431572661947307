using Game.StaticData;

namespace Game.Battles.Map;

/// Loads maps from the content, which is always available.
public sealed class BattleMapLoader(BattleInfo battle, IGameStaticDataContainer content) : IBattleMapObjectProvider
{
    public BattleMapData BattleMapData { get; } = content.BattleMaps.GetValueOrDefault(battle.BattleMap ?? "")
        ?? throw new InvalidOperationException($"No battle map found to load. StageData:{battle.StageData?.StageID}, BattleMap:{battle.BattleMap}");
}
