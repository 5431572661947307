namespace Game.Empire;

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
