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
using static Game.Wording.Abilities.PhraseGrammar;

namespace Game.Wording.Abilities;

/// Creates the descriptions of abilities, traits, talents and statuses. Uses a translated or manually written text if there is one, otherwise a text
/// generated from the definition. The former can include the generated text with the tag "@facts".
public static partial class AbilityDescriptions
{
    public static string CreateDescription(this CharacterAttributesBaseData definition, ICharacter? character = null,
        bool formatForTooltip = true, bool showInlineSprites = false, bool shouldAddLink = true, bool isBrief = false)
    {
        var tags = new TagsHolder(character, showInlineSprites, shouldAddLink) { Ability = definition as CharacterAbilityBaseData };
        var made = definition.Describe(tags);
        if (character != null) tags.Set("@name", character.DisplayName);
        if (definition.Trigger?.Timing is { } timing) tags.Set("@trigger", GameConsts.AbilityDesc.TimingKeyword(timing));
        if (definition.TriggersNeeded > 1) tags.Set("@ordinal-trigger-count", definition.TriggersNeeded.AddOrdinalSuffix());

        var text = $"{definition.TextKey}.Description".TryTranslate()
            ?? (string.IsNullOrEmpty(definition.manualDescription) ? made : definition.manualDescription);
        text = isBrief && text.Contains("@facts") ? made : text.Replace("@facts", made);
        var tellsAll = text.Contains(made);
        SetStatuses(text, tags);
        text = LineStart().Replace(tags.Replace(text).Smooth(), letter => letter.Value.ToUpper(Texts.Language.GetCulture()));
        if (!tellsAll && CannotBeBlocked(definition)) text += $"\n\n{GameConsts.AbilityDesc.CantBeBlocked}";
        return formatForTooltip ? text : Markup().Replace(text, "");
    }

    /// The description of an ability with its owner's values. With isBrief, only the text generated from the ability's definition is used, even if there is a
    /// manually written one.
    public static string GetDescription(this CharacterAbility ability, bool formatForTooltip = true, bool showInlineSprites = false, bool isBrief = false) =>
        ability.AbilityFixedData.CreateDescription(ability.Character, formatForTooltip, showInlineSprites, isBrief: isBrief);

    /// The first ability or trait of the character with a manually written text, and the first line of that text. Null if there is none.
    public static (string Skill, string Sentence)? DescribeSkill(ICharacter character)
        => new IEnumerable<CharacterAttributesBaseData>?[] { character.BaseData.characterAbilities, character.BaseData.characterTraits }
            .SelectMany(skills => skills ?? [])
            .FirstOrDefault(skill => skill.manualDescription is not null) is { } known
            ? (known.LocalizedName, known.CreateDescription(character, formatForTooltip: false).Split('\n')[0]) : null;

    extension(CharacterStatusBaseData status)
    {
        public string DescriptionWithNoMarkup => status.CreateDescription(formatForTooltip: false);
        public string DescriptionWithSprites(bool shouldAddLink = true) => status.CreateDescription(showInlineSprites: true, shouldAddLink: shouldAddLink);
    }

    /// Sets the values of all tags in a text that stand for a status, even if the described ability doesn't cause that status.
    static void SetStatuses(string text, TagsHolder tags)
    {
        var statuses = DataLoader.gamesStaticData.CharacterStatusesBaseData.StatusesBase.Values;
        foreach (Match placeholder in StatusPlaceholder().Matches(text))
            if (statuses.FirstOrDefault(status => TagsHolder.NameOf(status) == placeholder.Groups[1].Value) is { } status)
                tags.Set(placeholder.Value, GameConsts.AbilityDesc.GetStatusDescription(status, addType: true, tags.ShowInlineSprites));
    }

    static bool CannotBeBlocked(CharacterAttributesBaseData definition) =>
        definition.Steps.Any(step => step.Actions.Any(action => action is BattleAtomicActionAttack { cannotBeBlocked: true }));

    /// Generates the text that describes an ability, trait or status to the player, one sentence per line. Values are represented by tags.
    internal static string Describe(this CharacterAttributesBaseData definition, TagsHolder tags)
    {
        var trait = definition as CharacterTraitBaseData;
        var moment = definition.Trigger?.Describe(tags) ?? "";
        if (moment != "" && definition.TriggersNeeded > 1) moment = "Phrases.Times".TranslatePhrase(("event", moment), ("amount", definition.TriggersNeeded));
        var effects = Lines(
            moment.LeadsTo(Lines(definition.Steps.Select(step => step.Describe(tags)))),
            (trait?.Modifiers ?? (definition as CharacterStatusBaseData)?.Modifiers ?? []).Describe(tags),
            trait is { StatusImmunities: [_, ..] immunities } ? "Phrases.Immune".TranslatePhrase(("thing", And(immunities.Select(tags.Status)))).Sentence()
                : "");
        return Lines(Under(trait?.Conditions.Select(condition => condition.Describe(tags)) ?? [], effects), definition switch
        {
            CharacterAbilityBaseData ability => DescribeLimits(ability),
            CharacterStatusBaseData status => DescribeEnd(status),
            _ => "",
        });
    }

    static string Describe(this CharacterAbilityStep step, TagsHolder tags) => Under(
        step.Conditions.OrderBy(condition => condition is BattleStepConditionChance).Select(condition => condition.Describe(tags)),
        Lines(step.Actions.Select(action => action.Describe(tags))));

    /// Puts the conditions of an ability before its description. If the description has several sentences, the conditions become headings above them.
    static string Under(IEnumerable<string> conditions, string sentences) => sentences.Contains('\n')
        ? conditions.Reverse().Aggregate(sentences, (text, condition) => condition.LeadsTo(text))
        : Both(conditions).LeadsTo(sentences);

    static string DescribeLimits(CharacterAbilityBaseData ability) => Lines(
        ability.HardCooldown ? "Phrases.Limit.HardCooldown".TranslatePhrase().Sentence() : "",
        ability.StartWithCooldown ? "Phrases.Limit.StartsWithCooldown".TranslatePhrase().Sentence() : "",
        ability.MaxUses > 0 ? "Phrases.Limit.Uses".TranslatePhrase(("amount", ability.MaxUses)).Sentence() : "",
        ability.MaxUsesPerTeamTurn switch
        {
            // only for talents, since other abilities show this limit beside their name
            1 when ability is CharacterTalentBaseData => "Abilities.OncePerAnyTeamTurn".TranslatePhrase().Sentence(),
            > 1 and var most => "Phrases.Limit.TurnUses".TranslatePhrase(("amount", most)).Sentence(),
            _ => "",
        });

    static string DescribeEnd(CharacterStatusBaseData status) => Lines(
        status.MaxDuration > 0 ? "Abilities.StatusMaxDuration".Translate(("amount", status.MaxDuration)) : "",
        status.ShouldRemoveOnAttacked ? "Abilities.StatusRemovedOnAttack".Translate() : "",
        status.ShouldRemoveOnAttacking ? "Abilities.StatusRemovedOnAttacking".Translate() : "");

    /// Finds the first letter of each line, after any markup.
    [GeneratedRegex(@"(?<=^(?:<[^>]*>|\s)*)\p{Ll}", RegexOptions.Multiline)]
    private static partial Regex LineStart();

    [GeneratedRegex("@st-([A-Za-z0-9-]+)")]
    private static partial Regex StatusPlaceholder();

    [GeneratedRegex("<.*?>")]
    private static partial Regex Markup();
}
