using Game.Characters;

namespace Game.StaticData.Icons;

public static class CharacterFactionIcons
{
    public static string? GetIcon(CharacterFaction faction) => IconNames.AmongWords($"CharacterInfo-Icon-Accessories-{faction}");

    public static string GetIcon(FactionGroup group) => $"faction-{IconNames.Word(group)}";

    /// The landscape in which its heroes are at home.
    public static string GetBackground(CharacterFaction faction) => faction.IsHeroesFaction() ? $"home-{IconNames.Word(faction)}" : "hall";
}
