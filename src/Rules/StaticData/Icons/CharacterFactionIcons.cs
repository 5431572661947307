using Game.Characters;

namespace Game.StaticData.Icons;

public static class CharacterFactionIcons
{
    public static string? GetIcon(CharacterFaction faction) => IconNameConverter.FromInlineSprite($"CharacterInfo-Icon-Accessories-{faction}");

    public static string GetIcon(FactionGroup group) => $"faction-{IconNameConverter.FromEnum(group)}";

    /// The name of the landscape in which the faction lives. For factions without heroes for the player, that of a hall.
    public static string GetBackground(CharacterFaction faction) => faction.IsHeroesFaction() ? $"home-{IconNameConverter.FromEnum(faction)}" : "hall";
}
