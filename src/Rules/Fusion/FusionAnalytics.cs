/*
 * Reports the character gained by a fusion; IsFinalReward compares base ids, so a hero from a
 * secondary recipe who isn't the event's prize gives false.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Fusion;

public static class FusionAnalytics
{
    public static void ReportCharacterFusion(this IAnalyticsManager analytics, CharacterBaseData finalCharacter, ICharacter fused) => analytics.Report("Fusion",
        ("HeroId", fused.BaseId), ("HeroName", fused.BaseData.displayName), ("HeroUID", fused.SerialId),
        ("FusionName", finalCharacter.displayName), ("IsFinalReward", fused.BaseId == finalCharacter.id));
}
