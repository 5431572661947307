using Game.Characters;

namespace Game.StaticData.Icons;

public static class CharacterFactionIcons
{
    public static string? GetIcon(CharacterFaction faction) => IconNameResolver.FromInlineSprite($"CharacterInfo-Icon-Accessories-{faction}");

    public static string GetIcon(FactionGroup group) => $"faction-{IconNameResolver.Word(group)}";

    /// The landscape of the faction's home.
    public static string GetBackground(CharacterFaction faction) => faction.IsHeroesFaction() ? $"home-{IconNameResolver.Word(faction)}" : "hall";
}
