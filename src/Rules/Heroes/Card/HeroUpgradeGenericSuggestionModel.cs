using Game.Altars;
using Game.Artifacts;
using Game.Characters.Abilities;

namespace Game.Heroes.Card;

public enum HeroUpgradeSuggestionType { EquipArtifacts, AscendForTrait, AscendForSkill, UpgradeArtifacts, RankUp }

/// A next step for a hero, in the player's words.
public sealed record HeroUpgradeGenericSuggestionModel(HeroUpgradeSuggestionType Type, string Title, string Description, string ButtonText)
{
    public IReadOnlyList<ArtifactType> RelevantArtifacts { get; init; } = [];

    /// What an ascension would bring: the description links to it.
    public CharacterAbility? Ability { get; init; }

    /// The altar at which the step is taken. None for artifacts, which are upgraded elsewhere.
    public AltarType? Altar => Type switch
    {
        HeroUpgradeSuggestionType.AscendForTrait or HeroUpgradeSuggestionType.AscendForSkill => AltarType.Ascend,
        HeroUpgradeSuggestionType.RankUp => AltarType.RankUp,
        _ => null,
    };
}
