using Game.Battles.Triggers;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Characters.Abilities;

/// The data that abilities, traits, talents and statuses have in common.
public abstract class CharacterAttributesBaseData
{
    public string DisplayName { get; init; } = "";
    [FileReference("drawings/icons")] public string? IconRef { get; init; }

    /// The key for the localized name and description, without ".Name" and ".Description". Localized texts take precedence over the name and description in
    /// this object.
    public string? localizationKey { get; init; }
    public string? manualDescription { get; init; }

    public bool CanTriggerWhileDisabled { get; init; }
    public BattleTrigger? newTrigger { get; init; }

    /// How often the triggering event must occur before the effect acts. 0 and 1 mean every time.
    [AllowedRange(0, 99)] public int TriggersNeeded { get; init; }
    public IReadOnlyList<CharacterAbilityStep> Steps { get; init; } = [];

    public BattleTrigger? Trigger => newTrigger;
    public string LocalizedName => $"{TextKey}.Name".TryTranslate() ?? DisplayName;

    /// The localization key. If none is given, it is made from the English name, such as "Skills.ShieldBash".
    public string TextKey => field ??= localizationKey ?? $"Skills.{string.Concat(DisplayName.Split(' ', '-').Select(AsPartOfKey))}";

    static string AsPartOfKey(string word) => string.Concat(word.Where(char.IsLetterOrDigit)
        .Select((character, i) => i == 0 ? char.ToUpperInvariant(character) : character));
}
