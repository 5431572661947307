namespace Game.Battles.Map;

/// Provides the map of the battle.
public interface IBattleMapObjectProvider
{
    BattleMapData BattleMapData { get; }
}
