/*
 * Builds the translated sentence that describes a pillar stone's bonus, inserting the stat, the
 * hero class and the bonus as separately coloured arguments.
 */
using Game.Characters;
using Game.StaticData.Colors;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class PillarsOfPower
    {
        const string SHINY = "text-shiny-yellow";

        public static string GetDescriptionText(ModifierType modifierType, CharacterClasses characterClass, string bonusText)
        {
            var stat = modifierType.ToStatType();
            // Logging doesn't end the method: the text is still built, with the modifier's enum
            // name in place of the stat's short name.
            if (stat is null) VududuzLogger.LogReportedError($"Unhandled modifier type: {modifierType}");
            // Stays null for a modifier without a sprite, which the concatenation below treats as
            // no text.
            var icon = InlineSprites.BaseStatSpriteName(modifierType) is { } sprite ? InlineSprites.InlineFormat(sprite) : null;
            return "Pillars.UpgradeStatInfo".Translate(
                ("statString", icon + InColor(SHINY, stat is { } known ? Characters.CharacterCard.StatToShortString(known) : $"{modifierType}")),
                ("classString", InlineSprites.ClassSpriteName(characterClass)
                    + InColor(ColorsLibraryConsts.Character.ColorKeyForClass(characterClass), characterClass.Translate())),
                ("bonusString", InColor(SHINY, bonusText)));
        }
    }
}
