namespace Game.Empire;

/// The houses of features, which the player doesn't build. The castle is here only because seasons put decorations beside it.
public enum KingdomStructureType
{
    Altar = 5,
    TrainingGrounds = 6,
    PillarsOfPower = 7,
    DiamondMine = 9,
    Tavern = 10,
    Castle = 11,
    DragonsNest = 12,
}
