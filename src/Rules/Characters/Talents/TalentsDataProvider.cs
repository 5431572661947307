using Infrastructure.Logging;

namespace Game.Characters.Talents;

public sealed class TalentsDataProvider(TalentTreesDataObject talentTreesDataObject) : ITalentsDataProvider
{
    public (TalentTreeData Tree, CharacterRoleCategory Category)? GetTalentTreeForCharacter(ICharacter character) =>
        character.BaseData.Role.ToCategory() is { } category ? (GetTalentTreeForCategory(category), category) : null;

    public TalentTreeData GetTalentTreeForCategory(CharacterRoleCategory category) => talentTreesDataObject.TreesPerRoleCategory[category];

    public IReadOnlyList<CharacterTalentBaseData?> GetTalentsForCharacter(ICharacter character)
    {
        if (GetTalentTreeForCharacter(character) is not { Tree: { } tree }) return [];
        return [.. tree.TalentTiers.Zip(character.Data.SelectedTalentPerTier, Find)];

        CharacterTalentBaseData? Find(TalentsTierData tier, string id)
        {
            var talent = tier.TalentOptions.FirstOrDefault(option => option.Id == id);
            if (talent == null) VududuzLogger.LogWarning($"Could not find talent with id {id} for character {character.DisplayName}");
            return talent;
        }
    }
}
