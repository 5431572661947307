/*
 * Plays the tutorials the way a player meets them, from the open kingdom to the end of a lesson.
 * ComeHome sets up heroes, won stages and completed lessons and then opens the kingdom, so that
 * the game finds this progress when it decides which lesson is due. Follow and ClickLights go from
 * one highlighted button to the next, and CheckSpeech saves a picture and measures the dialog at
 * each stop. Several tests check the opposite: that a lesson holds back while another screen, a
 * story or a battle result has priority.
 */
using System.Numerics;
using Backend.Local;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts;
using Game.Artifacts.Picking;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shell;
using Game.Stages;
using Game.Summons;
using Game.Tutorials;
using Game.Tutorials.Mask;
using Game.Widgets.Stories;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using SkiaSharp;
using Tests.Completion;
using Tests.Heroes;
using Tests.Screens;
using Xunit;

namespace Tests.Tutorials;

/// Tests that follow the highlights of tutorials, beginning at home.
public sealed class LessonJourneyTests : IDisposable
{
    /// <summary>
    /// The test framework creates the class anew for each case, so no progress is carried from one
    /// test to the next.
    /// </summary>
    readonly StartedGame started = new();

    PlayedGame Game => started.Game;

    public void Dispose() => started.Dispose();

    [Theory]
    [InlineData(Stage.MinAspect)]
    [InlineData(16 / 9f)]
    public void Tilda_leads_to_the_first_guest_and_out_again(float aspect)
    {
        Game.Host.Stage.Resize(aspect);
        ComeHome(wonStages: 3);
        Game.See("There you are*").Press(Key.Enter).See("And I kept*").Settled();
        CheckSpeech("Tavern");
        Game.Press(Key.Enter);
        // Three lights lead to the summon. Lights 4 and 5 lead home, after the new hero's screen
        // has been left with Escape.
        ClickLights(TutorialType.Summon, from: 1, to: 3);
        Game.See("Done").Settled().Miss("Skip");                  // the new hero's screen isn't part of the tutorial
        // Three heroes come from ComeHome, and the guest is the fourth.
        Assert.Equal(4, started.Player.AllCharacters.Count);
        Assert.True(Lessons.TutorialWasPlayed(TutorialType.Summon));
        Game.Press(Key.Escape);
        ClickLights(TutorialType.Summon, from: 4, to: 5);
        Game.Until(() => Game.Stack.IsEmpty && !Lessons.IsTutorialPlaying, "be home").See("Summon 1 hero");        // this toast waits for the end of the tutorial, which would cover it
    }

    /// The first summon has a fixed result, so it needs no server.
    [Fact]
    public void Without_the_world_the_lesson_can_be_skipped_and_the_guest_comes_all_the_same()
    {
        ((LocalCloud)started.Get<ICloud>()).Reachability = NetworkReachability.NotReachable;
        // The network is cut before the kingdom opens, so the whole lesson runs without it.
        ComeHome(wonStages: 3);
        Game.See("There you are*").Press(Key.Enter).See("And I kept*").Press(Key.Enter);
        // Follows only two of the three lights to the summon, so the brew is still unspent when
        // the player tries to skip.
        for (var click = 0; click < 2; click++) Game.Tap("TutorialTargetButton").Settled();
        Game.See("One brew*").Press(Key.Escape).See("Skip this lesson?").Settled().SavePicture("Lesson-Skip");
        // Escape on the question declines it, and the lesson must go on.
        Game.Press(Key.Escape).Miss("Skip this lesson?").Settled();
        Assert.True(Lessons.IsTutorialPlaying);

        // Tries the other way to decline, the Cancel button, and then confirms with Enter. Each
        // time the question has to come back on the next Escape.
        Game.Press(Key.Escape).See("Skip this lesson?").Settled().Tap("Cancel").Settled().Press(Key.Escape).See("Skip this lesson?").Settled().Press(Key.Enter).Until(() => !Lessons.IsTutorialPlaying, "be free");
        // The lesson's brew is still there and only the heroes from ComeHome are, so skipping has
        // neither spent nor given anything.
        Assert.Equal((1, 3), (Brews, started.Player.AllCharacters.Count));

        // With the lesson gone, the player uses the ordinary button, and the brew turns into the
        // fourth hero.
        Game.Tap("SummonOne").Tap("Done");
        Assert.Equal((0, 4), (Brews, started.Player.AllCharacters.Count));
    }

    /// The tutorial has given the brew, so a key may spend it.
    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void Keys_alone_lead_to_the_first_guest_and_on(Key wayBack)
    {
        ComeHome(wonStages: 3);
        Game.See("There you are*").Press(Key.Enter).See("And I kept*").Press(Key.Enter);
        // Waits for each light before pressing, because a key pressed between two lights would not
        // reach the highlighted button.
        for (var light = 0; light < 3; light++) Game.Until(() => Game.Host.StageInspector.PointOf("TutorialTargetButton") is not null, "shine").Settled().Press(Key.Enter);
        Game.See("Done").Settled().Press(Key.Enter);
        // On the way home both keys must do the same as a tap on the light, so only these two
        // presses vary between the cases.
        for (var light = 0; light < 2; light++) Game.Until(() => Game.Host.StageInspector.PointOf("TutorialTargetButton") is not null, "shine").Settled().Press(wayBack);
        Game.See("Summon 1 hero");
        Assert.Equal((0, 4), (Brews, started.Player.AllCharacters.Count));
    }

    /// The player can change his party once the explanations are over.
    [Theory]
    [InlineData(Stage.MinAspect)]
    [InlineData(16 / 9f)]
    public void The_new_friend_comes_along_to_the_next_stage(float aspect)
    {
        Game.Host.Stage.Resize(aspect);
        ComeHome(wonStages: 3, had: TutorialType.Summon);
        // Joins after the kingdom has opened, as a fourth hero beside the three from ComeHome.
        Join("bertha");
        Game.Tap("Battle");
        Follow(TutorialType.FirstStage, clicks: 2, thenReads: 1);
        Game.Tap("Battle").Until(() => started.IsInBattle, "fight");
        // Nothing in the test puts the new hero into the party, so a count of four shows that she
        // was added without the player's help.
        Assert.Equal(4, started.Get<IBattleOrchestrator>().currBattleInfo!.localPlayer!.Party.Count);
    }

    [Fact]
    public void The_story_of_the_first_land_comes_before_the_lesson_on_its_map()
    {
        ComeHome(wonStages: 3, had: TutorialType.Summon);
        // ComeHome sets this to 1, which marks the first story as shown. With 0 it is due again
        // when the land opens, and its four pages have to be turned before the lesson.
        started.Player.data.lastShownCutsceneEpisodeIndex = 0;
        Game.Tap("Battle");
        for (var page = 0; page < 4; page++) Game.Tap("NextPage");
        Follow(TutorialType.FirstStage, clicks: 2, thenReads: 1);
    }

    /// Tutorials block other screens, so a hero card that is still loading would never open.
    [Fact]
    public void A_lesson_waits_for_the_screen_that_was_asked_for_before_it()
    {
        ComeHome(wonStages: 3, had: TutorialType.Summon);
        // Stands for a screen that has been asked for but isn't there yet. Leaving the block takes
        // the announcement back, and only then may the lesson begin.
        using (Game.Stack.AnnounceScreen())
        {
            // The extra second gives a lesson that doesn't wait the time to begin, so that the
            // check below would catch it.
            Game.Tap("Battle").Until(() => !Game.Stack.IsEmpty, "the land").Host.Run(seconds: 1);
            Assert.False(Lessons.IsTutorialPlaying);
        }
        Game.Until(() => Lessons.CurrentlyPlayingTutorialType == TutorialType.FirstStage, "begin");
    }

    [Fact]
    public void Whoever_looks_at_a_stage_first_has_the_lesson_on_the_map_after_it()
    {
        ComeHome(wonStages: 3, had: TutorialType.Summon);
        // The task isn't awaited here; the next line waits for the dialog itself.
        Game.Do(() => Game.Kingdom.Get<ICampaignSceneUIController>().Show(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S02", 1)).Forget());
        Game.Until(() => Game.Stack.TopScreen is BattleStageInfoDialogView, "the stage").Settled();
        Assert.False(Lessons.IsTutorialPlaying);
        // Closes the stage's dialog and uncovers the map, where the lesson is now free to begin.
        Game.Press(Key.Escape);
        Follow(TutorialType.FirstStage, clicks: 2, thenReads: 1);
    }

    /// Otherwise the tutorial would highlight a stage that is disappearing, and count as completed.
    [Fact]
    public void Whoever_leaves_the_map_just_before_the_lesson_has_it_on_coming_back()
    {
        ComeHome(wonStages: 3, had: TutorialType.Summon);
        Game.Do(() => Game.Kingdom.Get<ICampaignSceneUIController>().Show(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S02", 1)).Forget());
        Game.Until(() => Game.Stack.TopScreen is BattleStageInfoDialogView, "the stage").Settled();
        // Presses the key on the keyboard directly and runs a single frame of 1/60 second, so that
        // the second Escape arrives before the lesson can begin on the uncovered map.
        Game.Host.Keyboard.Press(Key.Escape);
        Game.Host.Run(seconds: 1 / 60.0);
        // Two seconds are enough for a lesson that was wrongly kept to show itself at home.
        Game.Press(Key.Escape).Host.Run(seconds: 2);
        Assert.False(Lessons.IsTutorialPlaying);
        // Back on the map the lesson must still be due, so leaving may not have marked it as
        // played.
        Game.Tap("Land1");
        Follow(TutorialType.FirstStage, clicks: 2, thenReads: 1);
    }

    /// The result's scene may have been unloaded during the battle to save memory, so it can take a while to load.
    [Fact]
    public void The_result_of_a_battle_comes_before_a_lesson_on_the_map_below()
    {
        ComeHome(wonStages: 2, had: TutorialType.Summon);
        Game.Do(() => started.Get<IProjectContextSignalBus>().Fire(new RequestMapFocusOnEpisode(new(1))));
        Game.Until(() => Game.Host.StageInspector.PointOf("Stage3") is not null, "the map").Settled();
        // The third stage is won only now, with the map already open, so the lesson becomes due on
        // the map beneath the coming battle.
        Win(stage: 3);
        var battle = started.Order("1-4", hasLesson: true);
        Game.Do(() => started.Get<IBattleStarter>().StartBattle(battle));
        Game.Until(() => started.IsInBattle, "fight");
        // Forces the unused screens out while the battle runs, so the result can't rely on a scene
        // that is still in memory.
        Game.Do(() => started.Get<ILowMemoryHandler>().ReleaseUnusedScreens(null, force: true, null, ScreenEvictionReason.Forced).Forget());
        // Setting a result ends the fight. The wait below fails if a lesson takes the top of the
        // stack and keeps the result from coming.
        battle.result = BattleInfoResult.Retreat;
        Game.Until(() => Game.Stack.TopScreen is CompletionScreenViewContainer, "the result");
    }

    /// The tutorials begin when the player comes home with his first weapon, whatever the current quest is, and lead home again, where a reward waits. Players who have equipped an artifact before don't get it.
    [Theory]
    [InlineData(Stage.MinAspect, false)]
    [InlineData(16 / 9f, false)]
    [InlineData(16 / 9f, true)]
    public void A_weapon_is_put_on_and_made_sharper(float aspect, bool wearsOne)
    {
        Game.Host.Stage.Resize(aspect);
        ComeHome(wonStages: 4, had: TutorialType.Summon);
        var weapon = started.Get<IPlayerArtifactsManager>();
        started.Player.CollectReward(new PlayerReward(RewardType.Artifact, 1, 1), new("Test"));
        // Equips the first artifact and then collects a second, so there is a free piece to put on
        // and still no lesson may begin, not even on the hero's screen.
        if (wearsOne)
        {
            started.Get<ArtifactOperations>().Equip(started.Player.AllCharacters[0], weapon.Artifacts.Values.First());
            started.Player.CollectReward(new PlayerReward(RewardType.Artifact, 1, 1), new("Test"));
            Game.Tap("Heroes").Tap("HeroCell").Settled();
            Assert.False(Lessons.IsTutorialPlaying);
            return;
        }
        // Clicks on the collapse button of the weapon's set beforehand; the lesson has to reach
        // the piece all the same.
        started.Get<ArtifactPickerViewModel>().OnCollapseClicked(weapon.Artifacts.Values.First().artifactSetId);
        // Opens another screen and closes it again, since the lesson begins on coming home.
        Game.Tap("Quests").Settled().Press(Key.Escape);
        // ArtifactEquip2 comes before ArtifactEquip in spite of its number, and ArtifactUpgrade
        // comes last. Follow waits for exactly the lesson it is given, so another order would
        // fail.
        Follow(TutorialType.ArtifactEquip2, clicks: 2);
        Follow(TutorialType.ArtifactEquip, clicks: 3);
        ClickLights(TutorialType.ArtifactUpgrade, from: 1, to: 5);
        Game.See("A good day*");
        // One and the same piece must be both equipped and at level 1, which takes the effect of
        // both lessons.
        Assert.Contains(weapon.Artifacts.Values, piece => piece is { IsEquipped: true, level: 1 });
    }

    [Fact]
    public void Whoever_arms_a_hero_before_a_battle_is_led_back_to_the_party()
    {
        // FirstStage counts as done here, so that it doesn't come up on the map in place of the
        // artifact lesson.
        ComeHome(wonStages: 4, TutorialType.Summon, TutorialType.FirstStage);
        started.Player.CollectReward(new PlayerReward(RewardType.Artifact, 1, 1), new("Test"));
        Game.Do(() => Game.Kingdom.Get<ICampaignSceneUIController>().Show(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S05", 1)).Forget());
        Game.Tap("Battle").Tap("Info");
        Follow(TutorialType.ArtifactEquip, clicks: 3);
        // Here the upgrade has four lights, one fewer than on the way that began at home, and it
        // ends at the choice of the party.
        ClickLights(TutorialType.ArtifactUpgrade, from: 1, to: 4);
        Game.Until(() => !Lessons.IsTutorialPlaying, "be free").See("Choose your party");
    }

    [Theory]
    [InlineData(Stage.MinAspect)]
    [InlineData(16 / 9f)]
    public void After_a_new_level_the_first_loot_is_explained(float aspect)
    {
        Game.Host.Stage.Resize(aspect);
        ComeHome(wonStages: 4, had: TutorialType.Summon);
        // Replaces the rewards of the victory with a single artifact, so that the piece in the
        // light is known.
        Game.Present(Game.Victory("1-4", levelUp: true) with { MainRewards = [new(RewardType.Artifact, 1, 1)] });
        Game.See("Level up!").Settled().Tap("Collect");
        Game.Until(() => Game.Host.StageInspector.PointOf("TutorialTargetButton") is not null, "the piece in the light");
        Game.Tap("TutorialTargetButton");
        Game.Until(() => Game.Stack.TopScreen?.TutorialScreenType == TutorialScreenType.Tooltip, "what it is");
        Game.See("Whoever wears it*").Settled();
        CheckSpeech("Loot");

        // Below the artifact's details is a button that would leave the tutorial.
        var below = Game.Host.Scene.Root.GetAll<Label>(includeInactive: false).Single(label => label.PlainText == "Next").PointBounds.Min;
        // Clicks one unit inside the label's corner. The tutorial has to swallow this click,
        // because the tap after it still needs the highlighted button.
        Game.Click(below.X + 1, below.Y + 1);
        Game.Tap("TutorialTargetButton").Until(() => Lessons.TutorialWasPlayed(TutorialType.StageRewardsArtifact), "be over");
    }

    /// The text is about a weapon. A player who had closed the game could win another artifact next.
    [Fact]
    public void A_helmet_is_not_praised_as_a_blade()
    {
        ComeHome(wonStages: 4, had: TutorialType.Summon);
        // The fourth argument makes the artifact a helmet; the tests that expect a lesson leave it
        // out.
        Game.Present(Game.Victory("1-5") with { MainRewards = [new(RewardType.Artifact, 1, 1, (int)ArtifactType.Helmet)] });
        Game.Settled().Host.Run(seconds: 3);
        Assert.False(Lessons.IsTutorialPlaying);
    }

    [Fact]
    public void A_lesson_at_home_waits_there_and_leaves_the_result_to_the_player()
    {
        ComeHome(wonStages: 3, TutorialType.Summon, TutorialType.StageRewardsArtifact, TutorialType.ArtifactEquip);
        // The fourth stage is won after the kingdom has opened, so the lesson at home becomes due
        // while the player is busy with the result and the party.
        Win(stage: 4);
        Game.Present(Game.Victory("1-4", levelUp: true));
        Game.See("Level up!").Settled().Tap("Collect");
        Game.Tap("Edit team").See("Choose your party");
        // Closing everything brings the player home, and only there may the speech begin.
        Game.Do(() => Game.Stack.CloseAllScreens());
        Game.See("A good day*");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Osric_shows_where_the_pay_hangs_also_to_those_who_take_it_meanwhile(bool hasTakenAll)
    {
        ComeHome(wonStages: 4, TutorialType.Summon, TutorialType.ArtifactEquip);
        Game.See("A good day*");
        var done = started.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DailyTemplate, []).FindAll(quest => quest.status == QuestStatus.Completed);
        // Without a completed quest there would be nothing to claim, and both cases of the test
        // would be the same.
        Assert.NotEmpty(done);
        // Claims the rewards while the lesson is already speaking, so its lights must still appear
        // when nothing is left to collect.
        if (hasTakenAll) Game.Do(() => done.ForEach(quest => started.Get<MissionRewardClaimer>().Claim(quest)));
        Follow(TutorialType.FinalTutorial, clicks: 2, thenReads: 1);
    }

    int Brews => started.Player.itemAmount(PurchaseableItemTypes.Collectible, SummonCurrency.COMMON.ToItemId());
    TutorialService Lessons => started.Get<TutorialService>();

    /// Clicks on all highlights until the tutorial ends. A player who closes the game in between gets it again.
    void Follow(TutorialType lesson, int clicks, int thenReads = 0)
    {
        Game.Until(() => Lessons.CurrentlyPlayingTutorialType == lesson, $"begin {lesson}");
        // The check runs when a light is shown and before it is tapped, so even at the last light
        // the lesson may not count as played.
        ClickLights(lesson, from: 1, to: clicks, beforeEach: () => Assert.False(Lessons.TutorialWasPlayed(lesson)));
        for (var line = 1; line <= thenReads; line++)
        {
            Game.Until(() => Speaker is not null, $"{lesson}, line {line}").Settled();
            CheckSpeech($"{lesson}-Read{line}");
            Game.Press(Key.Enter);
        }
        // Waits for the lesson to change and not for silence, because the next one may follow at
        // once.
        Game.Until(() => Lessons.CurrentlyPlayingTutorialType != lesson, $"end {lesson}");
        Assert.True(Lessons.TutorialWasPlayed(lesson));
        Assert.Empty(Game.Host.Errors);
    }

    /// <summary>
    /// The numbers set how many lights are tapped and name the pictures and messages. From 4 to 5
    /// means two taps, whichever light the tutorial shows at that moment.
    /// </summary>
    void ClickLights(TutorialType lesson, int from, int to, Action? beforeEach = null)
    {
        for (var click = from; click <= to; click++)
        {
            Game.Until(() => Game.Host.StageInspector.PointOf("TutorialTargetButton") is not null, $"{lesson}, light {click}").Settled();
            CheckSpeech($"{lesson}{click}");
            beforeEach?.Invoke();
            Game.Tap("TutorialTargetButton");
        }
    }

    /// <summary>
    /// Null while nobody speaks, which Follow uses to wait for a line and CheckSpeech to stop
    /// early.
    /// </summary>
    CharacterStoryDialogView? Speaker => Game.Host.Scene.Root.GetAll<CharacterStoryDialogView>(includeInactive: false).FirstOrDefault();

    /// The dialog must be completely in the window, and not cover anything highlighted.
    void CheckSpeech(string picture)
    {
        var window = Game.Host.Stage.WindowBounds;
        // In a wide window the left edge lies below zero. The suffix keeps the two shapes of a
        // test from overwriting each other's pictures.
        Game.SavePicture($"Lesson-{picture}{(window.Left < 0 ? "-Wide" : "")}");
        // Some lights come without a speech, and then only the picture is taken.
        if (Speaker?.Places is not { } speech) return;
        // At most one spotlight may be active, as a second would make this throw.
        var light = Game.Host.Scene.Root.GetAll<TutorialSpotlight>(includeInactive: false).SingleOrDefault();
        // The dialog must keep clear of the highlighted place and of the areas it explains.
        // Without a spotlight the list is empty and nothing can be covered.
        Assert.Equal(0, SpeechPositionFinder.CoveredArea(speech, Vector2.Zero, [.. light?.ExplainedAreas ?? [], .. light?.Place is { } place ? [place] : Array.Empty<SKRect>()]));
        Assert.All(speech, part => Assert.True(window.Contains(part), $"{picture}: {part} is not in {window}"));
    }

    void ComeHome(int wonStages, params TutorialType[] had)
    {
        // The player is loaded first, because the steps below change his heroes and progress
        // directly.
        Game.Host.Run(() => Task.FromResult(started.Player));
        foreach (var hero in (string[])["aldric", "pip", "lioba"]) Join(hero);
        for (var stage = 1; stage <= wonStages; stage++) Win(stage);
        // Saved before the kingdom opens, so that these lessons don't begin there.
        foreach (var lesson in had) started.Get<IGameProgressManager>().SaveTutorialCompleted(lesson);
        // Marks the story of the first land as shown, which would otherwise come before the map.
        started.Player.data.lastShownCutsceneEpisodeIndex = 1;
        Sample.OpenKingdom(Game);
    }

    /// <summary>
    /// The stage is padded to two digits, so 3 becomes CampaignStage-E01-S03, and it is won with
    /// three stars on normal difficulty.
    /// </summary>
    void Win(int stage) =>
        started.Get<ISagaProgressManager>().HandleStageCompletion(EpisodeType.Story, $"CampaignStage-E01-S{stage:00}", SagaDifficulty.Normal, StageStars.ThreeStars, null, null, null);

    void Join(string hero) => started.Player.AddCharacterToPlayer(started.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf(hero), started.Player)!);
}
