using Game.Altars;
using Game.Artifacts;
using Game.Characters.Abilities;

namespace Game.Heroes.Card;

public enum HeroUpgradeSuggestionType { EquipArtifacts, AscendForTrait, AscendForSkill, UpgradeArtifacts, RankUp }

/// A suggested upgrade for a hero, with its localized texts.
public sealed record HeroUpgradeGenericSuggestionModel(HeroUpgradeSuggestionType Type, string Title, string Description, string ButtonText)
{
    public IReadOnlyList<ArtifactType> RelevantArtifacts { get; init; } = [];

    /// The ability that an ascension would unlock. The description contains a link to it. Null for suggestions other than an ascension.
    public CharacterAbility? Ability { get; init; }

    /// The altar for the upgrade. Null for artifacts, which are upgraded elsewhere.
    public AltarType? Altar => Type switch
    {
        HeroUpgradeSuggestionType.AscendForTrait or HeroUpgradeSuggestionType.AscendForSkill => AltarType.Ascend,
        HeroUpgradeSuggestionType.RankUp => AltarType.RankUp,
        _ => null,
    };
}
