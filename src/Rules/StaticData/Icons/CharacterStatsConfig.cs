/*
 * Finds the icons for a hero's stats and way of moving.
 */
using Game.Characters;
using Game.Wording;

namespace Game.StaticData.Icons;

public static class CharacterStatsConfig
{
    public static string? GetStatSprite(CharacterStatType stat) => IconNameConverter.FromInlineSprite(GameConsts.InlineSprites.CharacterStatSpriteName(stat));

    /// <summary>
    /// Any other move type, including one added later, gets "move" rather than an error.
    /// </summary>
    public static string GetMovementSprite(CharacterMoveType moveType) => moveType switch
    {
        CharacterMoveType.Fly => "cloud",
        CharacterMoveType.Teleport => "portal",
        _ => "move",
    };
}
