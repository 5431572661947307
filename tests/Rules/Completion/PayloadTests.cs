/*
 * Checks what the payloads for the completion screen say after a victory or a defeat. The helpers
 * at the end build a battle on the first campaign stage and pass it to the payload creator, with
 * empty lists for everything a test doesn't care about. Some results depend on earlier calls or on
 * the clock, because the household remembers what was already shown, so the order of the defeats
 * within a test matters.
 */
using Game.Battles;
using Game.Campaign;
using Game.Completion;
using Game.Dungeons;
using Game.Guides;
using Game.Rewards.Items;
using Tests.Players;
using Xunit;

namespace Tests.Completion;

public sealed class PayloadTests : IDisposable
{
    static readonly CompletionScreenCharactersData nobody = new([], null, null, null, null);

    readonly Household home = GrownPlayer.AtHome(1);

    ICompletionScreenPayloadCreator Payloads => home.Get<ICompletionScreenPayloadCreator>();

    public void Dispose() => home.Dispose();

    /// <summary>
    /// The battle takes 92,400 ms, shown as 01:32. Zero earlier turns mean there is nothing to
    /// beat, an equal time isn't better, and one millisecond less is enough.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "Time: 01:32")]
    [InlineData(5, 92_400, "Time: 01:32")]
    [InlineData(5, 92_401, "New best time: 01:32")]
    public void Only_a_time_that_beats_an_earlier_one_is_a_best_time(int turnsBefore, long timeBefore, string line) =>
        Assert.Equal(line, Victory(Battle(), StageStars.OneStar, new(turnsBefore, timeBefore)).TitleAreaViewModel!.PerformanceSummary!.Text);

    [Fact]
    public void A_victory_in_the_campaign_needs_its_stars_and_a_battle_its_stage()
    {
        Assert.Equal("Blitz victory!", Victory(Battle(), StageStars.BlitzStars).TitleAreaViewModel!.Title);
        Assert.Equal("Stars must be provided for campaign stages", Assert.Throws<ArgumentException>(() => Victory(Battle(), stars: null)).Message);
        // This battle has no stage data at all, so the stars can't help it.
        Assert.StartsWith("No support for stage type", Assert.Throws<ArgumentException>(() => Victory(new([], []), StageStars.OneStar)).Message);
    }

    /// <summary>
    /// Turns are relative to the blitz target, and 0 before means no earlier victory. An earlier
    /// one that was a turn too slow still leaves the first blitz open, while one below the target
    /// has used it up.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1, false)]
    [InlineData(1, 0, true)]
    [InlineData(-1, -1, false)]
    public void The_first_blitz_in_a_portal_tells_what_it_has_won(int turnsOverGoalBefore, int turnsOverGoal, bool isToldOf)
    {
        var stage = home.Get<IRovuvodeDefinitionProvider>().GetByType(RovuvodeType.PinkPhantom).GetStage(0)!;
        var battle = new BattleInfo([], []) { StageData = stage, completionStats = new(stage.BlitzTargetTurns + turnsOverGoal, 1) };
        var best = turnsOverGoalBefore == 0 ? default : new BattleCompletionStats(stage.BlitzTargetTurns + turnsOverGoalBefore, 1);
        // Stars may be null here, unlike in the campaign.
        Assert.Equal(isToldOf ? "Blitz victory: Quick Battle" : null, Victory(battle, stars: null, best).TitleAreaViewModel!.PerformanceDamageSummary?.Text);
    }

    [Fact]
    public void Only_the_first_defeat_at_home_points_at_a_hero()
    {
        var exploring = Defeat(Battle(isExploring: true));
        Assert.Equal((false, false, false), (exploring.ShouldShowHeroUpgradeTooltip, exploring.ShouldShowHomeButton, exploring.ShouldShowUpgradeButtonIfNeeded));
        // Neither the defeat while exploring nor the one with a guide uses up the tooltip, so the
        // next plain defeat still shows it and the one after doesn't.
        var guided = Defeat(Battle(), new() { LinkedCharacterId = 5, GuideData = new() });
        Assert.Equal([false, true, false], new[] { guided, Defeat(Battle()), Defeat(Battle()) }.Select(defeat => defeat.ShouldShowHeroUpgradeTooltip));
    }

    [Fact]
    public void A_guide_calls_attention_to_itself_once_in_two_days_and_never_in_a_series()
    {
        var guide = new StageGuideDataObject { LinkedCharacterId = 5, GuideData = new() };
        var inSeries = Battle();
        inSeries.IsMultiBattle = true;
        // Comes first to show that a defeat in a series doesn't start the waiting time either: the
        // next one, at hour 0, still shows the tooltip.
        Assert.False(Defeat(inSeries, guide).GuidePayload!.Value.ShowTooltip);
        // The hours add up to 0, 47 and 49 after the first tooltip, so only the last is past 48.
        // ToArray runs the steps just once, which matters because each moves the clock.
        Assert.Equal([true, false, true], new[] { 0, 47, 2 }.Select(hours =>
        {
            home.Clock.Now += TimeSpan.FromHours(hours);
            return Defeat(Battle(), guide).GuidePayload!.Value.ShowTooltip;
        }).ToArray());
        // Without a linked character there is no guide payload.
        Assert.Null(Defeat(Battle(), new() { GuideData = new() }).GuidePayload);
    }

    [Theory]
    [InlineData(0, RewardsBoosterType.None)]
    [InlineData(1, RewardsBoosterType.Booster5X)]
    public void A_booster_that_is_used_up_is_not_offered_again(int left, RewardsBoosterType offered)
    {
        var battle = Battle();
        battle.rewardsBoosterType = RewardsBoosterType.Booster5X;
        home.Player.GetInventoryReference(battle.rewardsBoosterType.Id(), PurchaseableItemTypes.RewardsBooster).itemAmount = left;
        // The result isn't needed: creating the payload resets the booster in the battle itself
        // when none is left.
        Defeat(battle);
        Assert.Equal(offered, battle.rewardsBoosterType);
    }

    static BattleInfo Battle(bool isExploring = false) =>
        new([], []) { StageData = RealContent.Tables.Campaign.Stages.Values.First(), completionStats = new(4, 92_400), isExploreContext = isExploring };

    CompletionScreenPayload Victory(BattleInfo battle, StageStars? stars, BattleCompletionStats best = default) =>
        Payloads.CreatePayloadStageVictory(battle, nobody, stars, [], [], [], didPlayerLevelUp: false, best);

    CompletionScreenPayload Defeat(BattleInfo battle, StageGuideDataObject? guide = null) => Payloads.CreatePayloadStageDefeat(battle, nobody, didPlayerLevelUp: false, [], guide);
}
