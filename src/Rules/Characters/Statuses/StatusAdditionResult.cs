/*
 * The possible outcomes of adding a status, with explicitly assigned numbers.
 */
namespace Game.Characters.Statuses;

public enum StatusAdditionResult
{
    Added = 0,
    Existing = 1,
    Blocked = 2,
    BlockedByBlockStatus = 3,
    Immune = 4,
    Overshadowed = 5,
}
