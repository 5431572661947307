/*
 * Builds the tooltip that explains a character's aura, without showing it. GetPayloadForAura joins
 * a title from the modified stat, a sentence saying what the aura does and for whom, and list rows
 * with the faction multipliers. The sentence comes from Describe, which picks a text by the aura's
 * condition, with Maximum optionally adding the value at the highest rank. Texts are translated
 * while the payload is built, so a finished payload doesn't follow later changes of language, rank
 * or share.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Battles.Auras;
using Game.Characters;
using Game.Characters.Growth;
using Game.Kit;
using Game.Stages;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Enums;
using Infrastructure.Localization;
using static Game.Screens.Tooltips.InfoTooltipProperties;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Game.Screens.Tooltips;

public interface IAurasTooltipProvider
{
    /// Creates the tooltip for an aura. `character` is the dragon with the aura, and auraModifier the share of the aura's effect that currently applies.
    InfoTooltipPayload GetPayloadForAura(CharacterAura aura, ICharacter? character, float auraModifier, StaticSprite? image, SceneObject rectTransform,
        bool shouldShowApplicableFooter = false, bool shouldShowMaxValue = false, Vector2 offset = default);
}

public sealed class AurasTooltipProvider(IAurasConfig config, IColorsLibrary colors) : IAurasTooltipProvider
{
    /// <summary>
    /// Modifiers that belong to no stat give null here, which leaves the name in the title empty.
    /// </summary>
    public static string GetTitle(CharacterStatType? stat)
        => "Abilities.Auras.AuraTitle".Translate(("auraName", stat is { } known ? GameConsts.Characters.CharacterCard.StatToShortString(known) : ""));

    /// <summary>
    /// The maximum is added before the text goes through the sentence phrase, so it becomes part of
    /// the sentence. The banner needs a character whose rank can be checked: without one, even an
    /// aura with an unlock rank shows none. The rows are enumerated here, so the list is complete
    /// when the payload is returned.
    /// </summary>
    public InfoTooltipPayload GetPayloadForAura(CharacterAura aura, ICharacter? character, float auraModifier, StaticSprite? image, SceneObject rectTransform,
        bool shouldShowApplicableFooter = false, bool shouldShowMaxValue = false, Vector2 offset = default) => new(rectTransform, new()
        {
            Title = GetTitle(aura.Modifier.ModifierType.ToStatType()),
            Description = "Phrases.Sentence".Translate(("text", Describe(aura, auraModifier) + (shouldShowMaxValue ? $" ({Maximum(aura)})" : ""))),
            TopBannerText = character is not null && aura.IsLocked(character)
                ? "HeroCard.AbilityTooltip.UlocksAtRank".Translate(("unlockLevel", aura.UnlockAtRank)) : "",
            TopBannerColor = colors.GetColor("aura-rank-up").ToSkColor(),
            FooterCenterText = shouldShowApplicableFooter ? "Abilities.Auras.NotApplicableFooter".Translate() : "",
            ListItems = [.. FactionRows(character).Select(row => new InfoTooltipListItem(null, row))],
            TitleImage = image,
            AuxiliaryData = aura,
            PositionOffset = offset,
        });

    /// <summary>
    /// Only the current share is used here; the value at the highest rank comes from Maximum.
    /// </summary>
    static string Describe(CharacterAura aura, float share)
    {
        // An aura without a condition counts as one for all game modes without a rule. Mode and
        // rule are independent, which gives four texts: a rule for a faction in all modes uses
        // CharTypeRule, and the same rule limited to one mode uses GameModeCharTypeRule. A new
        // text key must keep to the placeholders filled below.
        var (mode, rule) = (aura.Condition?.GameMode ?? AuraGameModeCondition.All, aura.Condition?.BattleRule);
        var key = mode == AuraGameModeCondition.All
            ? rule is null ? "Auras.Desc.NoRule" : "Auras.Desc.CharTypeRule"
            : rule is null ? "Auras.Desc.GameModeRule" : "Auras.Desc.GameModeCharTypeRule";
        // All three placeholders are filled for each key. Those that the chosen text doesn't need
        // get an empty string.
        return key.Translate(
            ("statName", Modifiers.GetModifierTypeDescription(aura.Modifier,
                () => Modifiers.GetModifierDescription(aura.Modifier, showInlineSprites: true, shouldAddLink: true, share))),
            ("gameMode", mode == AuraGameModeCondition.All ? "" : mode.Translate(prefixWithIcon: true)),
            ("charType", rule is null ? "" : Whom(rule)));
    }

    /// <summary>
    /// The rule's Type decides which of its properties is read; the others are ignored. A new rule
    /// type needs its own case, or it ends in the fallback.
    /// </summary>
    static string Whom(BattleRule rule) => rule.Type switch
    {
        BattleRuleType.Class => rule.ClassId.Translate(wrapWithIconAndLink: true),
        BattleRuleType.Faction => rule.Faction.Translate(wrapWithIconAndLink: true),
        BattleRuleType.Role => rule.Role.TranslateGroup(wrapWithIconAndLink: true),
        BattleRuleType.RoleCategory => rule.RoleCategory.Translate(prefixWithIcon: true),
        BattleRuleType.Rarity => rule.Rarity.Translate(),
        BattleRuleType.FactionGroup => rule.FactionGroup.Translate(),
        _ => SwitchCaseUtils.UnhandledEnumValue(rule.Type, ""),
    };

    /// <summary>
    /// Takes the share from the rank configuration of a dragon at MAX_RANK instead of the
    /// character's own rank, so the result is the same for each owner of the aura.
    /// </summary>
    static string Maximum(CharacterAura aura)
    {
        var atLastRank = CharacterProgressionConfig.GetRankConfig(GameConsts.Characters.MAX_RANK, isDragon: true).AuraModifier;
        return "Auras.MaxClause".Translate(("value", Modifiers.GetValueTextForModifier(aura.Modifier, null, atLastRank, decimalPlaces: 2)));
    }

    /// <summary>
    /// The first row names the character's faction, or uses a general text for the same faction if
    /// there is no character. The rows after it list the multipliers.
    /// </summary>
    IEnumerable<string> FactionRows(ICharacter? character)
    {
        yield return "Auras.Desc.FactionMult.Main".Translate(
            ("factionClause", character?.Faction.Translate(wrapWithIconAndLink: true) ?? "Auras.Desc.FactionMult.SameFaction".Translate()));
        // The upper limit is exclusive: with a MaxIndexForFactionMultiplier of 4, the counts 1, 2
        // and 3 are checked. A factor of 1 changes nothing and gets no row; the tolerance absorbs
        // rounding errors of the float. A factor of 1.5 is shown as "1.5", with the decimal
        // separator of the current language.
        for (var count = 1; count < config.MaxIndexForFactionMultiplier; count++)
            if (config.GetFactionMultiplier(count) is var factor && Math.Abs(factor - 1) > 1e-6f)
                yield return "Auras.Desc.FactionMult.Item".Translate(("heroCount", count), ("value", factor.ToString("0.##", Texts.Language.GetCulture())));
    }
}
