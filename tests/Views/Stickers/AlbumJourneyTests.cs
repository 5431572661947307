/*
 * Plays through the sticker album of a season: completing sets, spending jokers and star dust,
 * opening packs, losing the connection and reaching the end of the season. Tests write their
 * starting state into Save or add packs through Albums, then act mostly by taps and keys. A pack
 * stays in Save.pendingPacks until the player is free at home or in the album, where the reveal
 * opens by itself. SeeAllCards and SeeAlbum bring a test from there to a known screen, and the
 * shared game and save come from SeasonJourney.
 */
using Backend.Local;
using Engine.Input;
using Game.AppRating;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.Currencies;
using Game.Explore;
using Game.GetMore;
using Game.Kit;
using Game.MiniEvents;
using Game.Missions;
using Game.Players.Seasons;
using Game.Stickers;
using Game.Tutorials;
using Game.Tutorials.Steps;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Content;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Tests.Explore;
using Tests.Heroes;
using Tests.MiniEvents;
using Xunit;

namespace Tests.Stickers;

public sealed class AlbumJourneyTests : SeasonJourney
{
    /// <summary>
    /// Ids are the number of the set times 100 plus the place in it, so 109 is the ninth sticker of
    /// set 1.
    /// </summary>
    const int LastOfFirstSet = 109;

    [Fact]
    public void A_joker_fills_a_page_dust_buys_a_pack_and_all_packs_are_torn_open()
    {
        // With all but one sticker owned, a single joker completes the set.
        foreach (var sticker in Album.Sets[0].Stickers.Where(sticker => sticker.Id != LastOfFirstSet)) Save.ownedCounts[sticker.Id] = 1;
        (Save.jokers, Save.starDust) = (1, 90);
        game.Tap(Medal).See("All event quests").Settled().SavePicture("MiniEvent-Season");
        game.Tap("Album");
        SeeAlbum();

        game.Tap("Jokers").Tap("Set1").Settled().SavePicture("StickerAlbum-Joker");
        game.Tap("MissingStickerPicture").See("CollectButton").Settled().SavePicture("StickerAlbum-Complete");
        // The joker is spent and the set is marked as claimed as soon as the button shows, before
        // "Collect" is tapped.
        Assert.Equal((0, true), (Save.jokers, Save.claimedSetRewards.Contains(1)));
        game.Tap("Collect");
        SeeAlbum();

        // Taken after the joker has filled its gap, so that only the cards of the pack make a
        // difference below.
        var before = Save.ownedCounts.Values.Sum();
        game.Tap("StarDust").See("Star vault").Settled().Tap("80").Until(() => Save.pendingPacks.Count == 1, "a pack");
        // 90 star dust less the price of 80.
        Assert.Equal(10, Save.starDust);
        game.Settled().Tap("Collect").Until(() => game.Stack.TopScreen is StickerVaultView, "the vault").Settled().Press(Key.Escape);
        SeeAllCards();                                            // opens automatically
        SeeAlbum();
        // The pack held 4 cards. Adding up the counts includes duplicates, which a count of
        // distinct stickers would miss.
        Assert.Equal((0, before + 4), (Save.pendingPacks.Count, Save.ownedCounts.Values.Sum()));
    }

    [Fact]
    public void What_a_quest_of_the_season_brings_is_opened_at_home()
    {
        var quests = started.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.MiniEventEaster2026, []);
        // Raises the counter of the first quest directly, so that its reward can be claimed
        // without playing for it.
        started.Get<IPlayerActionsCountManager>().SetSingleCounterActionCount(quests[0].questID, 600, quests[0].subdivisionId, quests[0].type);
        game.Tap(Medal).See("All event quests").Settled().Tap("Claim").Until(() => Save.pendingPacks.Count == 1, "a pack").Settled();
        // The pack must not open over the event screen. It waits until Escape has led back home.
        Assert.IsType<MiniEventScreenView>(game.Stack.TopScreen);
        game.Press(Key.Escape);
        SeeAllCards();
        game.Until(() => game.Stack.IsEmpty, "home").Tap(Medal).See("All event quests").Settled().SavePicture("MiniEvent-NewStickers");
        game.Tap("Album");
        SeeAlbum();
        Assert.Equal((0, 2), (Save.pendingPacks.Count, Save.ownedCounts.Values.Sum()));
        game.Tap("Jokers").See("Go").Settled().SavePicture("GetMore-Jokers");      // a later goal of this quest gives one
        // While the joker popup is on top, the panel shows jokers and no other currency.
        Assert.Equal([TopPanelCurrency.StickerJokers], game.Stack.TopScreen!.TopPanelController!.State.LtrPanel);
    }

    [Fact]
    public void What_else_has_waited_at_home_comes_after_the_cards()
    {
        // Both are set up in one step, so the question and the pack are waiting at the same time
        // and only their order is left to the game.
        game.Do(() =>
        {
            started.Player.data.didShowAskForRatingPopup = false;
            started.Player.data.lastPopupTime = started.Get<ITimeProvider>().Now.toRoundedTimestamp();
            Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1);
        });
        SeeAllCards();
        game.Until(() => game.Stack.TopScreen is AskForRatingPopup, "the question");
    }

    [Fact]
    public void Without_a_connection_packs_wait_quietly_and_the_album_says_why()
    {
        Connect(false);
        game.Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        // Long enough for a waiting pack to open if there were a connection.
        game.Host.Run(seconds: 3);
        Assert.True(game.Stack.IsEmpty);
        game.Tap(Medal).See("All event quests").Settled().Tap("Album");
        SeeAlbum();
        game.Tap("OpenPacks").See("We can’t reach the kingdom*").Settled().Press(Key.Escape);
        // The failed attempt hasn't used up the pack.
        Assert.Single(Save.pendingPacks);
        Connect(true);
        // Nothing is tapped here: the restored connection alone makes the pack open, even over the
        // album.
        SeeAllCards();
        Assert.Equal((0, 2), (Save.pendingPacks.Count, Save.ownedCounts.Values.Sum()));
    }

    [Fact]
    public void Who_is_led_away_from_the_cards_comes_back_to_the_album()
    {
        OpenAlbum();
        SeeAlbum();
        game.Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        // Waits until the pack has left the save as well, since only then is it opened and its
        // cards belong to the player.
        game.Until(() => game.Stack.TopScreen is StickerPackReveal && Save.pendingPacks.Count == 0, "the pack");
        var reveal = game.Stack.TopScreen!.Object;
        // Hiding and showing happen in separate steps, so the reveal really goes through being
        // switched off. It must then give way to the album instead of standing there half
        // finished.
        game.Do(() => reveal.SetActive(false));
        game.Do(() => reveal.SetActive(true));
        SeeAlbum();
        Assert.Equal(2, Save.ownedCounts.Values.Sum());
    }

    [Fact]
    public void The_album_introduces_itself_once_and_then_pays_what_is_full()
    {
        // The set is full before the album is first opened, so the introduction and the reward are
        // both due and compete for the same moment.
        started.Player.data.CompletedIntroTutorials.Remove(IntroTutorialType.StickerAlbum);
        foreach (var sticker in Album.Sets[0].Stickers) Save.ownedCounts[sticker.Id] = 1;
        OpenAlbum().See("Packs bring stickers*").Settled().SavePicture("StickerAlbum-Intro");
        // The reward holds back until the introduction has been confirmed.
        Assert.Empty(Save.claimedSetRewards);
        game.Tap("OK").See("CollectButton").Settled().Tap("Collect");
        SeeAlbum();
        Assert.Contains(1, Save.claimedSetRewards);
        game.Press(Key.Escape).Until(() => game.Stack.IsEmpty, "home");
        OpenAlbum();
        SeeAlbum();
    }

    [Fact]
    public void The_arrow_leads_from_a_set_to_the_others_and_then_out_of_the_event()
    {
        OpenAlbum();
        SeeAlbum();
        var album = game.Shown<StickerAlbumTabView>()!;
        // On the page of a set, Escape leads back to all sets and doesn't close the event.
        game.Tap("Set2").Settled().Press(Key.Escape).Settled();
        Assert.Equal((true, false), (album.IsOn, album.IsOnSetPage));
        // Leaving for another tab also forgets the open set, so the album returns with the
        // overview.
        game.Tap("Set2").Settled().Tap("Quests").See("All event quests").Settled().Tap("Album").Settled();
        Assert.Equal((true, false), (album.IsOn, album.IsOnSetPage));
        game.Press(Key.Escape).Until(() => game.Stack.IsEmpty, "home");
    }

    [Fact]
    public void A_double_click_uses_one_joker_and_buys_one_thing()
    {
        (Save.jokers, Save.starDust) = (2, 1000);
        OpenAlbum();
        SeeAlbum();
        game.Tap("Jokers").Tap("Set1").Settled();
        game.Until(() => game.Host.StageInspector.PointOf("MissingStickerPicture") is not null, "a gap");
        // The point is measured once beforehand, because the gap may be gone after the first click
        // and the second must still land on the same spot.
        var gap = game.Host.StageInspector.PointOf("MissingStickerPicture")!.Value;
        game.Host.Click(gap.X, gap.Y);
        game.Click(gap.X, gap.Y);
        SeeAlbum();
        // One of two jokers is left. A second use would show as 0 jokers.
        Assert.Equal((1, 1), (Save.jokers, Save.DistinctOwned));

        game.Tap("StarDust").See("Star vault").Settled();
        var price = game.Shown<StickerVaultView>()!.rows.GetAll<ActionButton>(includeInactive: false).First(button => button.PriceLabel.Text == "80");
        // Both clicks fall into the same step, so no frame passes in which the button could be
        // redrawn or disabled by an update.
        game.Do(() =>
        {
            price.Click();
            price.Click();
        });
        // 1000 less 80 once. Buying twice would leave 840 and two packs.
        Assert.Equal((920, 1), (Save.starDust, Save.pendingPacks.Count));
    }

    [Theory]
    [InlineData("StarDust", "Star vault")]
    [InlineData("Jokers", "A joker takes the place*")]
    public void The_album_closes_with_the_season_and_what_lies_above_it(string way, string above)
    {
        Save.starDust = 1000;
        OpenAlbum();
        SeeAlbum();
        game.Tap(way).See(above).Settled();
        var end = started.Get<ISeasonManager>().CurrentSeason!.Config.EndDate.localTimeFromTimestamp();
        // Moves the clock to one minute after the end of the season.
        game.Pass(end - started.Get<ITimeProvider>().Now + TimeSpan.FromMinutes(1));
        game.Until(() => game.Shown<StickerVaultView>() is null && game.Shown<GetMoreGenericView>() is null && game.Shown<MiniEventScreenView>() is null, "all closed");
        // The end of the season finalizes the album and takes the remaining star dust.
        Assert.Equal((true, 0), (Save.isFinalized, Save.starDust));

        game.Host.Run(seconds: 2);
        // Two minutes back from one minute past the end is about a minute before it, so the season
        // runs again and the finalized album has to be reopened.
        game.Pass(TimeSpan.FromMinutes(-2));                      // the clock was ahead
        game.Until(() => !Save.isFinalized, "the album");
    }

    [Fact]
    public void Packs_wait_until_a_lesson_is_over_and_the_player_is_back_from_the_road()
    {
        var (tutorials, explore) = (started.Get<TutorialService>(), started.Get<IExploreOrchestrator>());
        // The only step lasts 1000 seconds, so the lesson is certain to be still running when the
        // pack arrives and ends only by being aborted.
        tutorials.SubscribeScenario(TutorialType.ThirdStage, new() { tutorialType = TutorialType.ThirdStage, starterTag = "", tutorialSteps = [new TutorialStepWaitForSeconds { secondsToWait = 1000 }], shouldNotTriggerOtherTutorials = true });
        started.Player.data.GetSagaProgressData(SagaDifficulty.Normal).completedTutorialsId.Remove(TutorialType.ThirdStage);
        // The task is discarded, since waiting for it would mean waiting for the whole lesson.
        game.Do(() => _ = tutorials.TryPlayTutorial(TutorialType.ThirdStage));
        Assert.True(tutorials.IsTutorialPlaying);
        game.Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        SeeNoPack();
        game.Do(tutorials.AbortTutorial);
        SeeAllCards();

        game.Until(() => game.Stack.IsEmpty, "home").Do(() => explore.StartExplore(new(started.Get<Rows<ExploreZoneData>>()["CampaignExploreZone-E01-A"], started.Player.AllCharacters)));
        game.AwaitLand().Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        SeeNoPack();
        // Nothing waits for the way home here; SeeAllCards does so by waiting for the reveal.
        game.Do(() => explore.EndExplore().Forget());
        SeeAllCards();
        Assert.Empty(Save.pendingPacks);
    }

    /// <summary>
    /// Sends the same signal that WayToAlbum builds for the running season. Outside of a season
    /// there is none, and this throws.
    /// </summary>
    PlayedGame OpenAlbum()
    {
        game.Do(() => started.Get<IProjectContextSignalBus>().Fire(game.Kingdom.WayToAlbum()!.Value));
        return game;
    }

    /// Waits much longer than opening a pack takes at home.
    void SeeNoPack()
    {
        game.Host.Run(seconds: 3);
        // Expects exactly one waiting pack, so a caller adds one and no more before.
        Assert.Single(Save.pendingPacks);
        Assert.Null(game.Shown<StickerPackReveal>());
    }

    /// Interrupts or restores the connection.
    void Connect(bool isThere)
    {
        ((LocalCloud)started.Get<ICloud>()).Reachability = isThere ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;
        // The new reachability alone isn't enough: the manager has to check again, and the forced
        // refresh makes it do so now.
        game.Host.Run(() => started.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true));
    }

    /// <summary>
    /// Waits for the reveal, which must open by itself, then presses Enter on each check until
    /// another screen is on top. It fails if no pack opens.
    /// </summary>
    void SeeAllCards()
    {
        game.Until(() => game.Stack.TopScreen is StickerPackReveal, "the first pack");
        game.Until(() =>
        {
            game.Press(Key.Enter);
            return game.Stack.TopScreen is not StickerPackReveal;
        }, "all cards");
    }

    /// <summary>
    /// The event screen must be on top, not just present, so this also waits until dialogs and
    /// reveals above it have closed.
    /// </summary>
    void SeeAlbum() => game.Until(() => game.Stack.TopScreen is MiniEventScreenView { stickerAlbumView.IsOn: true }, "the album").Settled();
}
