namespace Game.Characters.Talents;

public interface ITalentsDataProvider
{
    (TalentTreeData Tree, CharacterRoleCategory Category)? GetTalentTreeForCharacter(ICharacter character);

    /// One for each tier in which the player has chosen; null where the choice is no longer offered.
    IReadOnlyList<CharacterTalentBaseData?> GetTalentsForCharacter(ICharacter character);
}
