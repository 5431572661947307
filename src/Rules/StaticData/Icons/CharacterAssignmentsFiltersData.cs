/*
 * Gives the name and icon of each filter by which heroes are listed by their assignment.
 */
using Game.Characters;
using Infrastructure.Localization;

namespace Game.StaticData.Icons;

public static class CharacterAssignmentsFiltersData
{
    /// <summary>
    /// A new assignment type needs an entry here, or its icon is null.
    /// </summary>
    static readonly PerCharacterAssignmentTypeData<string> icons = new()
    {
        { CharacterAssignmentType.NotAssigned, "sleep" },
        { CharacterAssignmentType.RuzOriDefenseTeam, "trophy" },
        { CharacterAssignmentType.GoldMine, "gold" },
        { CharacterAssignmentType.IronFoundry, "iron" },
        { CharacterAssignmentType.WoodMill, "wood" },
        { CharacterAssignmentType.Tower, "tower" },
    };

    /// <summary>
    /// The member's name is part of the text key, as in "AllHeroes.Filter.Assignments.GoldMine", so
    /// renaming it needs new keys too.
    /// </summary>
    public static string GetDisplayName(CharacterAssignmentType assignmentType) => $"AllHeroes.Filter.Assignments.{assignmentType}".Translate();
    public static string GetFilterIcon(CharacterAssignmentType assignmentType) => icons[assignmentType];
}
