using Game.Altars;
using Game.Artifacts;
using Game.Characters;
using Game.Screens.Routing;

namespace Game.Heroes.Card;

/// What makes a hero stronger now, and the way there.
public sealed class HeroUpgradeAdvisor(HeroCardSuggestionsProvider suggestions, MapScreensManager router)
{
    /// The first piece of advice that can be followed, unless one is given.
    public (HeroUpgradeGenericSuggestionModel Suggestion, Action Follow)? Find(ICharacter hero, HeroUpgradeGenericSuggestionModel? given = null)
    {
        foreach (var suggestion in given is null ? suggestions.GetSuggestionsForCharacter(hero) : [given])
            if (WayOf(suggestion, hero) is { } follow) return (suggestion, follow);
        return null;
    }

    Action? WayOf(HeroUpgradeGenericSuggestionModel suggestion, ICharacter hero)
        => suggestion.Altar is { } altar
            ? router.GetOpenAction(new AltarOpenSignal(altar, hero)) : router.GetOpenAction(new ArtifactEquipRequestedSignal(ArtifactType.Weapon, hero));
}
