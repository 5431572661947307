using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Diagnostics;
using Infrastructure.Versions;

namespace Game.Summons.Featured;

/// Changes the chances and rewards of a summon according to its event.
public static class FeaturedSummonLogic
{
    /// Creates the event's data for a summon. <paramref name="pool"/> contains the summon's rewards without the event.
    public static FeaturedSummonEventData Create(FeaturedSummonEventDto featuredSummonEvent, SummonInstanceData summonInstance, RewardBundle pool)
    {
        BugsnagWrapper.Breadcrumb("BND-1343 SetGeneralData");
        return new()
        {
            eventDto = featuredSummonEvent,
            isInitialized = true,
            clientVersion = AppVersion.Text,
            possibleRewards = pool,
            categoryProbabilityMap = featuredSummonEvent.categoryProbabilityMap is { } odds && odds.Sum() > 0
                ? odds : summonInstance.Config.categoryProbabilityMap,
        };
    }

    public static void AdjustEventForBoostedFaction(FeaturedSummonEventData generatedEvent, FactionBoostData? factionBoostData) =>
        AdjustEventForBoostedWeight(generatedEvent, factionBoostData?.boostFactor ?? 1, character => character.faction == factionBoostData?.boostedFaction);

    public static void AdjustEventForBoostedHero(FeaturedSummonEventData generatedEvent, FeaturedHeroData? featuredHeroData) =>
        AdjustEventForBoostedWeight(generatedEvent, generatedEvent.FeaturedHeroMultiplier, character => character.id == featuredHeroData?.heroId);

    /// Sets the weight of boosted characters to the factor and that of all others to 1. Rewards that aren't characters keep their weights.
    static void AdjustEventForBoostedWeight(FeaturedSummonEventData generatedEvent, float weightFactor, Func<CharacterBaseData, bool> shouldBoost)
    {
        var boosted = (int)MathF.Floor(weightFactor);
        generatedEvent.possibleRewards = new()
        {
            label = generatedEvent.possibleRewards?.label,
            rewardProbabilities =
            [
                .. from entry in generatedEvent.possibleRewards?.rewardProbabilities ?? []
                   let character = entry.playerReward?.AsCharacterBaseData
                   select new RewardProbability
                   {
                       playerReward = entry.playerReward,
                       weight = character == null ? entry.weight : shouldBoost(character) ? boosted : 1,
                       rewardLevel = entry.rewardLevel,
                   },
            ],
        };
    }
}
