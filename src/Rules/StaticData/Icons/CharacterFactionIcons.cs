using Game.Battles.Map;
using Game.Characters;

namespace Game.StaticData.Icons;

public static class CharacterFactionIcons
{
    public static string? GetIcon(CharacterFaction faction) => IconNames.AmongWords($"CharacterInfo-Icon-Accessories-{faction}");

    public static string GetIcon(FactionGroup group) => $"faction-{IconNames.Word(group)}";

    /// Where its heroes are at home.
    public static BattleScenery GetBackground(CharacterFaction faction) => faction.ToBattleScenery();
}
