/*
 * Plays through the Battle Pass and the Dragon Pass: tasks, levels, prizes, purchases and the
 * change of seasons. The constructor loads a grown player and opens the kingdom, Enter leads to
 * one pass, and the tests then tap through it or move the game's clock with Pass. State is read
 * from the pass managers and compared with what the screen shows. Dispose looks for errors in the
 * host, so that check belongs to each test.
 */
using Engine.Input;
using Engine.Typography;
using Game.Battles;
using Game.Characters;
using Game.Missions;
using Game.Missions.List;
using Game.Offers;
using Game.Passes;
using Game.Shop;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Passes;

public sealed class PassJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public PassJourneyTests()
    {
        game = started.Game;
        // The player is read inside the running host before the kingdom opens; the tests use
        // started.Player and the managers right away.
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
    }

    IBattlePassManager Pass => started.Get<IPassManagerProvider>().GetManager(PassType.BattlePass);

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void A_question_of_this_season_tells_its_last_hours_and_sells_no_pass_for_the_next()
    {
        started.Player.AddDiamonds(5000);
        // Leaves 7000 seconds, which is 1 hour, 56 minutes and 40 seconds, so the question reads
        // "Ends in 1H" and some minutes.
        game.Pass(TimeSpan.FromSeconds(Pass.GetSecondsToCurrentCycleEnd() - 7000));
        Enter("BattlePass");
        var (diamonds, season) = (started.Player.diamonds, Pass.GetCycleNumber());
        game.Tap("BuyPass").See("Choose your Battle Pass").Settled().Tap("Buy now*").See("Ends in 1H *").Settled();
        // Kept because the season's change may take the dialog off the screen; its button is still
        // clicked afterwards, as by a late tap.
        var question = game.Shown<ShopPurchaseConfirmationDialogView>()!;
        game.Pass(TimeSpan.FromDays(31));
        game.Until(() => Pass.GetCycleNumber() != season, "the next season");
        question.confirmButton.Click();
        game.Settled();
        // Diamonds may be gained while the month passes, so the test only demands that none were
        // spent.
        Assert.True(started.Player.diamonds >= diamonds);
    }

    [Fact]
    public void A_task_brings_a_level_its_prize_and_the_wish_for_more()
    {
        started.Player.AddDiamonds(5000);
        Enter("BattlePass");
        // Reports two levels gained by Force heroes, which completes the task without a battle.
        // Claiming it must bring exactly 20 points and take the task off the list.
        started.Get<IPlayerSideQuestManager>().NotifyCountMission(new CountMissionBattlesLevelUpPayload(new Dictionary<CharacterClasses, int> { [CharacterClasses.Force] = 2 }, new Dictionary<CharacterFaction, int>()));
        var points = Pass.CurrentCycleProgress!.totalPointsGained;
        game.Tap("Tab").Settled().Tap("Claim").Until(() => Pass.CurrentCycleProgress!.totalPointsGained == points + 20, "the points").Miss("Levels gained in battle: 2");
        // Loot is reported directly as well, so that winning a single stage is enough for the next
        // claim.
        started.Get<IPlayerSideQuestManager>().NotifyCountMission(new CountGenericMissionPayload(MissionType.CountLootGold, 3999));
        game.Tap("Go").See("Campaign").Settled().Tap("Go@Campaign").Tap("Hard").Settled().Tap("Normal").Settled().Tap("Land1").Tap("Stage1").See("Rewards").Settled();
        WinStage();
        Sample.OpenKingdom(game);
        Enter("BattlePass");
        game.Tap("Claim").Until(() => Pass.GetCurrentLevel().Level == 13, "a level").Settled().Tap("Tab").Settled();

        game.Host.Stage.Resize(16 / 9f);                          // in a wide window, the levels are beside the scene
        game.Settled().Tap("FreeTier-13").See("Premium and elite rewards").Settled().SavePicture("Pass-Collect");
        game.Tap("BuyPass").See("Choose your Battle Pass").Settled().SavePicture("Pass-Offer");
        game.Tap("Buy now*").Settled().Tap("Buy now").Until(() => Pass.SubscriptionState == PassSubscriptionState.Premium, "the premium track").Settled().Tap("Collect").Settled();
        // The purchase began in the dialog of the free prize, and the tracker must still name that
        // dialog after the offer and the confirmation.
        Assert.Equal("CollectFreeRewardDialog", started.Get<BattlePassPurchasePremiumSourceTracker>()[PassType.BattlePass]);
        game.See("All premium rewards are yours").Settled().SavePicture("Pass-Bought");

        // The free prize was only looked at before, so it is still open and is collected after the
        // premium one.
        game.Tap("CollectPremium").Until(() => IsTaken(BattlePassTierRewardType.PremiumTier), "the prizes of the new track");
        game.Settled().Tap("Collect").Settled().Tap("CollectFree").Until(() => IsTaken(BattlePassTierRewardType.FreeTier), "the free prize").Settled();
    }

    [Fact]
    public void A_free_prize_is_handed_over_at_once_where_the_paid_tracks_have_nothing_more()
    {
        var prizes = started.Get<BattlePassRewardsCollectionHandler>();
        var level = Pass.GetCurrentLevel().Level;
        // Grants the paid tracks, collects their prizes at the current level and takes the pass
        // away again. Only the free prize is left there, so one tap must collect it with no dialog
        // in between.
        Pass.CollectPass(isElite: true);
        foreach (var track in Pass.SupportedRewardTypes.Skip(1)) prizes.HandleSingleRewardCollection(PassType.BattlePass, level, track, isShown: false);
        Pass.RevokePremiumPass();

        Enter("BattlePass");
        game.Tap($"FreeTier-{level}").Until(() => IsTaken(BattlePassTierRewardType.FreeTier), "the free prize");
    }

    /// <summary>
    /// Looks only at the level the player has now, so it gives another answer as soon as a level is
    /// gained.
    /// </summary>
    bool IsTaken(BattlePassTierRewardType track) => Pass.GetRewardState(Pass.GetCurrentLevel(), track).State == RewardState.Collected;

    [Fact]
    public void Points_on_their_way_never_reach_the_bar_of_another_pass()
    {
        Enter("BattlePass");
        // The points are still on their way to the bar when the screen is left. The two seconds on
        // the Dragon Pass give them time to arrive at the wrong bar.
        Pass.AddBattlePassPoints(7);
        game.Press(Key.Escape).Until(() => game.Stack.TopScreen is PassesScreenView, "all passes").Tap("DragonPass").Settled().Host.Run(seconds: 2);

        var dragon = started.Get<IPassManagerProvider>().GetManager(PassType.DragonPass);
        var level = dragon.GetCurrentLevel();
        // The bar counts from the start of the level: a score of 130 in a level that begins at 100
        // and needs 50 reads "30/50".
        Assert.Equal($"{dragon.CalculatedCycleScore - level.MinScore}/{level.PointsForNextLevel}", game.Shown<BattlePassScreenView>()!.pointsSliderView.scoreSlider.slider.Label.Text);
    }

    [Fact]
    public void A_season_that_ends_before_the_eyes_of_the_player_says_so()
    {
        Enter("DragonPass");
        game.Pass(TimeSpan.FromDays(7));
        game.See("This season of the Dragon Pass is over*").Settled().Tap("OK").Until(() => game.Stack.TopScreen is PassesScreenView, "all passes");
        // The ended season is also noted in the player's messages, and its daily quests must be
        // gone.
        Assert.Contains(started.Player.data.msgCache, message => message.key == "pass_ended_DragonPass_5");
        Assert.Empty(started.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DragonPassDaily, []));
        game.Settled().SavePicture("Passes-Turned");
    }

    [Fact]
    public void The_season_that_begins_with_a_gift_says_so_once()
    {
        Enter("BattlePass");
        // The span is reckoned from a fixed first day, so the gift's season is reached only while
        // the game's clock starts on that day.
        game.Pass(new DateTime(2027, 1, 10) - new DateTime(2026, 5, 4));
        game.See("This season of the Battle Pass is over*").Settled().Tap("OK").See("You start 2 levels ahead in the Battle Pass!").Settled().SavePicture("Pass-Bonus");
        game.Tap("Collect").Settled().Press(Key.Escape).Settled().Tap("BattlePass").Settled().Miss("You start 2 tiers*");
        Assert.Equal((14, 2), (Pass.GetCycleNumber(), Pass.GetCurrentLevel().Level));
    }

    [Fact]
    public void The_message_of_a_gift_closes_with_its_season()
    {
        game.Pass(new DateTime(2027, 1, 10) - new DateTime(2026, 5, 4));
        Enter("BattlePass");
        // The message is left open while the season runs out, so the change of season has to close
        // it.
        game.See("You start 2 levels ahead in the Battle Pass!").Settled().Pass(TimeSpan.FromDays(30));
        game.See("This season of the Battle Pass is over*").Settled().Tap("OK").Miss("This season*").Settled();
        // Here the player stays in the pass after the notice and isn't led back to the list of
        // passes.
        Assert.IsType<BattlePassScreenView>(game.Stack.TopScreen);
    }

    [Fact]
    public void At_midnight_the_open_pass_has_other_tasks()
    {
        Enter("BattlePass");
        game.Tap("Tab").Settled();
        var before = Tasks();
        game.Pass(TimeSpan.FromDays(1));
        game.Until(() => !Tasks().SequenceEqual(before), "new tasks").Settled();

        // Labels with a colon are dropped, so that a running clock can't pass for new tasks. Tasks
        // such as "Levels gained in battle: 2" drop out too.
        string[] Tasks() => [.. game.Shown<BattlePassScreenView>()!.missionsTabView.Object.GetAll<Label>(includeInactive: false).Select(label => label.Text).Where(text => !text.Contains(':'))];
    }

    [Fact]
    public void A_quest_of_a_paid_track_leads_to_it_and_is_open_as_soon_as_the_player_has_it()
    {
        Enter("BattlePass");
        // The quest's button offers the pass for sale; Escape returns to the tasks with nothing
        // bought.
        game.Tap("Tab").Settled().Tap("Go#4").See("Choose your Battle Pass").Settled().Press(Key.Escape).Settled();
        Assert.True(IsAnyClosed());
        // Granted behind the open screen, so the quests must open without entering the pass again.
        Pass.CollectPass(isElite: false);
        game.Until(() => !IsAnyClosed(), "open quests").Press(Key.Escape).Settled();
        Assert.IsType<PassesScreenView>(game.Stack.TopScreen);

        bool IsAnyClosed() => game.Shown<BattlePassScreenView>()!.missionsTabView.Object.GetAll<MissionsListItem>(includeInactive: false)
            .Any(task => task.buttonBadge.ActiveSelf);
    }

    [Fact]
    public void Whoever_got_a_track_as_a_gift_is_sold_only_the_way_to_the_next_one()
    {
        Enter("BattlePass");
        game.Tap("Tab").Settled();
        Pass.CollectPass(isElite: false);
        game.Tap("BuyPass").Until(() => game.Stack.TopScreen is OfferScreenView, "an offer");
        // Single also fails if a full pass is offered beside the upgrade.
        Assert.Equal("client.battlepass.upgrade.15", Assert.Single(started.Get<IOffersManager>().GetRelevantPassOffers(PassType.BattlePass)).Offer.BundleId);
    }

    void WinStage()
    {
        // Set before the battle begins, so that it plays by itself; it gets up to 300 seconds to
        // reach "Next".
        started.Get<IBattlePreferencesProvider>().GetForConfigId("cmpgn")!.isAutoBattleEnabled = true;
        game.Tap("Battle");
        for (var hero = 1; hero <= 5; hero++) game.Tap($"AllHeroesCell#{hero}");
        game.Tap("Battle").See("Next", seconds: 300).Settled();
    }

    void Enter(string pass)
    {
        // The tab may open with another screen on top, so Escape is pressed until the list of
        // passes is there.
        game.Tap("Passes").Settled();
        while (game.Stack.TopScreen is not PassesScreenView) game.Press(Key.Escape).Settled();
        game.Tap(pass).Until(() => game.Shown<BattlePassScreenView>() is not null, "the pass").Settled();
    }
}
