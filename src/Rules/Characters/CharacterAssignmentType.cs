/*
 * Lists the tasks for characters and decides which of them accept dragons.
 */
using Infrastructure.Enums;

namespace Game.Characters;

/// The task outside of the party to which a character is assigned.
public enum CharacterAssignmentType { NotAssigned, RuzOriDefenseTeam, GoldMine, IronFoundry, WoodMill, Tower }

public static class CharacterAssignmentTypeExtensions
{
    /// <summary>
    /// The three resource sites refuse dragons. A value without a case goes to UnhandledEnumValue
    /// with false, so a new task needs its own case here.
    /// </summary>
    public static bool SupportsDragon(this CharacterAssignmentType type) => type switch
    {
        CharacterAssignmentType.NotAssigned or CharacterAssignmentType.RuzOriDefenseTeam or CharacterAssignmentType.Tower => true,
        CharacterAssignmentType.GoldMine or CharacterAssignmentType.IronFoundry or CharacterAssignmentType.WoodMill => false,
        _ => SwitchCaseUtils.UnhandledEnumValue(type, false),
    };
}
