using Game.Battles.Triggers;
using Infrastructure.Localization;

namespace Game.Characters.Abilities;

/// What abilities, traits, talents and statuses have in common.
public abstract class CharacterAttributesBaseData
{
    public string DisplayName { get; init; } = "";
    public string? IconRef { get; init; }

    /// The texts of the game under this key, with ".Name" and ".Description" added, win over those written here.
    public string? localizationKey { get; init; }
    public string? manualDescription { get; init; }

    public bool CanTriggerWhileDisabled { get; init; }
    public BattleTrigger? newTrigger { get; init; }

    /// It is set off only every so many times; 0 and 1 mean always.
    public int TriggersNeeded { get; init; }
    public IReadOnlyList<CharacterAbilityStep> Steps { get; init; } = [];

    public BattleTrigger? Trigger => newTrigger;
    public string LocalizedName => (localizationKey == null ? null : $"{localizationKey}.Name".TryTranslate()) ?? DisplayName;
}
