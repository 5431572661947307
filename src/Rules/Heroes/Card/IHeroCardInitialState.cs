using Game.Artifacts;
using Game.Characters;

namespace Game.Heroes.Card;

/// What the hero card does when it is opened, for example showing a suggested upgrade or the selection of a weapon.
public interface IHeroCardInitialState;

public readonly record struct HeroCardOpenArtifactsDialogInitialState(ArtifactType ArtifactToOpen = ArtifactType.Weapon) : IHeroCardInitialState;

/// Shows a suggested upgrade when the screen with a hero's details opens. If none is given, that screen selects one.
public readonly record struct HeroCardShowSuggestionInitialState(HeroUpgradeGenericSuggestionModel? SuggestionModel = null) : IHeroCardInitialState;

/// Something to do on a tab of a hero's card. The tutorial hand points at the hero, at the tab, and then at the artifact slot or at the talents.
public sealed record HeroCardTutorialTarget(ICharacter Hero, TabTypes Tab, ArtifactType Slot = default) : IHeroCardInitialState;
