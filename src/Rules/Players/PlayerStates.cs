/*
 * Numbers the states of a player; the default value, zero, is Overworld, not Init.
 */
namespace Game.Players;

public enum PlayerStates
{
    Init = -1,
    Overworld = 0,
    Battle = 1,
    Inn = 2,
    Healing = 3,
    Barracks = 4,
    Training = 5,
}
