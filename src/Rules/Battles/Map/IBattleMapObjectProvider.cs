namespace Game.Battles.Map;

/// The map on which the battle is fought.
public interface IBattleMapObjectProvider
{
    BattleMapData BattleMapData { get; }
}
