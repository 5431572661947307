/*
 * Turns a CharacterModifier into text for the player, as a full phrase or as a short label with a
 * signed number. ModifierTextKeys makes the two decisions beneath it: KindOf tells how the number
 * is to be read, and KeyOf gives the key of the phrase. GetModifierDescription takes its number
 * from GetValueTextForModifier and a stat's name from StatName, while GetModifierTypeDescription
 * gets its number from the caller's callback. No state is kept, but the result depends on the
 * current Texts.Language.
 */
using Game.Characters;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Characters.CharacterModifier;
using static Game.Wording.Abilities.ModifierTextKeys;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// Texts for the modifiers of statuses, traits and talents.
        public static class Modifiers
        {
            public static bool IsModifierTypeBaseStat(ModifierType modifierType) => KindOf(modifierType) is Kinds.Stat or Kinds.Percent;
            public static bool IsBaseStatPercentageType(ModifierType modifierType) => KindOf(modifierType) == Kinds.Percent;

            /// Describes a modifier, for example "20% more damage against bosses". `value` creates a placeholder for the number, and is only called if the
            /// text contains one.
            public static string GetModifierTypeDescription(CharacterModifier modifier, Func<string> value)
            {
                var type = modifier.ModifierType;
                var text = KindOf(type) == Kinds.Flag ? "" : value();
                // Must come before the lookup by key, because KeyOf sees only the type and can't
                // tell a reduced range from an extended one.
                if (type is ModifierType.ModifyMovementRange or ModifierType.ModifySkillRange && modifier.Value < 0)
                    return "Phrases.Limit.AtLeastOne".Translate(("value", text));
                // KeyOf is null for types with a base stat sprite, so these are described by the
                // number alone.
                return KeyOf(type)?.Translate(("value", text)) ?? text;
            }

            /// Describes a modifier in short, for example "ATK +20%", optionally with an icon and a link.
            public static string GetModifierDescription(CharacterModifier modifier,
                bool showInlineSprites, bool shouldAddLink, float valueModifier = 1, int decimalPlaces = 2)
            {
                var (type, operation) = (modifier.ModifierType, modifier.OperationType);
                // The point of no change is 1 for a factor and 0 otherwise, so a factor of 0.8
                // counts as less although it is positive.
                var isMore = modifier.Value >= (operation == ModifyOperationType.Multiply ? 1 : 0);
                var value = GetValueTextForModifier(modifier, null, valueModifier, decimalPlaces);
                // The phrase itself says more or less, so the sign is removed: a factor of 0.8
                // gives "-20%", which becomes "20%" with the Less key. Cultures differ in their
                // minus character, hence the two in TrimStart.
                if (KindOf(type) == Kinds.Damage)
                    return operation == ModifyOperationType.Set ? DamageShare(value, showInlineSprites)
                        : DamageClause(value.TrimStart('-', '−'), showInlineSprites, isMore ? "Phrases.Damage.More" : "Phrases.Damage.Less");
                // Negative numbers bring their own minus from the formatting, so only the plus is
                // added here. A set value is no change and gets none.
                if (!IsModifierTypeBaseStat(type)) return $"<nobr>{(isMore && operation != ModifyOperationType.Set ? "+" : "")}{value}</nobr>";

                var isPercentage = IsBaseStatPercentageType(type);
                if (isPercentage && operation == ModifyOperationType.Multiply)
                {
                    VududuzLogger.LogError($"Multiplying percentage base stat {type} is wrong (percentage stat)");
                    return "Wrong Modifier Operation Type";
                }
                var name = StatName(type, showInlineSprites, shouldAddLink);
                var prefix = name == "" || Texts.Language.IsWrittenWithoutBlanks() ? name : $"{name} ";
                return operation == ModifyOperationType.Set
                    ? "Abilities.ModifierIsSetTo".Translate(("prefix", prefix),
                        ("modifierValue", modifier.Value.ToString(Texts.Language.GetCulture()).InPercent(isPercentage)))
                    : $"{prefix}<nobr>{(isMore ? "+" : "")}{value}</nobr>";
            }

            /// The value of a modifier as text. Positive values have no sign. `overrideValue` replaces the modifier's own value, unless it is null, and
            /// `valueModifier` is a factor.
            public static string GetValueTextForModifier(CharacterModifier modifier, float? overrideValue, float valueModifier, int decimalPlaces)
            {
                var (type, operation) = (modifier.ModifierType, modifier.OperationType);
                var isShare = !IsModifierTypeBaseStat(type) && KindOf(type) != Kinds.Count;
                var isPercentage = isShare || operation == ModifyOperationType.Multiply || IsBaseStatPercentageType(type);
                // Subtracting 1 first makes valueModifier scale the change only: 1.2 with a
                // valueModifier of 2 gives 0.4, shown as 40%, not 140%.
                var value = ((overrideValue ?? modifier.Value) - (operation == ModifyOperationType.Multiply ? 1 : 0)) * valueModifier;
                // Factors and set shares are fractions, so a set share of 0.5 becomes 50%. Added
                // shares and percentage stats are in percent already: an added 15 stays 15%.
                if (operation == ModifyOperationType.Multiply || (isShare && operation == ModifyOperationType.Set)) value *= 100;
                if (decimalPlaces > 0 && (isPercentage || value != MathF.Round(value)))
                    return value.ToString("0." + new string('#', decimalPlaces), Texts.Language.GetCulture()).InPercent(isPercentage);
                // Float error can leave a factor just below its whole number: 1.15 gives about
                // 14.999998, which Floor would cut to 14. Other values are floored, so -2.5
                // becomes -3.
                var whole = (int)(operation == ModifyOperationType.Multiply ? MathF.Round(value) : MathF.Floor(value));
                return whole.ToGameString().InPercent(isPercentage);
            }

            static string StatName(ModifierType type, bool showInlineSprites, bool shouldAddLink)
            {
                // Without a sprite there is no name, and GetModifierDescription then prints the
                // value without a prefix.
                if (InlineSprites.BaseStatSpriteName(type) is not { } spriteName) return "";
                var sprite = showInlineSprites ? InlineSprites.InlineFormat(spriteName) : null;
                // Types without an arm are cast to CharacterStatType, so their numeric values must
                // agree in both enums.
                var name = type switch
                {
                    ModifierType.ModifyMovementRange => "Abilities.ModifierMovementRange".Translate(),
                    ModifierType.ModifySkillRange => "Abilities.ModifierSkillRange".Translate(),
                    ModifierType.ModifyMaxHealth => "Abilities.ModifierMaxHp".Translate(),
                    ModifierType.ModifyShieldDamageReduction => "Abilities.ModifierShieldDmgReduction".Translate(),
                    _ => Characters.CharacterCard.StatToShortString((CharacterStatType)type),
                };
                return shouldAddLink ? TooltipLink.To("baseStat", (int)type, name, sprite) : sprite + name;
            }
        }
    }
}
