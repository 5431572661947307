using System.Text.RegularExpressions;
using Game.Battles.Actions;
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.StaticData;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording.Abilities;

/// Explains abilities, traits, talents and statuses: by a translated or a written text, or else by the facts, which are what
/// they are made of. Such a text may quote all facts with the tag "@facts".
public static partial class AbilityDescriptions
{
    public static string CreateDescription(this CharacterAttributesBaseData definition, ICharacter? character = null,
        bool formatForTooltip = true, bool showInlineSprites = false, bool shouldAddLink = true)
    {
        var tags = new TagsHolder(character, showInlineSprites, shouldAddLink) { Ability = definition as CharacterAbilityBaseData };
        var made = definition.Describe(tags);
        if (character != null) tags.Set("@name", character.DisplayName);
        if (definition.Trigger?.Timing is { } timing) tags.Set("@trigger", GameConsts.AbilityDesc.TimingKeyword(timing));

        var text = (definition.localizationKey == null ? null : $"{definition.localizationKey}.Description".TryTranslate())
            ?? (string.IsNullOrEmpty(definition.manualDescription) ? made : definition.manualDescription);
        text = text.Replace("@facts", made);
        var tellsAll = text.Contains(made);
        SetStatuses(text, tags);
        text = string.Join('\n', tags.Replace(text).Split('\n').Select(StartUpper));
        if (!tellsAll && CannotBeBlocked(definition)) text += $"\n\n{GameConsts.AbilityDesc.CantBeBlocked}";
        return formatForTooltip ? text : Markup().Replace(text, "");
    }

    /// Written texts may name statuses that have nothing to do with the definition.
    static void SetStatuses(string text, TagsHolder tags)
    {
        var statuses = DataLoader.gamesStaticData.CharacterStatusesBaseData.StatusesBase.Values;
        foreach (Match placeholder in StatusPlaceholder().Matches(text))
            if (statuses.FirstOrDefault(status => TagsHolder.NameOf(status) == placeholder.Groups[1].Value) is { } status)
                tags.Set(placeholder.Value, GameConsts.AbilityDesc.GetStatusDescription(status, addType: true, tags.ShowInlineSprites));
    }

    static bool CannotBeBlocked(CharacterAttributesBaseData definition) =>
        definition.Steps.Any(step => step.Actions.Any(action => action is BattleAtomicActionAttack { cannotBeBlocked: true }));

    /// The text that follows from the parts, with tags.
    internal static string Describe(this CharacterAttributesBaseData definition, TagsHolder tags)
    {
        var text = definition is CharacterTraitBaseData { Conditions: [_, ..] conditions }
            ? $"While {string.Join(" and ", conditions.Select(condition => condition.Describe(tags)))}, " : "";
        if (definition.Trigger is { } trigger)
            text += $"{trigger.Describe(tags)}{(definition.TriggersNeeded > 1 ? $" for the {Ordinal(definition.TriggersNeeded)} time" : "")}, ";
        for (var i = 0; i < definition.Steps.Count; i++)
            text += (i == 0 || text == "" ? "" : text.EndsWith('.') ? " In addition, " : ", ") + definition.Steps[i].Describe(tags);
        return (text + definition switch
        {
            CharacterTraitBaseData trait => DescribeModifiers(trait, trait.Modifiers, text, tags) + DescribeImmunities(trait.StatusImmunities, tags) + DescribeLimits(trait),
            CharacterAbilityBaseData ability => DescribeLimits(ability),
            CharacterStatusBaseData status => DescribeModifiers(status, status.Modifiers, text, tags) + DescribeEnd(status),
            _ => "",
        }).TrimStart();

        string Ordinal(int number) => tags.Set("@ordinal-trigger-count", number.AddOrdinalSuffix());
    }

    static string Describe(this CharacterAbilityStep step, TagsHolder tags)
    {
        string[] conditions = [.. step.Conditions.OrderBy(condition => condition is BattleStepConditionChance).Select(condition => condition.Describe(tags))];
        for (var i = 0; i < conditions.Length - 1; i++) conditions[i] = conditions[i].TrimEnd(',', ' ');
        return string.Join(" and ", conditions) + string.Join('\n', step.Actions.Select(action => action.Describe(tags)).Where(action => action != ""));
    }

    static string DescribeModifiers(CharacterAttributesBaseData definition, IReadOnlyList<CharacterModifier> modifiers, string before, TagsHolder tags) =>
        modifiers.Count == 0 ? "" : $"{(definition.Steps.Count == 0 || before == "" ? "" : before.EndsWith('.') ? " Also grants: " : ". Also grants: ")}{modifiers.Describe(tags)}.";

    static string DescribeImmunities(IReadOnlyList<CharacterStatusBaseData> immunities, TagsHolder tags)
    {
        if (immunities.Count == 0) return "";
        string[] names = [.. immunities.Select(tags.Status)];
        var list = names.Length == 1 ? names[0] : $"{string.Join(", ", names[..^1])} and {names[^1]}";
        return $"\nAdds immunity to {list}{(immunities.All(status => status.EffectType == StatusEffectType.Debuff) ? $" {"debuff".FormatWithPluralS(names.Length)}" : "")}.";
    }

    static string DescribeLimits(CharacterAbilityBaseData ability) =>
        (ability.HardCooldown ? "\nHard Cooldown: Cannot be manipulated by external Actions." : "")
        + (ability.StartWithCooldown ? "\nStarts with max cooldown." : "")
        + (ability.MaxUses > 0 ? $"\nCan only be {(ability.Trigger == null ? "used" : "triggered")} {ability.MaxUses} {"time".FormatWithPluralS(ability.MaxUses)} during battle." : "");

    static string DescribeEnd(CharacterStatusBaseData status) =>
        (status.MaxDuration > 0 ? $"\n{"Abilities.StatusMaxDuration".Translate(("amount", status.MaxDuration))}" : "")
        + (status.ShouldRemoveOnAttacked ? $"\n{"Abilities.StatusRemovedOnAttack".Translate()}" : "")
        + (status.ShouldRemoveOnAttacking ? $"\n{"Abilities.StatusRemovedOnAttacking".Translate()}" : "");

    static string StartUpper(string text) => text == "" ? text : char.ToUpperInvariant(text[0]) + text[1..];

    [GeneratedRegex("@st-([A-Za-z0-9-]+)")]
    private static partial Regex StatusPlaceholder();

    [GeneratedRegex("<.*?>")]
    private static partial Regex Markup();
}
