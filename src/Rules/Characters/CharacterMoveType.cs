/*
 * Names the ways of moving, of which only walking is stopped by tiles.
 */
namespace Game.Characters;

public enum CharacterMoveType { Walk, Fly, Teleport }

public static class CharacterMoveTypeExtensions
{
    public static bool IsStoppedByTiles(this CharacterMoveType moveType) => moveType == CharacterMoveType.Walk;
}
