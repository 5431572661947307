/*
 * Plays through the campaign's maps, stories, difficulties and stage dialogs with taps and keys.
 * The constructor starts a game from a day-1 save and opens the kingdom, and the tests then drive
 * that game through chained calls. Many of them enter through OpenCampaign with a state that picks
 * the chart, a land or a stage's dialog, and then check the shown views or the services behind
 * them. Disposal also fails a test if the host has gathered errors.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Hud;
using Game.Campaign.Maps;
using Game.Campaign.Stories;
using Game.Completion.Actions;
using Game.MultiBattles;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Sounds;
using Game.Stages;
using Game.Tutorials;
using Game.Widgets.Audio;
using Infrastructure.Waiting;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Campaign;

public sealed class MapJourneyTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each case starts a game of its own.
    /// </summary>
    readonly StartedGame started = new(disk: GrownPlayer.Disk(1));
    readonly PlayedGame game;

    public MapJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
    }

    /// <summary>
    /// Null when the campaign shows no active map. It must not be read while the campaign itself is
    /// closed, and it throws if two maps are active at once, so reading it also checks that an old
    /// map has gone.
    /// </summary>
    EpisodeMapView? Map => game.Shown<CampaignSceneView>()!.Object.Get<EpisodeScreenHUDView>()!.mapContainer.GetAll<EpisodeMapView>(includeInactive: false).SingleOrDefault();

    public void Dispose()
    {
        // Errors gathered by the host fail the test here, even when its own assertions have
        // passed.
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void From_the_chart_into_a_land_to_a_stage_and_back_step_by_step()
    {
        game.Tap("Battle").Tap("Campaign").Tap("Land2").See("Stage12").Host.Run(seconds: 1);
        var chart = game.Shown<StoryMapView>()!;
        // Nodes count from 0, so land 2 is node 1. Once the camera has moved, the node must lie
        // where the chart view itself lies.
        Assert.InRange(Vector2.Distance(chart.nodes[1].WorldPosition, chart.WorldPosition), 0, .01f);

        game.Press(Key.Right).Until(() => Map?.EpisodeNumber == 3, "page to the next land");
        game.Tap("Stage12").See("Locked").Tap("Stage1").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
        // The first Escape closes the dialog and the second leaves the land for the chart; the one
        // after that closes the campaign.
        game.Press(Key.Escape).Press(Key.Escape).See("Land3").Until(() => Map is null, "the map to go");
        game.Press(Key.Escape);
        Assert.Null(game.Shown<CampaignSceneView>());
    }

    [Fact]
    public void Enter_goes_where_the_arrow_points()
    {
        // After the first tap only Enter is used: it leads to the chart, into a land and on to a
        // stage's dialog. Settling before each press makes sure that the key meets a finished
        // screen.
        game.Tap("Battle").See("Dungeons").Settled().Press(Key.Enter).See("Land1").Settled().Press(Key.Enter).See("Stage12").Settled();
        game.Press(Key.Enter).Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
    }

    [Theory]
    [InlineData(900 / 768f)]
    [InlineData(16 / 9f)]
    [InlineData(Stage.MaxWindowAspect)]
    public void A_wide_window_shows_all_lands_at_once(float aspect)
    {
        var chart = game.OpenCampaign(new(episodeIdToShow: 1) { ShowStoryMap = true }).See("Land1").Settled().Shown<StoryMapView>()!;
        game.Host.Stage.Resize(aspect);
        game.Settled().SavePicture($"Chart-{aspect:0.0}", pixelsPerUnit: .75f);
        // A node can be tapped if its button is the topmost object at the button's own centre; one
        // covered by something else fails.
        Assert.All(chart.nodes, node => Assert.Equal(node.button.Object, game.Host.Touches.At(node.button.PointAt(node.button.GetCenterWorldPoint()))[0]));
        // The button's centre says nothing about the sign, so a point 115 units from the sign's
        // origin must lie within the stage's height too.
        Assert.All(chart.nodes, node => Assert.InRange(node.sign.PointAt(node.sign.ToWorld(new(0, -115))).Y, 0, game.Host.Stage.Height));
    }

    [Theory]
    [InlineData(900 / 768f)]
    [InlineData(4 / 3f)]
    [InlineData(16 / 9f)]
    [InlineData(Stage.MaxWindowAspect)]
    public void A_wide_window_shows_a_whole_land_at_once(float aspect)
    {
        game.OpenCampaign(new(episodeIdToShow: 1)).See("Stage12").Settled();
        // Resized only once the land is on screen, so the layout has to adapt a map that is
        // already built.
        game.Host.Stage.Resize(aspect);
        game.Settled().SavePicture($"Land-{aspect:0.0}", pixelsPerUnit: .75f);
        Assert.All(Map!.nodes, node => Assert.Equal(node.button.Object, game.Host.Touches.At(node.button.PointAt(node.button.GetCenterWorldPoint()))[0]));
    }

    [Fact]
    public void Enter_leads_on_from_a_land_that_is_won()
    {
        // In the save the test starts from, land 1 is already won, so Enter turns to land 2
        // instead of opening a stage.
        game.OpenCampaign(new(episodeIdToShow: 1)).See("Stage12").Settled().Press(Key.Enter).Until(() => Map?.EpisodeNumber == 2, "the next land");
    }

    [Fact]
    public void Whoever_leaves_a_land_and_the_chart_in_one_go_finds_the_chart_alone()
    {
        // Nothing is awaited by See or Settled between the two presses, so the second may come
        // while the land is still leaving.
        game.OpenCampaign(new(episodeIdToShow: 2)).See("Stage12").Settled().Press(Key.Escape).Press(Key.Escape);
        Assert.Null(game.Shown<CampaignSceneView>());
        game.OpenCampaign(new(episodeIdToShow: 2) { ShowStoryMap = true }).See("Land2");
        // A land left over from the first visit would show up here, on top of the chart that was
        // asked for.
        Assert.Null(Map);
    }

    [Fact]
    public void Of_two_lands_tapped_at_once_camera_and_map_take_the_first()
    {
        var chart = game.OpenCampaign().Shown<StoryMapView>()!;
        // Both clicks happen in one callback without an await, so the second arrives before a
        // frame has passed and before the first land can open.
        game.Host.Run(() =>
        {
            chart.nodes[0].button.Click();
            chart.nodes[1].button.Click();
            return Task.CompletedTask;
        });
        game.See("Stage12").Host.Run(seconds: 1);
        Assert.Equal(1, Map!.EpisodeNumber);
        // The camera is checked apart from the map, since each could follow a different click:
        // node 0 must be the one in the middle.
        Assert.InRange(Vector2.Distance(chart.nodes[0].WorldPosition, chart.WorldPosition), 0, .01f);
    }

    [Fact]
    public void Both_maps_can_be_touched_through_their_headings()
    {
        var chart = game.OpenCampaign(new(episodeIdToShow: 2) { ShowStoryMap = true }).See("Land2").Settled().Shown<StoryMapView>()!;
        // The point lies on the heading. A heading that caught touches itself would be topmost
        // there and keep the map from being dragged.
        Assert.True(Topmost().IsInside(chart.Object));
        game.Tap("Land2").See("Stage12").Settled();
        Assert.True(Topmost().IsInside(Map!.Object));

        SceneObject Topmost() => game.Host.Touches.At(new(360, 144))[0];
    }

    [Fact]
    public void A_story_is_told_once_and_then_the_request_goes_on()
    {
        // With episode 2 as the last story shown, the story of episode 3 is due and comes before
        // the requested dialog.
        started.Player.data.lastShownCutsceneEpisodeIndex = 2;
        new Sample(CampaignScene.Name).Leave(game);               // as after a battle: the scene is only loaded behind the last picture
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E03-S02", 3)).See("Click to start");
        // Counts the frames in which no screen is on the stack, when the player would glimpse the
        // home screen between story and dialog.
        var framesAtHome = 0;
        // Runs beside the test, looks once per frame and ends by itself as soon as the dialog is
        // on top.
        game.Host.Scene.Loop.Begin(async () =>
        {
            for (; game.Stack.TopScreen is not BattleStageInfoDialogView; await game.Host.Scene.Loop.Next())
                if (game.Stack.IsEmpty) framesAtHome++;
        }).Forget();
        // Four taps lead from the page with "Click to start" to the end of the story.
        for (var page = 0; page < 4; page++) game.Tap("NextPage");
        game.Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
        Assert.Equal(0, framesAtHome);
        Assert.Equal(3, Map!.EpisodeNumber);

        // The same episode is asked for again; its story now counts as shown, so the campaign must
        // be on top at once.
        game.OpenCampaign(new(episodeIdToShow: 3));
        Assert.IsType<CampaignSceneView>(game.Stack.TopScreen);
    }

    [Fact]
    public void The_story_of_a_land_that_is_entered_from_the_chart_has_its_own_music_and_leads_into_the_land()
    {
        started.Player.data.lastShownCutsceneEpisodeIndex = 2;
        game.OpenCampaign(new(episodeIdToShow: 3) { ShowStoryMap = true }).Tap("Land3").See("Click to start").Settled();
        // Single also demands that the scene holds just one audio manager, whether active or not.
        Assert.Equal(MusicTracks.Story, game.Host.Scene.Root.GetAll<AudioManager>(includeInactive: true).Single().MusicAudioSource.Clip);

        // The condition itself presses Escape each time it is checked, so pages are turned until
        // the story is gone, however many there are.
        game.Until(() => game.Press(Key.Escape).Stack.TopScreen is not CutscenePresenterView, "turn the last page").See("Stage12").Settled();
        // A screen count of 1 shows that the story has left no screen of its own on the stack.
        Assert.Equal((3, 1), (Map!.EpisodeNumber, game.Stack.ScreenCount));
    }

    [Fact]
    public void The_next_lock_opens_only_when_the_player_looks()
    {
        game.OpenCampaign(new(episodeIdToShow: 3)).Tap("Stage10").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
        // Completes the stage through the manager while the dialog covers the map, so no battle
        // has to be played.
        started.Get<IGameProgressManager>().CompleteCampaignStage("CampaignStage-E03-S10", null, StageStars.BlitzStars, EpisodeType.Story, null);
        game.Host.Run(seconds: 3);
        // Index 10 is stage 11, the one that follows the stage just won. Its lock must still be
        // there after three seconds behind the dialog.
        var next = Map!.nodes[10];
        Assert.True(next.lockIcon.ActiveSelf);

        game.Press(Key.Escape).Until(() => Map.highlight.ActiveSelf, "the arrow");
        // Once the map is in view again, the lock is gone and the party has moved to the new
        // stage.
        Assert.Equal((false, next.PartyPlace), (next.lockIcon.ActiveSelf, Map.party.Position));
    }

    [Fact]
    public void A_harder_way_is_locked_until_all_is_won_and_then_begins_on_the_chart()
    {
        game.OpenCampaign(new(episodeIdToShow: 2)).See("PreviousLand").Tap("PickerButton").Host.Run(seconds: .3);
        game.Tap("Hard").See("Locked").Press(Key.Escape);
        // A refused difficulty must leave the player in the land where the list was opened.
        Assert.Equal(2, Map!.EpisodeNumber);

        WinTheWholeStory();
        game.Tap("PickerButton").Host.Run(seconds: .3);
        game.Tap("Hard").See("Land1");
        // Choosing Hard leaves the land for the chart, hence the expected null for Map.
        Assert.Equal((SagaDifficulty.Hard, null), (started.Get<ISagaDifficultyHolder>().Difficulty, Map));
        // Winning Normal opens only the start of Hard, so exactly one land may be unlocked.
        Assert.Single(game.Shown<StoryMapView>()!.nodes, node => node.State == StoryMapNode.EpisodeState.Unlocked);

        // Brutal is not open while Hard is unfinished, so the next opening must bring the
        // difficulty back to Hard.
        started.Get<ISagaDifficultyHolder>().Difficulty = SagaDifficulty.Brutal;
        game.OpenCampaign(new(episodeIdToShow: 0)).See("Land1");
        Assert.Equal(SagaDifficulty.Hard, started.Get<ISagaDifficultyHolder>().Difficulty);

        // Marks the stories up to episode 12 as shown, so that none comes before the dialog.
        started.Player.data.lastShownCutsceneEpisodeIndex = 12;
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E12-S12", 12))
            .Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog");
        // On Hard this stage is still out of reach, so the request switches to Normal, where it is
        // won.
        Assert.Equal(SagaDifficulty.Normal, started.Get<ISagaDifficultyHolder>().Difficulty);
    }

    [Fact]
    public void Whoever_comes_without_a_wish_sees_the_hardest_difficulty_that_is_open()
    {
        WinTheWholeStory();
        started.Player.data.lastShownCutsceneEpisodeIndex = 12;
        game.OpenCampaign().See("Land1").Tap("PickerButton").Host.Run(seconds: .3);
        game.SavePicture("Difficulties-Open");
        // Land1 is on the chart before and after the choice, so seeing it proves nothing; the wait
        // is for the difficulty itself.
        game.Tap("Normal").See("Land1").Until(() => started.Get<ISagaDifficultyHolder>().Difficulty == SagaDifficulty.Normal, "the choice");
        // Opening without a state forgets the choice of Normal and returns to the hardest open
        // difficulty, here Hard.
        game.OpenCampaign().See("Land1").SavePicture("Chart-Hard");
        Assert.Equal(SagaDifficulty.Hard, started.Get<ISagaDifficultyHolder>().Difficulty);
    }

    [Theory]
    [InlineData(.45f)]
    [InlineData(16 / 9f)]
    public void A_second_click_on_the_difficulty_closes_its_list_and_chooses_nothing(float aspect)
    {
        WinTheWholeStory();
        game.OpenCampaign().See("Land1").Host.Stage.Resize(aspect);
        game.Settled();
        // Found before the list opens, so that the second click goes to the same spot, whatever
        // then lies there, as a double click would.
        var button = game.Host.StageInspector.PointOf("PickerButton")!.Value;
        game.Tap("PickerButton").See("Nightmare").Settled().SavePicture($"Difficulties-{aspect:0.0}", pixelsPerUnit: .75f);
        game.Click(button.X, button.Y);
        game.Miss("Nightmare");
        // Hard was set on opening, because Normal is won; an entry of the list hit by the second
        // click would have changed it.
        Assert.Equal(SagaDifficulty.Hard, started.Get<ISagaDifficultyHolder>().Difficulty);
    }

    [Fact]
    public void In_a_window_that_becomes_wide_the_way_on_stays_in_sight()
    {
        WinTheWholeStory();
        game.OpenCampaign(new(stageIdToShow: "CampaignStage-E01-S01", episodeIdToShow: 1, shouldShowStageGuidance: true)).See("Stage1").Settled();
        CheckInWideWindow(Map!.nodes[0].button);
        // WinTheWholeStory wins Normal only, so on Hard the way on is again land 1 and its first
        // stage.
        started.Get<ISagaDifficultyHolder>().Difficulty = SagaDifficulty.Hard;
        game.OpenCampaign(new(episodeIdToShow: 1) { ShowStoryMap = true }).See("Land1").Settled();
        CheckInWideWindow(game.Shown<StoryMapView>()!.nodes[0].button);
        game.Tap("Land1").See("Stage1").Settled();
        CheckInWideWindow(Map!.nodes[0].button);

        // Expects the button to be topmost at its centre in the widest window, then returns to the
        // narrowest, so that the next check starts narrow again.
        void CheckInWideWindow(Button next)
        {
            game.Host.Stage.Resize(Stage.MaxAspect);
            Assert.Equal(next.Object, game.Settled().Host.Touches.At(next.PointAt(next.GetCenterWorldPoint()))[0]);
            game.Host.Stage.Resize(Stage.MinAspect);
            game.Settled();
        }
    }

    [Fact]
    public void A_booster_is_chosen_beside_the_button_and_its_badge_goes_with_the_last_one()
    {
        // A single 2x booster makes the badge read 1 and leaves 5x out of the choice.
        started.Player.AddItemToInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster2X.Id(), 1);
        OpenParty().Tap("AllHeroesCell#1").Tap("1x").Host.Run(seconds: .3);
        game.SavePicture("BoosterChoice");
        game.See("Use2x").Miss("Use5x").Tap("Use2x").Miss("Use2x").See("2x").See("10");
        // Contains compares whole labels, so the "1x" of an unused booster is not mistaken for the
        // badge "1".
        Assert.Contains("1", WordsOfSplitButton());

        // Takes away the only booster, so the reopened party screen must fall back to 1x and show
        // no badge.
        started.Player.SubtractItemFromInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster2X.Id(), 1);
        OpenParty().See("1x");
        Assert.DoesNotContain("1", WordsOfSplitButton());

        PlayedGame OpenParty() => game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S01", 1))
            .Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Tap("Battle");

        // Inactive labels are left out, so a badge that is merely hidden counts as gone.
        IEnumerable<string> WordsOfSplitButton() => game.Shown<ButtonWithRewardBooster>()!.Object.GetAll<Label>(includeInactive: false).Select(label => label.Text);
    }

    [Fact]
    public void With_too_little_energy_more_is_offered_and_the_party_screen_stays_as_it_was()
    {
        // Spends all but 2 energy, which is too little for the stage opened below.
        started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).UseEnergy(started.Energy - 2, "Test");
        started.Player.AddItemToInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster2X.Id(), 1);
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E03-S10", 3)).See("Stage 3-10").Tap("Battle");
        game.Tap("AllHeroesCell#1").Tap("1x").Host.Run(seconds: .3);
        game.Tap("Use2x").See("2x").Settled();
        var before = PlacesInTheBottomRow();

        game.Tap("Battle").See("Refill").Settled().Press(Key.Escape).Miss("Refill").See("2x").Settled();
        // The lists are compared item by item, so a sprite that moved, appeared or vanished in the
        // bottom row fails the test.
        Assert.Equal(before, PlacesInTheBottomRow());

        List<Vector2> PlacesInTheBottomRow() =>
            [.. game.Shown<CompletionScreenBottomActionsView>()!.MainRow.GetAll<SpriteGraphic>(includeInactive: false).Select(part => part.Object.Position)];
    }

    [Fact]
    public void The_hand_takes_the_next_stage_for_one_that_is_locked()
    {
        // Stage 12 is asked for but still locked, so the hand must point at stage 10, which is
        // node 9.
        game.OpenCampaign(new(stageIdToShow: "CampaignStage-E03-S12", episodeIdToShow: 3, shouldShowStageGuidance: true)).See("Stage10").Host.Run(seconds: .2);
        Assert.NotNull(Map!.nodes[9].Object.FindComponentInChildren<TutorialHandObject>());
        game.SavePicture("Guidance");

        // A new difficulty makes the guidance pointless, so the hand must go although the map
        // stays.
        started.Get<ISagaDifficultyHolder>().Difficulty = SagaDifficulty.Hard;
        game.Host.Run(seconds: .2);
        Assert.Null(Map!.nodes[9].Object.FindComponentInChildren<TutorialHandObject>());
    }

    /// <summary>
    /// Completes the stages in the order of their keys with one star each, on Normal only. That is
    /// enough to open Hard, while Hard itself stays unplayed.
    /// </summary>
    void WinTheWholeStory()
    {
        foreach (var stage in started.Get<IEpisodeIndices>().Stages.Keys.Order())
            started.Get<ISagaProgressManager>().HandleStageCompletion(EpisodeType.Story, stage, SagaDifficulty.Normal, StageStars.OneStar, null, null, null);
    }
}
