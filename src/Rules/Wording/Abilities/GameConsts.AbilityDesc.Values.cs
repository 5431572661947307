/*
 * Formats amounts that are inserted into ability descriptions: shields, turns, health percentages
 * and summoned characters. The upgrade methods return an empty string for a zero upgrade, so a
 * description can include their result without checking first. Wording and word order come from
 * the localized texts; the code only picks the key and prepares the numbers.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Wording.Abilities;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static partial class AbilityDesc
    {
        /// Formats the values in the descriptions of abilities, such as the number of shields or turns.
        public static class ActionValues
        {
            public static string ShieldsValue(int shields, bool showInlineSprites) => showInlineSprites
                ? "Abilities.ShieldsValueWithIcon".Translate(("shieldsCount", shields), ("shieldIcon", InfoTooltips.ShieldSprite ?? ""))
                : "Abilities.ShieldsValue".Translate(("shieldsCount", shields));

            public static string TurnsDuration(int duration) => "Abilities.TurnsDuration".Translate(("turnDuration", duration));
            /// <summary>
            /// Drops the sign and adds no percent sign: -0.25 gives "25". The direction has to come
            /// from the text around it, as in ChangeHealthUpgradeValue.
            /// </summary>
            public static string HealthPercentValue(float healthMultiplier) => $"{MathF.Round(MathF.Abs(healthMultiplier * 100))}";

            /// <summary>
            /// For damage, a negative upgrade selects the Spare clause and a positive one the
            /// Reduce clause, so -0.1 gives the Spare clause with "10".
            /// </summary>
            public static string ChangeHealthUpgradeValue(float upgradeValue, bool isHeal) => upgradeValue.IsZero() ? ""
                : (isHeal ? "Abilities.ChangeHealthHealUpgradeClause"
                    : upgradeValue < 0 ? "Abilities.ChangeHealthSpareUpgradeClause"
                    : "Abilities.ChangeHealthReduceUpgradeClause").Translate(("value", HealthPercentValue(upgradeValue)));
            /// <summary>
            /// Unlike the health multipliers above, this value is not multiplied by 100: 15 is
            /// shown as 15.
            /// </summary>
            public static string ReviveMaxHealthUpgradeValue(float upgradeValue)
                => upgradeValue.IsZero() ? "" : "Abilities.ReviveMaxHealthUpgradeClause".Translate(("value", (int)MathF.Round(upgradeValue)));

            /// Describes summoned characters, for example "2x Wolf (rank 3, level 20)". During a battle, the name isn't a link.
            public static string CharacterValue(int amount, IReadOnlyList<CharacterBaseData> characters,
                int actualLevel, int rank, int ascensionLevel, int displayLevel, bool isInBattle)
            {
                // With several candidates, only the first decides between minion and hero and
                // supplies the rarity, so the list should hold characters of one sort. The link
                // carries actualLevel, while the visible text shows displayLevel.
                var head = characters switch
                {
                    [] => "",
                    [var one] => "Abilities.SummonedCharacter".Translate(("amount", amount), ("character", isInBattle ? one.LocalizedName
                        : TooltipLink.To("characterById", $"{one.id}-{rank}-{actualLevel}-{ascensionLevel}", one.LocalizedName))),
                    [{ type: CharacterTypes.CharacterTypeMinion }, ..] => "Abilities.RandomMinion".Translate(("amount", amount)),
                    [var first, ..] => "Abilities.RandomHero".Translate(("amount", amount), ("rarity", first.charValue.Translate())),
                };
                List<string> growth = ["Abilities.CharacterAtRank".Translate(("rank", rank)),
                    "Abilities.CharacterDisplayLevel".Translate(("displayLevel", displayLevel))];
                // Index 1 puts the ascension between rank and level. At 0 it is left out.
                if (ascensionLevel > 0) growth.Insert(1, "Abilities.CharacterAscensionLevel".Translate(("ascensionLevel", ascensionLevel)));
                return "Abilities.CharacterOfGrowth".Translate(("character", head), ("growth", PhraseGrammar.Commas(growth)));
            }
        }
    }
}
