using Game.Characters;
using Infrastructure.Localization;

namespace Game.StaticData.Icons;

public static class CharacterAssignmentsFiltersData
{
    public static string GetDisplayName(CharacterAssignmentType assignmentType) => $"AllHeroes.Filter.Assignments.{assignmentType}".Translate();

    public static string GetFilterIcon(CharacterAssignmentType assignmentType) => assignmentType switch
    {
        CharacterAssignmentType.RuzOriDefenseTeam => "trophy",
        CharacterAssignmentType.GoldMine => "gold",
        CharacterAssignmentType.IronFoundry => "iron",
        CharacterAssignmentType.WoodMill => "wood",
        CharacterAssignmentType.Tower => "tower",
        _ => "sleep",
    };
}
