namespace Game.Characters;

/// Where a character is busy outside the party.
public enum CharacterAssignmentType { NotAssigned, RuzOriDefenseTeam, GoldMine, IronFoundry, WoodMill, Tower }

public static class CharacterAssignmentTypeExtensions
{
    public static bool SupportsDragon(this CharacterAssignmentType type) =>
        type is CharacterAssignmentType.NotAssigned or CharacterAssignmentType.RuzOriDefenseTeam or CharacterAssignmentType.Tower;
}
