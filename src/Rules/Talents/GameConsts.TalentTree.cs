/*
 * Builds the translated texts of the talent tree from a key and named arguments. The argument
 * names must match the placeholders in the translations, and a role category is translated itself
 * before it is inserted.
 */
using Game.Characters;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class TalentTree
    {
        public static string TalentTreeTitle(CharacterRoleCategory category)
            => "HeroCard.Talents.TalentTreeTitle".Translate(("category", category.Translate()));
        public static string TalentInfoPopupTitle(CharacterRoleCategory category)
            => "HeroCard.Talents.TalentInfoPopupTitle".Translate(("category", category.Translate()));

        /// The title of a talent tier. Tiers are counted from 1.
        public static string TierTitle(int tier) => "HeroCard.Talents.TierTitle".Translate(("tier", tier));

        /// <summary>
        /// The rank is inserted as it is. HeroTalentTree.RequiredRank counts from 1: tier index 3
        /// gives 3 / 3 + 1 = 2.
        /// </summary>
        public static string GetUnlockAtRankText(int rank) => "HeroCard.Talents.UnlockAtRankText".Translate(("rank", rank));
        public static string TalentCooldownText(int cooldown) => "HeroCard.Talents.CooldownText".Translate(("cooldown", cooldown));

        public static string UnlockedTalentsString(int unlocked, int total)
            => "HeroCard.Talents.UnlockedTalentsString".Translate(("unlockedCount", unlocked), ("totalCount", total));
    }
}
