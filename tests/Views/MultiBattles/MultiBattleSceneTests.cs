/*
 * Supplies the samples of the three multi battle scenes: settings, queue and summary. Requests are
 * built from a real campaign stage, while summaries are filled by hand with fixed numbers, so no
 * battle has to be fought. Levels and hero experience are taken from the local player, so that
 * they fit the heroes shown.
 */
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.MultiBattles;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Localization;
using Tests.Screens;

namespace Tests.MultiBattles;

public sealed class MultiBattleSceneTests : SceneTests
{
    /// <summary>
    /// Two scenes appear twice; the second sample of each has a Name of its own to keep them apart.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        new(MultiBattleSettingsScene.Name, Request),
        new(MultiBattleSettingsScene.Name, Request) { Name = "Boosters", Then = game => game.Tap("1x").Host.Run(seconds: .3) },
        new(MultiBattleQueueScene.Name, _ => new MultiBattleQueuePayload([], null)) { Then = game => game.Tap("AllHeroesQueueCell#2").Tap("AllHeroesQueueCell#1") },
        new(MultiBattleSummaryScene.Name, Sum),
        new(MultiBattleSummaryScene.Name, SumWithoutNotes) { Name = "SumWithoutNotes" },
    ];

    /// <summary>
    /// Needs an opened kingdom whose episode indices know this stage; a missing key would throw
    /// here.
    /// </summary>
    public static BattleInfo Battle(PlayedGame game)
        => game.Kingdom.Get<IBattleInfoCreator>().CreateBattleInfo(new(game.Kingdom.Get<IEpisodeIndices>().Stages["CampaignStage-E01-S05"], SagaDifficulty.Normal));

    /// <summary>
    /// Gives the player seven 2x boosters, so that the boosters opened by one of the samples have
    /// something to offer.
    /// </summary>
    protected internal override void Prepare(PlayedGame game) =>
        Player(game).AddItemToInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster2X.Id(), 7);

    static IPlayer Player(PlayedGame game) => game.Kingdom.Get<ILocalPlayerProvider>().LocalPlayer!;

    /// <summary>
    /// The sample ends at the settings, so the answer passed to the callback is ignored.
    /// </summary>
    static object Request(PlayedGame game) => new ShowMultiBattleSettingsSignal(Battle(game), _ => { });

    static object SumWithoutNotes(PlayedGame game)
    {
        // The level at the start equals the present one and the battles equal the victories, so
        // there is neither a level gained nor a stop reason to tell of.
        var summary = new SummaryData { startingPlayerLevel = Player(game).DisplayLevel, battles = 50, victories = 50, xpEarned = 123_400, battleCurrencySpent = 500 };
        // Thirty separate rewards, from 1,000 to 30,000 gold, make a long list.
        summary.completionRewards.AddRange(Enumerable.Range(1, 30).Select(index => new PlayerReward(RewardType.gold, index * 1000)));
        // Notes a value 900 below the hero's present experience, but not less than zero: 2,000
        // gives 1,100, and 600 gives 0.
        foreach (var hero in Player(game).AllCharacters.Take(5)) summary.HeroesXpData[hero.SerialId] = Math.Max(0, hero.TotalXp - 900);
        return summary;
    }

    public static object Sum(PlayedGame game)
    {
        // The counterpart with notes: two levels gained, one of 28 battles lost, which is also the
        // reason for stopping, and three artifacts sold.
        var summary = new SummaryData
        {
            startingPlayerLevel = Player(game).DisplayLevel - 2,
            stopReason = StopReasons.LOST,
            battles = 28,
            victories = 27,
            xpEarned = 123_400,
            battleCurrencySpent = 240,
            artifactsSold = 3,
            goldFromArtifactsSold = 4500,
        };
        summary.completionRewards.AddRange([new(RewardType.gold, 84_000), new(RewardType.xp, 2400)]);
        summary.AddLabeled("General.LevelUp".Translate(), shouldShowFirst: true, [new(RewardType.diamond, 40)]);
        foreach (var hero in Player(game).AllCharacters.Take(7)) summary.HeroesXpData[hero.SerialId] = Math.Max(0, hero.TotalXp - 900);
        return summary;
    }
}
