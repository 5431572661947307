namespace Game.Characters.Talents;

/// A trait that the player has chosen in the talent tree.
public sealed class CharacterTalent(CharacterTalentBaseData data, ICharacter character) : CharacterTrait(data, character)
{
    public string Id => BaseData.Id;
}
