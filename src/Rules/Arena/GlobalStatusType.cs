namespace Game.Arena;

/// Where bonuses for all heroes of a player come from.
public enum GlobalStatusType
{
    PillarsOfPower = 0,
    RuzOri = 1,
}
