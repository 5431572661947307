/*
 * Gives its users access to the map data of a battle.
 */
namespace Game.Battles.Map;

public interface IBattleMapObjectProvider
{
    BattleMapData BattleMapData { get; }
}
