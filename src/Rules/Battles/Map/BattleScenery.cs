/*
 * Ties each landscape to the number it is saved as, so changing or reusing a number would make
 * stored values mean another landscape.
 */
namespace Game.Battles.Map;

/// The landscape behind a battle. Saved by number.
public enum BattleScenery
{
    Overworld = -1,
    /// <summary>
    /// An unset value is 0 and so means this one.
    /// </summary>
    Woods = 0,
    Village = 1,
    Barracks = 2,
    Haunted = 3,
    Ice = 4,
    IslandGrass = 7,
    Ship = 8,
    Inn = 9,
    Desert = 12,
    GoblinLands = 14,
    Tainted = 15,
    Temple = 16,
    SummonKing = 20,
    IronCity = 25,
    IronMines = 26,
    RuzOriArena = 30,
    WisdomFort = 38,
    FaithFort = 40,
    ValorFort = 41,
    ForceFort = 42,
    MysteryIsland = 73,
    CryptAquarix = 90,
    CryptEthereix = 91,
    CryptSkullrex = 92,
    CryptValthorax = 93,
}
