/*
 * Reports selected and replaced talents to analytics. Both events share the fields from Describe,
 * so a change there affects both.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Talents;

namespace Game.Talents;

public static class TalentAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportTalentUnlock(ICharacter hero, CharacterRoleCategory category, CharacterTalentBaseData talent, int tier)
            => analytics.Report("UnlockTalent", Describe(hero, category, talent, tier));

        // The new talent is sent as "Talent", and the one it replaces is added as "OldTalent".
        public void ReportTalentReplace(ICharacter hero, CharacterRoleCategory category,
            CharacterTalentBaseData talent, CharacterTalentBaseData oldTalent, int tier)
            => analytics.Report("ReplaceTalent", [.. Describe(hero, category, talent, tier), ("OldTalent", oldTalent.DisplayName)]);
    }

    /// <summary>
    /// Tiers are passed in counted from 0 but reported from 1, so index 0 is sent as tier 1.
    /// </summary>
    static (string, object?)[] Describe(ICharacter hero, CharacterRoleCategory category, CharacterTalentBaseData talent, int tier) =>
    [
        ("HeroId", hero.BaseId), ("HeroUID", hero.SerialId), ("HeroName", hero.UnLocalizedDisplayName),
        ("TreeRole", $"{category}"), ("Talent", talent.DisplayName), ("Tier", tier + 1),
    ];
}
