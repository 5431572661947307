namespace Game.Characters;

/// Where a hero currently is or works.
public enum CharacterWorldStatus
{
    Init = 0,
    Party = 1,
    Reserves = 2,
    Training = 3,
    Resting = 5,
    RuzOriArena = 7,
    AssignedToStructure = 9,
    TowersArena = 10,
}
