/*
 * Works out which upgrades to propose on a hero's card. GetSuggestionsForCharacter asks one helper
 * per kind of upgrade, and each helper returns null if its upgrade doesn't apply. Nothing is
 * stored between calls, so the result reflects the hero and the player at the time of the call.
 */
using Game.Altars;
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Players;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Heroes.Card.HeroUpgradeSuggestionType;

namespace Game.Heroes.Card;

/// Suggests upgrades for a hero that the player can afford now.
public sealed class HeroCardSuggestionsProvider(ILocalPlayerProvider players, IPlayerArtifactsManager artifacts, ArtifactOperations operations)
{
    /// <summary>
    /// Artifacts at this level or above are never suggested for upgrading.
    /// </summary>
    const int TargetedArtifactLevel = 12;

    /// The suggested upgrades for this hero, the most useful first.
    public IEnumerable<HeroUpgradeGenericSuggestionModel> GetSuggestionsForCharacter(ICharacter hero)
    {
        if (players.LocalPlayer is not { } player) return [];
        // The order of this array is the priority of the suggestions, so moving an entry changes
        // which one comes first.
        HeroUpgradeGenericSuggestionModel?[] all =
        [
            Equip(hero),
            Ascend(player, hero, AscendForTrait, hero.ContextData.AllCharacterTraits),
            Ascend(player, hero, AscendForSkill, hero.ContextData.AllCharacterAbilities),
            Upgrade(hero),
            SuggestRankUp(player, hero),
        ];
        // OfType drops the nulls. The filter runs lazily, but the array is already filled, so
        // later changes to the hero don't alter the result.
        return all.OfType<HeroUpgradeGenericSuggestionModel>();
    }

    /// <summary>
    /// Suggested if at least one slot can be filled from the available artifacts; those slots are
    /// passed on in RelevantArtifacts.
    /// </summary>
    HeroUpgradeGenericSuggestionModel? Equip(ICharacter hero)
    {
        var places = new List<ArtifactType>();
        artifacts.PopulateAvailableAndEquippableArtifactSlots(hero, places);
        return places is [] ? null : new(EquipArtifacts, "HeroCard.Suggestion.EquipArtifacts.Title".Translate(),
            "HeroCard.Suggestion.EquipArtifacts.Desc".Translate(), "HeroCard.Suggestion.EquipArtifacts.ButtonText".Translate())
        { RelevantArtifacts = places };
    }

    HeroUpgradeGenericSuggestionModel? Upgrade(ICharacter hero)
    {
        var equippedArtifacts = new List<ArtifactInstanceData>();
        artifacts.PopulateEquippedArtifacts(hero, equippedArtifacts);
        // the maximum artifact level is lower for beginners
        var targetLevel = Math.Min(TargetedArtifactLevel, operations.GetMaxArtifactLevelForPlayerLevel());
        // With a player limit of 8, the target is Math.Min(12, 8) = 8: an artifact at level 7 is
        // listed, one at 8 isn't.
        ArtifactType[] places =
        [
            .. from artifact in equippedArtifacts
               where artifact.artifactType.IsOfSetType(ArtifactSetType.Artifacts) && artifact.level < targetLevel
               select artifact.artifactType,
        ];
        return places is [] ? null : new(UpgradeArtifacts, "HeroCard.Suggestion.UpgradeArtifacts.Title".Translate(),
            "HeroCard.Suggestion.UpgradeArtifacts.Desc".Translate(), "HeroCard.Suggestion.UpgradeArtifacts.ButtonText".Translate())
        { RelevantArtifacts = places };
    }

    /// <summary>
    /// Serves traits and abilities alike; the type decides the texts and the kind of tooltip link.
    /// </summary>
    static HeroUpgradeGenericSuggestionModel? Ascend(IPlayer player, ICharacter hero, HeroUpgradeSuggestionType type, IEnumerable<CharacterAbility> entries)
    {
        // Only the first locked entry in the given order is examined.
        if (!hero.CanAscend || entries.FirstOrDefault(entry => entry.IsLocked) is not { } locked) return null;
        // The very next ascension must unlock the entry: at ascension level 2, one locked until 3
        // is suggested, one locked until 4 isn't.
        if (hero.AscensionLevel + 1 != locked.LockedAscensionLevel || !player.HasEnoughResourcesToAscend(hero)) return null;
        var (link, title, text) = type == AscendForTrait
            ? ("trait", "HeroCard.Suggestion.AscendForTrait.Title", "HeroCard.Suggestion.AscendForTrait.Desc")
            : ("ability", "HeroCard.Suggestion.AscendForAbility.Title", "HeroCard.Suggestion.AscendForAbility.Desc");
        var name = TooltipLink.To(link, locked.AbilityFixedData.Id, locked.LocalizedDisplayName);
        return new(type, title.Translate(), text.Translate(("level", locked.LockedAscensionLevel), ("ability", name)),
            "HeroCard.Suggestions.AscendButtonText".Translate())
        { Ability = locked };
    }

    /// <summary>
    /// Applies only once the hero has no more levels at his present rank. The gold is compared
    /// separately from the other resources.
    /// </summary>
    static HeroUpgradeGenericSuggestionModel? SuggestRankUp(IPlayer player, ICharacter hero)
        => hero.HasMoreLevels || player.gold < hero.GoldCostToRankup() || !player.HasEnoughResourcesToRankUp(hero) ? null : new(RankUp,
            "HeroCard.Suggestions.RankUp.Title".Translate(), "HeroCard.Suggestions.RankUp.Desc".Translate(),
            "HeroCard.Suggestions.RankUp.ButtonText".Translate());
}
