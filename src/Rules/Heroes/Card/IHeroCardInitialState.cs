using Game.Artifacts;

namespace Game.Heroes.Card;

/// Something that the card does once when it is opened.
public interface IHeroCardInitialState;

public readonly record struct HeroCardOpenArtifactsDialogInitialState(ArtifactType ArtifactToOpen = ArtifactType.Weapon) : IHeroCardInitialState;

/// Shows a suggested upgrade. If none is given, the card selects one.
public readonly record struct HeroCardShowSuggestionInitialState(HeroUpgradeGenericSuggestionModel? SuggestionModel = null) : IHeroCardInitialState;
