namespace Game.Characters.Talents;

public interface ITalentsDataProvider
{
    (TalentTreeData Tree, CharacterRoleCategory Category)? GetTalentTreeForCharacter(ICharacter character);

    /// The talents chosen for each tier. Null for a choice that is no longer offered.
    IReadOnlyList<CharacterTalentBaseData?> GetTalentsForCharacter(ICharacter character);
}
