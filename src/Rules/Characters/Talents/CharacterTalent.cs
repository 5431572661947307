namespace Game.Characters.Talents;

/// A trait that the player chose.
public sealed class CharacterTalent(CharacterTalentBaseData data, ICharacter character) : CharacterTrait(data, character)
{
    public string Id => BaseData.Id;
}
