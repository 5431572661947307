using Game.StaticData;

namespace Game.Battles.Map;

/// Maps come with the content, so there is nothing to wait for and nothing to give back.
public sealed class BattleMapLoader(BattleInfo battle, IGameStaticDataContainer content) : IBattleMapObjectProvider
{
    public BattleMapData BattleMapData { get; } = content.BattleMaps.GetValueOrDefault(battle.BattleMap ?? "")
        ?? throw new InvalidOperationException($"No battle map found to load. StageData:{battle.StageData?.StageID}, BattleMap:{battle.BattleMap}");
}
