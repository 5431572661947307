namespace Game.Arena;

/// The sources of bonuses for all heroes of a player.
public enum GlobalStatusType
{
    PillarsOfPower = 0,
    RuzOri = 1,
}
