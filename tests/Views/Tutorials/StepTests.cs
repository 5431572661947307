/*
 * Runs tutorial steps through the game's own TutorialService, on a page with three tagged targets:
 * a touchable thing, a switch and a scrolling list. Play starts a step with Begin, performs the
 * action that should end it, waits in CheckOver until lesson, mask and touch lock are gone, and
 * finally checks the effect. The targets, the player and the open screens are shared by the steps
 * of a test, so many of them rely on the state that the previous ones left.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Altars;
using Game.Kit;
using Game.Players;
using Game.Rewards.Items;
using Game.Shell.Navigation;
using Game.Tutorials;
using Game.Tutorials.Mask;
using Game.Tutorials.Steps;
using Game.Tutorials.Tags;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Screens;
using Xunit;

namespace Tests.Tutorials;

/// Tests for each kind of step: what completes it, what it has done by then, and that nothing remains.
public sealed class StepTests : IDisposable
{
    /// <summary>
    /// One lesson type serves all steps; Begin replaces its scenario each time.
    /// </summary>
    const TutorialType Lesson = TutorialType.SecondStage;

    readonly StartedGame started = new();
    readonly SceneObject thing;
    readonly Toggle toggle;
    readonly Scroll list;

    public StepTests()
    {
        started.Recruit("aldric");
        Sample.OpenKingdom(Game);
        var page = Game.Host.Scene.Root.Child("Page").Fill();
        thing = page.Child("Thing").Add(new TouchArea()).Center(90, 90).Touchable().Tagged("thing").Object;
        toggle = page.CheckBox("Bells").Center(200, 60, y: 200).Tagged("switch");
        // The list is 900 high in a viewport of 200, which leaves 700 to scroll. Without that
        // surplus a scroll position would mean nothing.
        list = page.Viewport().Center(200, 200, y: -300).Child("List").Center(200, 900).Scrolls().Tagged("list").Get<Scroll>()!;
        Game.Host.Run(seconds: .1);
    }

    PlayedGame Game => started.Game;
    TutorialService Lessons => started.Get<TutorialService>();
    IProjectContextSignalBus Signals => started.Get<IProjectContextSignalBus>();

    public void Dispose() => started.Dispose();

    [Fact]
    public void Each_step_waits_for_its_end()
    {
        var player = started.Player;
        // Any value but 0 would do: it makes the reset by TutorialStepReenableCutscenes visible
        // below.
        player.data.lastShownCutsceneEpisodeIndex = 3;
        StoryState word = new() { characterId = 5, characterSaying = "Ring them!" };

        Play(On("switch", new TutorialStepToggle()), until: () => Game.Tap("TutorialTargetButton"), then: () => toggle.IsChosen);
        // Needs no tap, and turns off what the step before has turned on. The next step turns it
        // on again, so these three depend on their order.
        Play(On("switch", new TutorialStepToggle { immediate = true }), then: () => !toggle.IsChosen);
        Play(On("switch", new TutorialStepDialogToggle { storyState = [word] }), until: () => Game.See("Ring them!").Tap("TutorialTargetButton"), then: () => toggle.IsChosen);
        // Switched off by hand, since an activating step would prove nothing on a switch that is
        // already on.
        toggle.IsChosen = false;
        Play(On("switch", new TutorialStepActivateToggle()), then: () => toggle.IsChosen);
        Play(On("list", new TutorialStepStepSetScrollRectPosition { position = .25f }), then: () => Math.Abs(list.Normalized.Y - .25f) < .01f);
        Play(On("thing", new TutorialStepWaitForSceneObjectDeactivation()), until: () => thing.SetActive(false));
        Play(new TutorialStepWaitRankUpAnimation(), until: () => Signals.Fire(new RankUpAnimationCompletedSignal()), then: () => !Signals.IsSubscribed<RankUpAnimationCompletedSignal>());
        Play(new TutorialStepDebug { message = "Nothing happens" });

        Play(new TutorialStepEnsureHasHeroSoul { rank = 3, amount = 2 }, then: () => player.itemAmount(PurchaseableItemTypes.HeroSoul, 936) == 2);
        // Asks for one soul while two are there. The amount stays 2, so the step fills up to a
        // minimum and neither adds nor removes.
        Play(new TutorialStepEnsureHasHeroSoul { rank = 3, amount = 1 }, then: () => player.itemAmount(PurchaseableItemTypes.HeroSoul, 936) == 2);
        Play(new TutorialStepGiveFreeNextRankup(), then: () => started.Get<FreeRankUpProvider>().ShouldGiveFreeRankup);
        Play(new TutorialStepReenableCutscenes(), then: () => player.data.lastShownCutsceneEpisodeIndex == 0);

        // The next three steps need this screen: one finds it already presented, one tags a cell
        // in it, and one waits until it is closed.
        Game.Tap("Heroes").See("HeroCell").Settled();
        Play(new TutorialStepWaitForScreenPresented { screenType = TutorialScreenType.Heroes });
        ((Component)Game.Stack.TopScreen!).Tagged("army");
        Play(On("army", new TutorialStepAddTagToHeroCell { characterId = 18, tagToAdd = "friend" }), then: () => started.Get<TutorialTagService>().RequestTag("friend").IsCompleted);
        Play(new TutorialStepWaitUntilScreenClosed { screenType = TutorialScreenType.Heroes }, until: () => Game.Do(() => Game.Stack.CloseScreen(Game.Stack.TopScreen!)));
        Game.Tap("Experience").Settled();
        // Makes sure that there is a tooltip to hide, as an empty stack would otherwise satisfy
        // the next step without any effect.
        Assert.Equal(TutorialScreenType.Tooltip, Game.Stack.TopScreen?.TutorialScreenType);
        Play(new TutorialStepHideTooltips(), then: () => Game.Stack.IsEmpty);

        // A part that waits for the next keeps the tutorial playing while no lesson type is
        // current. The plain part that follows can therefore start, and ends it.
        Begin(new TutorialStepMultiPart { shouldWaitForNextPart = true });
        Assert.Equal((true, null), (Lessons.IsTutorialPlaying, Lessons.CurrentlyPlayingTutorialType));
        Play(new TutorialStepMultiPart());
    }

    [Fact]
    public void Whoever_skips_a_step_or_loses_what_it_needs_is_free()
    {
        Begin(new TutorialStepWaitRankUpAnimation());
        Game.Do(Lessons.AbortTutorial);
        CheckOver("skipped");
        // The signal was never fired here, so the subscription must have been removed by the abort
        // itself.
        Assert.False(Signals.IsSubscribed<RankUpAnimationCompletedSignal>());

        Begin(On("thing", new TutorialStepButton()));
        thing.Destroy();
        CheckOver("lost");

        // The second step wants a button, but the list was built as a scroll. The lesson has to
        // end all the same, although its first step asked to wait for another part.
        Begin(new TutorialStepMultiPart { shouldWaitForNextPart = true }, On("list", new TutorialStepButton()));
        CheckOver("failed before its next part");
    }

    [Fact]
    public void The_light_stays_on_its_target_and_lets_one_click_through()
    {
        var clicks = 0;
        thing.Get<Button>()!.Clicked += () => clicks++;
        Begin(On("thing", new TutorialStepButton()), On("switch", new TutorialStepToggle()));
        // Hits a place beside the target, which must not count as a click. The resize then moves
        // the target, and the light has to follow it to within one unit.
        Game.Host.Click(60, 1500);
        Game.Host.Stage.Resize(16 / 9f);
        Game.Settled();
        var (light, target) = (Game.Host.StageInspector.PointOf("TutorialTargetButton")!.Value, thing.PointAt(thing.GetCenterWorldPoint()));
        Assert.Equal((0, true), (clicks, Vector2.Distance(light, target) < 1));

        // Both clicks go to the same place. The first completes the button step, and the second
        // must reach neither the thing again nor the switch, whose step is now waiting.
        for (var click = 0; click < 2; click++) Game.Host.Click(target.X, target.Y);
        Game.Settled();
        Assert.Equal((1, false, true), (clicks, toggle.IsChosen, Lessons.IsTutorialPlaying));
        Game.Tap("TutorialTargetButton");
        CheckOver("both");
    }

    static TutorialStepTag On(string tag, TutorialStep step) => new() { stepId = tag, dynamicStep = step };

    void Play(TutorialStep step, Action? until = null, Func<bool>? then = null)
    {
        // Names the inner step, because a tagged one would be reported only as TutorialStepTag.
        var name = ((step as TutorialStepTag)?.dynamicStep ?? step).GetType().Name;
        Begin(step);
        if (until is not null)
        {
            // Proves that the step is really waiting. Without this, one that ends too early would
            // pass, since its end is checked only after the action.
            Assert.True(Lessons.IsTutorialPlaying, $"{name} waits for nothing");
            until();
        }
        CheckOver(name);
        // A missing check gives null, which differs from false and so passes.
        Assert.True(then?.Invoke() != false, $"{name} has done nothing");
    }

    void Begin(params TutorialStep[] steps)
    {
        Lessons.UnSubscribeScenario(Lesson);
        Lessons.SubscribeScenario(Lesson, new() { tutorialType = Lesson, starterTag = "", tutorialSteps = steps, shouldNotTriggerOtherTutorials = true });
        Game.Do(() => _ = Lessons.TryPlayTutorial(Lesson, ignoreUnlockConditions: true));
        // Gives the step half a second to finish by itself or to reach the point where it waits.
        Game.Host.Run(seconds: .5);
    }

    void CheckOver(string name)
    {
        // The end of the lesson alone isn't enough: the mask scene must be unloaded too, or it
        // could still lie over the next step's target.
        Game.Until(() => !Lessons.IsTutorialPlaying && !started.Get<ISceneNavigationService>().IsSceneLoaded(MaskScene.Name), $"see the end of {name}");
        Assert.False(started.Get<TouchDispatcher>().IsLocked, name);
    }
}
