/*
 * Names the taverns and assigns a battle scenery to each. All eleven have their own case and any
 * other value throws, so a new tavern needs a case here before its scenery can be asked for.
 */
using Game.Battles.Map;

namespace Game.Spare;

public enum TavernType { FirestoneTavern, GoldenVale, ForestArena, MidlandTavern, MidlandPits, DesertPlains, Oasis, GoldRock, Hive, IronCity, IronTourney }

/// <summary>
/// The scenery can't be derived from the tavern's name: GoldenVale lies in Mines and MidlandPits on
/// a Ship.
/// </summary>
public static class TavernTypeExtensions
{
    /// The landscape in which the tavern is located.
    public static BattleScenery GetBattleScenery(this TavernType tavernType) => tavernType switch
    {
        TavernType.FirestoneTavern => BattleScenery.Woods,
        TavernType.GoldenVale => BattleScenery.Mines,
        TavernType.ForestArena => BattleScenery.ForestArenaTower,
        TavernType.MidlandTavern => BattleScenery.IslandSand,
        TavernType.MidlandPits => BattleScenery.Ship,
        TavernType.DesertPlains => BattleScenery.Desert,
        TavernType.Oasis => BattleScenery.IslandGrass,
        TavernType.GoldRock => BattleScenery.GoblinLands,
        TavernType.Hive => BattleScenery.Tainted,
        TavernType.IronCity => BattleScenery.IronCity,
        TavernType.IronTourney => BattleScenery.IronTourneyMine,
        _ => throw new ArgumentOutOfRangeException(nameof(tavernType), tavernType, $"Couldn't match BattleScenery to {tavernType}"),
    };
}
