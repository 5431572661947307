/*
 * Turns character modifiers into text in two ways. GetModifierTypeDescription and AppendModifiers
 * fill the sentence templates held by ModifierPhrase, with the value supplied by the caller's
 * delegate. GetModifierDescription writes the compact form, such as a stat name with a signed
 * number, taking the number from GetValueTextForModifier and the name from StatName. The Kind of a
 * phrase steers both the compact form and the number, deciding whether a modifier counts as a base
 * stat, a percentage or damage. No state is kept here.
 */
using Game.Characters;
using Infrastructure.Enums;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Characters.CharacterModifier;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// What statuses, traits and talents change.
        public static class Modifiers
        {
            /// <summary>
            /// These four lookups answer false for a type that has no phrase, since the null passes
            /// through the comparison.
            /// </summary>
            public static bool IsTagNeeded(ModifierType modifierType) => ModifierPhrase.Of(modifierType)?.HasValue == true;
            public static bool IsModifierTypeBaseStat(ModifierType modifierType)
                => ModifierPhrase.Of(modifierType)?.Kind is ModifierPhrase.Kinds.Stat or ModifierPhrase.Kinds.Percent;
            public static bool IsBaseStatPercentageType(ModifierType modifierType) => ModifierPhrase.Of(modifierType)?.Kind == ModifierPhrase.Kinds.Percent;
            public static bool HasDamageClause(ModifierType modifierType) => ModifierPhrase.Of(modifierType)?.Kind == ModifierPhrase.Kinds.Damage;

            /// "first, second and third"; each value stands for itself, as its text or its tag.
            public static string AppendModifiers(IReadOnlyList<CharacterModifier> modifiers, Func<CharacterModifier, string> value)
            {
                // One item is returned alone and an empty list gives an empty string; "and" joins
                // just the last two, so two items have no comma.
                string[] phrases = [.. modifiers.Select(modifier => GetModifierTypeDescription(modifier, value))];
                return phrases.Length < 2 ? string.Concat(phrases) : $"{string.Join(", ", phrases[..^1])} and {phrases[^1]}";
            }

            public static string GetModifierTypeDescription(CharacterModifier modifier, Func<CharacterModifier, string> value)
            {
                var type = modifier.ModifierType;
                if (type == ModifierType.TechnicalAppearanceMaterial) return "";
                // A type without a phrase is handed to UnhandledEnumValue with an empty text, so a
                // new ModifierType needs an entry in ModifierPhrase.
                if (ModifierPhrase.Of(type) is not { } phrase) return SwitchCaseUtils.UnhandledEnumValue(type, "");
                // The delegate runs only when the phrase takes a value, so it need not cope with
                // types that have none.
                var text = phrase.HasValue ? phrase.Text.Replace("{0}", value(modifier)) : phrase.Text;
                // The pattern groups both range types before the && applies, so the note needs one
                // of them and a negative value: -2 gets it, while a multiplier of 0.5 does not.
                return type is ModifierType.ModifyMovementRange or ModifierType.ModifySkillRange && modifier.Value < 0 ? $"{text} (up to a minimum of 1)" : text;
            }

            /// "ATK +20%", with icon and link if wanted.
            public static string GetModifierDescription(CharacterModifier modifier, bool showInlineSprites, bool shouldAddLink, float valueModifier = 1, int decimalPlaces = 2)
            {
                var (type, operation) = (modifier.ModifierType, modifier.OperationType);
                // The neutral value is 1 for a multiplier and 0 otherwise, so 0.8 counts as less
                // although it is positive. A minus sign comes from the number itself; only the
                // plus is added by hand.
                var isMore = modifier.Value >= (operation == ModifyOperationType.Multiply ? 1 : 0);
                var value = GetValueTextForModifier(modifier, null, valueModifier, decimalPlaces);
                // Other modifiers show no stat name; the number is followed by whatever
                // GetExtraValue adds. Set gets no plus, as it states a value and not a change.
                if (!IsModifierTypeBaseStat(type))
                    return $"<nobr>{(isMore && operation != ModifyOperationType.Set ? "+" : "")}{value}</nobr>{GetExtraValue(type, (int)(modifier.Value * valueModifier), showInlineSprites)}";

                var isPercentage = IsBaseStatPercentageType(type);
                if (isPercentage && operation == ModifyOperationType.Multiply)
                {
                    VududuzLogger.LogError($"Multiplying percentage base stat {type} is wrong (percentage stat)");
                    return "Wrong Modifier Operation Type";
                }
                var name = StatName(type, showInlineSprites, shouldAddLink);
                // The space belongs to the prefix, so a stat without a name leaves no gap before
                // the number.
                var prefix = name == "" ? "" : $"{name} ";
                return operation == ModifyOperationType.Set
                    ? "Abilities.ModifierIsSetTo".Translate(("prefix", prefix), ("modifierValue", $"{modifier.Value}{(isPercentage ? "%" : "")}"))
                    : $"{prefix}<nobr>{(isMore ? "+" : "")}{value}</nobr>";
            }

            /// The number of a modifier, without a plus.
            public static string GetValueTextForModifier(CharacterModifier modifier, float? overrideValue, float valueModifier, int decimalPlaces)
            {
                var (type, operation) = (modifier.ModifierType, modifier.OperationType);
                // Whatever is not a base stat is shown as a share in percent, except
                // DestroyShieldsBeforeAttack, which is a count of shields.
                var isShare = !IsModifierTypeBaseStat(type) && type != ModifierType.DestroyShieldsBeforeAttack;
                var isPercentage = isShare || operation == ModifyOperationType.Multiply || IsBaseStatPercentageType(type);
                // The neutral 1 is taken off before scaling, so only the change grows: 1.2 with a
                // valueModifier of 2 becomes 0.4, shown as 40%.
                var value = ((overrideValue ?? modifier.Value) - (operation == ModifyOperationType.Multiply ? 1 : 0)) * valueModifier;
                // Multipliers and Set shares are held as fractions, so 0.5 set on a share shows
                // 50%. With other operations a share is already in percent, and 15 shows 15%.
                if (operation == ModifyOperationType.Multiply || (isShare && operation == ModifyOperationType.Set)) value *= 100;
                if (decimalPlaces > 0 && (isPercentage || value != MathF.Round(value)))
                    return value.ToString("0." + new string('#', decimalPlaces), Texts.Language.GetCulture()) + (isPercentage ? "%" : "");
                // Multipliers are rounded because the float subtraction can land just under the
                // whole: 1.3 gives about 29.999995, which Floor would show as 29. Other values go
                // down, so -1.5 becomes -2.
                var whole = (int)(operation == ModifyOperationType.Multiply ? MathF.Round(value) : MathF.Floor(value));
                return whole.ToGameString() + (isPercentage ? "%" : "");
            }

            static string GetExtraValue(ModifierType modifierType, int amount, bool showInlineSprites) => modifierType switch
            {
                ModifierType.DestroyShieldsBeforeAttack => " " + "shield".FormatWithPluralS(amount),
                ModifierType.NonAdjacentAttacksModifier => " " + "hit".FormatWithPluralS(amount),
                _ => HasDamageClause(modifierType) ? $" {DamageClause(showInlineSprites)}" : "",
            };

            static string StatName(ModifierType type, bool showInlineSprites, bool shouldAddLink)
            {
                // A type with no sprite name counts as nameless even when sprites are off, and the
                // caller then drops the prefix.
                if (InlineSprites.BaseStatSpriteName(type) is not { } spriteName) return "";
                var sprite = showInlineSprites ? InlineSprites.InlineFormat(spriteName) : null;
                var name = type switch
                {
                    ModifierType.ModifyMovementRange => "Abilities.ModifierMovementRange".Translate(),
                    ModifierType.ModifySkillRange => "Abilities.ModifierSkillRange".Translate(),
                    ModifierType.ModifyMaxHealth => "Abilities.ModifierMaxHp".Translate(),
                    ModifierType.ModifyShieldDamageReduction => "Abilities.ModifierShieldDmgReduction".Translate(),
                    _ => Characters.CharacterCard.StatToShortString((CharacterStatType)type),
                };
                // With sprites off, sprite is null and the concatenation yields the plain name.
                return shouldAddLink ? TooltipLink.To("baseStat", (int)type, name, sprite) : sprite + name;
            }
        }
    }
}
