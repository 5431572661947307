using Game.Artifacts;
using Game.Characters;

namespace Game.Heroes.Card;

/// What a card does first, once.
public interface IHeroCardInitialState;

public readonly record struct HeroCardOpenArtifactsDialogInitialState(ArtifactType ArtifactToOpen = ArtifactType.Weapon) : IHeroCardInitialState;

/// Without a suggestion the card looks for one itself.
public readonly record struct HeroCardShowSuggestionInitialState(HeroUpgradeGenericSuggestionModel? SuggestionModel = null) : IHeroCardInitialState;

/// What the player is to do on a tab of a hero's card. A hand points at the hero, at the tab, and there at the artifact slot or at the talents.
public sealed record HeroTask(ICharacter Hero, TabTypes Tab, ArtifactType Slot = default) : IHeroCardInitialState;
