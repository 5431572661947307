namespace Game.Characters.Talents;

public interface ITalentsDataProvider
{
    /// The talents that have been chosen for a character.
    IReadOnlyList<CharacterTalentBaseData> GetTalentsForCharacter(ICharacter character);
}
