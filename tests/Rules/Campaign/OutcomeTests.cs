/*
 * Checks what a finished battle leaves behind: stars, experience, gold, gifts, reports to missions
 * and the completion screen. The constructor builds a household with four heroes and a stage for
 * two difficulties. A test makes an ended battle with home.Ended and passes it to home.Settle or
 * to handlers that it has built itself. The results are then read from the player and his records,
 * and from `shown`, which a signal fills. Lists and Shown can therefore be read only after a
 * battle that brought up the screen.
 */
using Game.Battles;
using Game.Battles.Results;
using Game.Campaign;
using Game.Characters;
using Game.Completion;
using Game.Missions;
using Game.Players.Boosts;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Signals;
using Tests.Missions;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Battles.BattleInfoResult;
using static Game.Campaign.StageStars;

namespace Tests.Campaign;

/// A stage with six enemies, 40 experience, 100 gold and a blitz in 10 turns, for a party of four.
public sealed class OutcomeTests : IDisposable
{
    const string Id = "Fixture";
    const RewardsBoosterType Five = RewardsBoosterType.Booster5X;

    /// <summary>
    /// The table of first rewards holds this same list, so a test can see whether a boost has
    /// changed the entry itself.
    /// </summary>
    readonly List<PlayerReward> gift = [new(RewardType.gold, 200)];
    readonly Household home;
    readonly CampaignStageData stage = new() { StageID = Id, RecruitCharacterId = RealContent.IdOf("kaya") };
    CompletionScreenPayload? shown;

    public OutcomeTests()
    {
        // Only Hard has a gift, so Normal shows what a plain first victory brings.
        home = new(new FakeDisk(), content: RealContent.Tables.With(
            new FtueRewardsDataObject { FtueStageRewardsData = [new() { stageId = Id, difficulty = SagaDifficulty.Hard, rewards = gift }] }));
        // Four equal heroes share the 40 experience, which makes 10 for each before boosts and
        // losses.
        for (var i = 0; i < 4; i++) home.Recruit(RealContent.IdOf("aldric"));
        foreach (var difficulty in new[] { SagaDifficulty.Normal, SagaDifficulty.Hard })
        {
            stage.EnemyDefinitions.Add(difficulty, new(1, 1, 0, [new([.. Enumerable.Repeat(RealContent.IdOf("aldric"), 6)])]));
            stage.BlitzDefinitions.Add(difficulty, new(10, [new(RewardType.diamond, 5)]));
            stage.PerDifficultyRewardsConfiguration.Add(difficulty, new() { XpReward = 40, GoldReward = 100, FirstTimeOnlyRewards = [new(RewardType.diamond, 10)] });
        }
        home.Get<IProjectContextSignalBus>().Subscribe<ShowCompletionScreenSignal>(signal => shown = (CompletionScreenPayload)signal.Payload);
    }

    public void Dispose() => home.Dispose();

    /// <summary>
    /// With nobody fallen, 10 turns are just in time for the blitz and 11 are too many. It also
    /// needs to be open and not yet won, or three stars remain. Each fallen hero costs a star and
    /// gets half the experience, 5 instead of 10. The lists hold main, first-time and labeled
    /// rewards in this order, and the 10 diamonds come only if the stage had no stars before.
    /// </summary>
    [Theory]
    [InlineData(0, 10, true, TwoStars, BlitzStars, "10 10 10 10", "100 gold | | 5 diamond")]
    [InlineData(0, 11, true, TwoStars, ThreeStars, "10 10 10 10", "100 gold | |")]
    [InlineData(0, 10, false, TwoStars, ThreeStars, "10 10 10 10", "100 gold | |")]
    [InlineData(0, 10, true, BlitzStars, ThreeStars, "10 10 10 10", "100 gold | |")]
    [InlineData(0, 10, true, None, BlitzStars, "10 10 10 10", "100 gold | 10 diamond | 5 diamond")]
    [InlineData(1, 10, true, None, TwoStars, "5 10 10 10", "100 gold | 10 diamond |")]
    [InlineData(2, 10, true, ThreeStars, OneStar, "5 5 10 10", "100 gold | |")]
    public void Stars_follow_the_fallen_and_the_turns(int fallen, int turns, bool isBlitzOpen, StageStars before, StageStars stars, string experience, string lists)
    {
        // The blitz is opened by completing another stage, which leaves the record of the tested
        // one untouched.
        if (isBlitzOpen) Record(home.Get<IGameProgressManager>().BlitzCompletionUnlockStageId).MarkAsCompleted(OneStar);
        if (before != None) Record(Id).MarkAsCompleted(before);
        var battle = home.Ended(new(stage, SagaDifficulty.Normal), fallen: fallen, turns: turns);
        var (gold, diamonds) = (home.Player.gold, home.Player.diamonds);

        home.Settle(battle);

        Assert.Equal((stars, experience, lists), (battle.stageStars!.Value, Experience, Lists));
        // The record keeps the better result: one star after three leaves three.
        Assert.Equal(stars > before ? stars : before, Record(Id).stageStars);
        // The diamonds gained must equal those shown, so that the screen does not promise more
        // than the player gets.
        Assert.Equal((100, Shown.Where(reward => reward.rewardType == RewardType.diamond).Sum(reward => reward.amount)), (home.Player.gold - gold, home.Player.diamonds - diamonds));
    }

    // The player gets 14 % of the stage's experience, rounded up.
    [Theory]
    [InlineData(Victory, 6, Five, 0, false, 28, "25 50 50 50", "500 gold | |")]
    [InlineData(Victory, 6, RewardsBoosterType.None, 15, false, 6, "5 11 11 11", "115 gold | |")]
    [InlineData(Victory, 6, RewardsBoosterType.None, 15, true, 6, "10 21 21 21", "115 gold | |")]
    [InlineData(Defeat, 3, RewardsBoosterType.None, 15, false, 2, "1 2 2 2", "25 gold | |")]
    [InlineData(Retreat, 3, Five, 0, false, 7, "5 10 10 10", "125 gold | |")]
    [InlineData(Defeat, 0, RewardsBoosterType.None, 0, false, 0, "0 0 0 0", "| |")]
    public void Boosts_multiply_and_a_defeat_brings_a_share(
        BattleInfoResult result, int killed, RewardsBoosterType booster, int passPercent, bool hasXpBoost, int playerXp, string experience, string lists)
    {
        // An earlier victory keeps the first-time rewards and the recruit out of the lists.
        Record(Id).MarkAsCompleted(OneStar);
        if (hasXpBoost) home.Get<IXpBoostManager>().AddBoostReward(PlayerReward.PlayerXpBoostReward(Enum.GetValues<XpBoostType>()[^1]));

        // The pass of 15 % lifts 40 experience to 46, so each hero gets 11 and the fallen one 5.
        // The player's own share ignores it: 14 % of 40 is 5.6 and gives 6, where 46 would give 7.
        // A defeat with three of six enemies killed brings a quarter, 25 gold without the pass. A
        // hero's quarter is rounded down to 2 before the booster makes it 10.
        WithPass(passPercent).HandleBattleEvent(result, home.Ended(new(stage, SagaDifficulty.Normal) { rewardBoosterType = booster }, result, fallen: 1, killed: killed));

        Assert.Equal((playerXp, experience, lists), ((int)home.Player.data.playerXp, Experience, Lists));
        // The count begins at one from the record above, and only a victory adds to it.
        Assert.Equal(result == Victory ? 2 : 1, Record(Id).CompletionCount);
    }

    [Fact]
    public void A_gift_takes_the_place_of_a_first_victory_once_and_on_its_own_difficulty()
    {
        // Created before the first victory but settled after it. It must bring no second gift, so
        // what counts is the record at the time of settling.
        var stale = home.Ended(new(stage, SagaDifficulty.Hard));
        WithPass(10).HandleBattleEvent(Victory, home.Ended(new(stage, SagaDifficulty.Hard)));
        // The gift of 200 gold plus 10 % replaces both the stage's 100 gold and its 10 diamonds.
        Assert.Equal("220 gold | hero |", Lists);
        // The boost has to work on a copy, since a changed entry would make later gifts larger.
        Assert.Equal(200, gift[0].amount);
        Assert.Equal([stage.RecruitCharacterId], Record(Id, SagaDifficulty.Hard).RewardedHeroIds);
        Assert.Equal((stage.RecruitCharacterId, 1), (home.Player.AllCharacters[^1].BaseId, home.Player.AllCharacters[^1].Level));
        Assert.False(Record(Id).DidComplete);

        home.Settle(stale);
        Assert.Equal("100 gold | |", Lists);
    }

    [Fact]
    public void A_booster_is_not_lost_on_a_gift()
    {
        home.Settle(home.Ended(new(stage, SagaDifficulty.Hard) { rewardBoosterType = Five }));
        // The gift's 200 and four more times the stage's 100. Five times the gift would be 1000.
        Assert.Equal("600 gold | hero |", Lists);
    }

    [Fact]
    public void A_victory_is_reported_with_the_booster_that_it_has_used_up()
    {
        var battle = home.Ended(new(stage, SagaDifficulty.Normal) { rewardBoosterType = Five });
        // Must come before settling, which sets the booster to None. The report can then still
        // tell of the five that the battle began with.
        home.Get<IProjectContextSignalBus>().Fire(new BattleStartingSignal(battle));
        home.Settle(battle);

        var report = home.Get<IReadOnlyList<IBattleInfoAnalyticsExtractor>>().Single(mode => mode.StageType == stage.StageType).ParamsForStage(battle);
        Assert.Equal(5, report.Single(entry => entry.Key == "RewardsBooster").Value);
        Assert.Equal(RewardsBoosterType.None, battle.rewardsBoosterType);
    }

    [Fact]
    public void Who_fails_to_hear_of_a_quest_costs_neither_the_rewards_nor_the_result()
    {
        var (gold, heard) = (home.Player.gold, 0);
        home.Get<IPlayerSideQuestManager>().OnSideQuestProgressed += (_, _, _, _, _) =>
        {
            // Counted before the throw, to prove below that the broken listener was really called.
            heard++;
            throw new InvalidOperationException("Broken on purpose");
        };
        home.Settle(home.Ended(new(stage, SagaDifficulty.Normal)));
        Assert.Equal((true, "100 gold | 10 diamond |", gold + 100), (heard > 0, Lists, home.Player.gold));
    }

    [Fact]
    public void A_battle_that_broke_brings_nothing()
    {
        home.Settle(home.Ended(new(stage, SagaDifficulty.Normal), BackendError));

        // Null means that no completion screen was asked for.
        Assert.Equal((null, 0), (shown, (int)home.Player.data.playerXp));
    }

    [Fact]
    public void Missions_hear_of_the_stage_its_gold_and_the_energy_of_a_lost_battle_too()
    {
        var heard = new HeardMissions();
        // A stage from the tables, because the fixture costs no energy. Its 25 in the last line is
        // five times 5.
        var real = home.AllStages[0].stageObject!;
        var battles = home.Create<BattleCompletedHandler>(heard);
        // Each link that tells missions something is given `heard`, so one list holds all their
        // deeds in the order of the calls.
        battles.SubscribeBattleEvent(home.Create<CampaignStageOutputHandler>(
            home.Create<GameProgressManager>(heard), home.Create<BattleStageRewardHandler>(new StageRewardMissionReporter(heard))));

        battles.Execute(Victory, home.Ended(new(stage, SagaDifficulty.Normal)));
        var lost = home.Ended(new(real, SagaDifficulty.Normal), Defeat, killed: 0);
        // No start signal is fired here, so the booster is noted by hand.
        lost.boosterAtStart = Five;
        battles.Execute(Defeat, lost);

        // The lost battle killed nobody and thus brings no gold, but its result and energy are
        // still told.
        Assert.Equal(["Normal Fixture", "Victory", "CountLootGold 100", "CountEarnGoldInCampaign 100", "0 PVE", "Defeat", "25 PVE"], heard.Deeds);
    }

    string Experience => string.Join(' ', home.Player.Party.Select(hero => ((Character)hero).TotalXp));

    IEnumerable<PlayerReward> Shown => [.. shown!.MainRewards, .. shown.FirstTimeOnlyRewards, .. shown.LabeledRewards.SelectMany(group => group.Rewards)];

    /// <summary>
    /// Empty lists leave two spaces between the bars, which become one: a lone 100 gold reads "100
    /// gold | |", and nothing at all "| |".
    /// </summary>
    string Lists => string.Join(" | ", Words(shown!.MainRewards), Words(shown.FirstTimeOnlyRewards), Words(shown.LabeledRewards.SelectMany(group => group.Rewards)))
        .Replace("  ", " ").Trim();

    static string Words(IEnumerable<PlayerReward> rewards) =>
        string.Join(", ", rewards.Select(reward => reward.IsCharacterReward ? "hero" : $"{reward.amount} {reward.rewardType}"));

    /// <summary>
    /// Gives the record that the player's data holds, so tests use it both to prepare a state and
    /// to check it.
    /// </summary>
    StageProgress Record(string id, SagaDifficulty difficulty = SagaDifficulty.Normal) => home.Player.data.GetSagaProgressData(difficulty).GetStageProgress(id);

    /// <summary>
    /// The pass is the only global boost of this handler, and with 0 percent it adds nothing.
    /// </summary>
    CampaignStageOutputHandler WithPass(int percent) =>
        home.Create<CampaignStageOutputHandler>(home.Create<BattleStageRewardHandler>(new GlobalRewardsBoostAggregator([new Pass(percent, percent, percent)])));

    internal sealed record Pass(int ExtraXpMultiplierPercent, int ExtraGoldMultiplierPercent, int ExtraDragonFoodMultiplierPercent) : IGlobalRewardsBoostProvider;

    sealed class HeardMissions : NoQuests
    {
        public List<string> Deeds { get; } = [];

        public override void PlayerCompletedStage(SagaDifficulty difficulty, string stageId) => Deeds.Add($"{difficulty} {stageId}");
        public override void PlayerSpentEnergy(IPlayerEnergyManager.EnergyType energyType, int amount) => Deeds.Add($"{amount} {energyType}");

        /// <summary>
        /// An unexpected payload is written out as it is, so it shows up in the comparison instead
        /// of getting lost.
        /// </summary>
        public override void NotifyCountMission(ICountMissionPayload payload) => Deeds.Add(payload switch
        {
            CountGenericMissionPayload count => $"{count.MissionType} {count.AddToProgress}",
            CountMissionEndBattleRewardsPayload end => $"{end.BattleResult}",
            _ => $"{payload}",
        });
    }
}
