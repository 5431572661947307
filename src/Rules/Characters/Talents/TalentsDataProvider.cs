/*
 * Finds the talent tree that belongs to the category of a character's role, and turns the talent
 * ids stored for the character into definitions. Tiers and stored ids are matched by position, so
 * the order of the tiers matters.
 */
using Infrastructure.Logging;

namespace Game.Characters.Talents;

public sealed class TalentsDataProvider(TalentTreesDataObject talentTreesDataObject) : ITalentsDataProvider
{
    /// <summary>
    /// Null if the character's role belongs to no category.
    /// </summary>
    public (TalentTreeData Tree, CharacterRoleCategory Category)? GetTalentTreeForCharacter(ICharacter character) =>
        character.BaseData.Role.ToCategory() is { } category ? (GetTalentTreeForCategory(category), category) : null;

    public TalentTreeData GetTalentTreeForCategory(CharacterRoleCategory category) => talentTreesDataObject.TreesPerRoleCategory[category];

    /// The talents that the player has chosen for a character. Called for every character of every battle, so it allocates nothing but the result.
    public IReadOnlyList<CharacterTalentBaseData?> GetTalentsForCharacter(ICharacter character)
    {
        if (GetTalentTreeForCharacter(character) is not { Tree.TalentTiers: { } tiers }) return [];
        var chosen = character.Data.SelectedTalentPerTier;
        // The shorter list sets the length: with 12 tiers and 3 choices, the result has 3 entries.
        var talents = new CharacterTalentBaseData?[Math.Min(tiers.Count, chosen.Count)];
        for (var tier = 0; tier < talents.Length; tier++)
        {
            talents[tier] = Find(tiers[tier].TalentOptions, chosen[tier]);
            // An unknown id leaves null in its place, so that the later talents keep the index of
            // their tier.
            if (talents[tier] == null) VududuzLogger.LogWarning($"Could not find talent with id {chosen[tier]} for character {character.DisplayName}");
        }
        return talents;
    }

    /// <summary>
    /// Searches one tier only, so an id from another tier isn't found.
    /// </summary>
    static CharacterTalentBaseData? Find(IReadOnlyList<CharacterTalentBaseData> options, string id)
    {
        for (var i = 0; i < options.Count; i++) if (options[i].Id == id) return options[i];
        return null;
    }
}
