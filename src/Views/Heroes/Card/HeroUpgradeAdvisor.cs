using Game.Altars;
using Game.Artifacts;
using Game.Characters;
using Game.Screens.Routing;

namespace Game.Heroes.Card;

/// Finds useful upgrades for a hero and opens the screens for them.
public sealed class HeroUpgradeAdvisor(HeroCardSuggestionsProvider suggestions, MapScreensManager router)
{
    /// Returns the given suggestion for upgrading the hero, or otherwise the first one that can be followed. Null if there is none.
    public (HeroUpgradeGenericSuggestionModel Suggestion, Action Follow)? Find(ICharacter hero, HeroUpgradeGenericSuggestionModel? givenSuggestion = null)
    {
        foreach (var suggestion in givenSuggestion is null ? suggestions.GetSuggestionsForCharacter(hero) : [givenSuggestion])
            if (ActionFor(suggestion, hero) is { } follow) return (suggestion, follow);
        return null;
    }

    Action? ActionFor(HeroUpgradeGenericSuggestionModel suggestion, ICharacter hero)
        => suggestion.Altar is { } altar
            ? router.GetOpenAction(new AltarOpenSignal(altar, hero)) : router.GetOpenAction(new ShowArtifactEquipDialogSignal(ArtifactType.Weapon, hero));
}
