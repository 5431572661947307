namespace Game.Empire;

/// The houses of features, which nobody builds. The castle is among them only for what a season puts beside it.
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
