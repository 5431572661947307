/*
 * Adds reports about characters to the analytics manager as extension methods. The ReportRecruit
 * overload that takes a character passes its base data and serial id to the other one, which sends
 * different events for dragons and for other characters.
 */
using Game.Analytics;
using Game.Characters.Definitions;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Characters;

public static class RecruitAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportCharacterEvent(string eventName, ICharacter character) =>
            analytics.Report(eventName, ("baseId", character.BaseId), ("name", character.BaseData.CharClass));

        public void ReportRecruit(ICharacter character, string gameSource, string? sourceDetails = null) =>
            analytics.ReportRecruit(character.BaseData, gameSource, character.SerialId, sourceDetails);

        // Without source details, the game source is sent in both fields.
        public void ReportRecruit(CharacterBaseData baseData, string gameSource, int serialId, string? sourceDetails)
        {
            (string, object?)[] origin = [("GameSource", gameSource), ("SourceDetails", sourceDetails ?? gameSource)];
            if (baseData.IsDragon)
            {
                analytics.Report("RecruitDragon", [("DragonId", baseData.id), ("DragonName", baseData.displayName), ("DragonUID", serialId), .. origin]);
                return;
            }
            // The recruit has to be in the player's list already, since a duplicate means more
            // than one: a first copy gives 1 and false, a second gives 2 and true. Without a local
            // player the count is null, and null > 1 is false.
            var owned = ProjectServicesLocator.TryLocate<ILocalPlayerProvider>()?.LocalPlayer?.AllCharacters.Count(hero => hero.BaseId == baseData.id);
            analytics.Report("Recruit",
                [("HeroId", baseData.id), ("HeroName", baseData.displayName), ("HeroRarity", $"{baseData.Rarity}"),
                    ("HeroUID", serialId), ("IsDuplicate", owned > 1), .. origin]);
        }
    }
}
