namespace Game.Empire;

/// Buildings that belong to features and aren't built by the player. The castle is only included because seasons can decorate it.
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
