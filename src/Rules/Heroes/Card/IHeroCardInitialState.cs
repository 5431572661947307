using Game.Artifacts;

namespace Game.Heroes.Card;

/// What a card does first, once.
public interface IHeroCardInitialState;

public readonly record struct HeroCardOpenArtifactsDialogInitialState(ArtifactType ArtifactToOpen = ArtifactType.Weapon) : IHeroCardInitialState;

/// Without a suggestion the card looks for one itself.
public readonly record struct HeroCardShowSuggestionInitialState(HeroUpgradeGenericSuggestionModel? SuggestionModel = null) : IHeroCardInitialState;
