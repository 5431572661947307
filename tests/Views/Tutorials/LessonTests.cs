/*
 * Tests how the tutorial service starts, ends and chains lessons, mostly with short scenarios made
 * up here, while one test compares the real scenarios with the texts in the code. A typical test
 * opens the kingdom, subscribes a scenario under a tutorial type and starts it, often through
 * Begin. CheckOver then makes sure that no lesson is playing, the mask's scene is gone and touches
 * are free again, and tells whether the lesson counts as played.
 */
using Engine.Building;
using Engine.Input;
using Game.Shell.Navigation;
using Game.Tutorials;
using Game.Tutorials.Mask;
using Game.Tutorials.Scenarios;
using Game.Tutorials.Steps;
using Game.Tutorials.Tags;
using Tests.Heroes;
using Tests.Screens;
using Tests.Wording;
using Xunit;

namespace Tests.Tutorials;

public sealed class LessonTests : IDisposable
{
    readonly StartedGame started = new();

    PlayedGame Game => started.Game;
    TutorialService Lessons => started.Get<TutorialService>();

    public void Dispose() => started.Dispose();

    [Fact]
    public void Each_tag_that_a_lesson_names_is_set_in_a_scene()
    {
        // The texts are read from the compiled assembly that holds InputMask, so a tag counts as
        // set if it occurs there as a literal.
        var literals = CodeTexts.In(typeof(InputMask).Assembly.Location).ToHashSet();
        var tutorials = RealContent.Tables.Tables.Get<TutorialScenariosContainer>().tutorialScenarios;
        var steps = tutorials.SelectMany(tutorial => tutorial.tutorialSteps).OfType<TutorialStepTag>().ToArray();
        // Tags that a step adds while the lesson runs come from the tutorial itself, so they are
        // taken out of the list below.
        var added = steps.Select(step => step.dynamicStep).OfType<TutorialStepAddTagToChildInContainer>().Select(step => step.tagToAdd).ToArray();
        var about = tutorials.SelectMany(tutorial => tutorial.tutorialSteps).Concat(steps.Select(step => step.dynamicStep)).SelectMany(step => step.about);
        string[] named = [.. tutorials.Select(tutorial => tutorial.starterTag).Concat(steps.Select(step => step.stepId)).Except(added), .. about];
        // A tag may also be put together from a fixed start and a variable end. For "stage-3" it
        // is enough that the code contains "stage-".
        Assert.All(named, tag => Assert.True(literals.Contains(tag) || literals.Contains(tag[..(tag.IndexOf('-') + 1)]), tag));
    }

    /// However a tutorial ends, it must leave no mask and no lock, and the next one can start.
    [Fact]
    public void A_lesson_leaves_nothing_behind()
    {
        Sample.OpenKingdom(Game);

        Begin(TutorialType.SecondStage, new TutorialStepInputBlock(), new TutorialStepDialogMask());
        // Makes sure that the lock and the mask are really there, or the check after the abort
        // would prove nothing.
        Assert.True(Lessons.IsTutorialPlaying && started.Get<TouchDispatcher>().IsLocked && HasMask);
        // An aborted lesson counts as played, as the next line expects.
        Game.Host.Run(() => { Lessons.AbortTutorial(); return Task.CompletedTask; });
        CheckOver(TutorialType.SecondStage, wasPlayed: true);

        // No object has this tag, so the step finds nothing to highlight and the lesson has to end
        // by itself, with its input block released.
        Begin(TutorialType.ThirdStage, new TutorialStepInputBlock(), new TutorialStepTag { stepId = "nowhere", shouldSearchForTagInExecute = true, dynamicStep = new TutorialStepButton() });
        Game.Until(() => !Lessons.IsTutorialPlaying, "give up");
        CheckOver(TutorialType.ThirdStage, wasPlayed: true);

        // Errors may have been recorded already, so only the difference counts. A step with
        // mayBeMissing must end without adding one.
        var errors = Game.Host.Errors.Count;
        Begin(TutorialType.SecondStageRewards, new TutorialStepWaitForSeconds { secondsToWait = .2 }, new TutorialStepMultiPart(), new TutorialStepHideTooltips(),
            new TutorialStepTag { stepId = "nowhere", shouldSearchForTagInExecute = true, mayBeMissing = true, dynamicStep = new TutorialStepButton() });
        Game.Until(() => !Lessons.IsTutorialPlaying, "end");
        Assert.Equal(errors, Game.Host.Errors.Count);
        CheckOver(TutorialType.SecondStageRewards, wasPlayed: true);
    }

    [Fact]
    public void The_next_lesson_begins_only_where_its_place_is_seen()
    {
        Sample.OpenKingdom(Game);
        // Subscribed, but no object has the tag "cellar" yet, so the lesson has no place to begin.
        Lessons.SubscribeScenario(TutorialType.ThirdStage, new() { tutorialType = TutorialType.ThirdStage, starterTag = "cellar", tutorialSteps = [new TutorialStepDebug()] });

        // With isLast false the end of this lesson may trigger others, which is what the test is
        // about.
        Begin(TutorialType.SecondStage, isLast: false, new TutorialStepDebug());
        Game.Until(() => Lessons.TutorialWasPlayed(TutorialType.SecondStage), "end");
        CheckOver(TutorialType.SecondStage, wasPlayed: true);
        Assert.False(Lessons.TutorialWasPlayed(TutorialType.ThirdStage));

        // Now the place exists, so the end of one more lesson must set off the waiting one.
        Game.Do(() => Game.Host.Scene.Root.Child("Cellar").StartsTutorial("cellar"));
        Begin(TutorialType.SecondStageRewards, isLast: false, new TutorialStepDebug());
        Game.Until(() => Lessons.TutorialWasPlayed(TutorialType.ThirdStage), "go on");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_before_a_lesson_begins_is_not_held_by_it(bool isPrepared)
    {
        Sample.OpenKingdom(Game);
        // With 0 seconds the lesson is through its preparation and waits for a tag that never
        // comes; with 60 it is still preparing. The player leaves in both states.
        Lessons.SubscribeScenario(TutorialType.ThirdStage, new()
        {
            tutorialType = TutorialType.ThirdStage,
            starterTag = "cellar",
            preparationSteps = [new TutorialStepWaitForSeconds { secondsToWait = isPrepared ? 0 : 60 }],
            tutorialSteps = [new TutorialStepTag { stepId = "nowhere", dynamicStep = new TutorialStepDebug() }],
        });
        var cellar = Game.Host.Scene.Root.Child("Cellar");
        Game.Do(() => cellar.StartsTutorial("cellar"));
        Game.Do(() => _ = Lessons.TryPlayTutorial(TutorialType.ThirdStage));
        Game.Host.Run(seconds: .2);
        Assert.True(Lessons.IsTutorialPlaying);
        // Hiding the starting place stands for leaving. The lesson must let go without counting as
        // played, so that it can come again.
        Game.Do(() => cellar.SetActive(false));
        CheckOver(TutorialType.ThirdStage, wasPlayed: false);
    }

    /// Taps in any frame around the first and last highlight must not open a screen that the tutorial doesn't allow.
    [Fact]
    public void Who_taps_on_while_a_lesson_comes_and_goes_meets_no_closed_door()
    {
        Sample.OpenKingdom(Game);
        // The loop and the handler share the frame counter, so the list names each frame in which
        // a press came through during the lesson without a mask.
        var (frame, open) = (0, new List<int>());
        Lessons.SubscribeScenario(TutorialType.ThirdStage, new()
        {
            tutorialType = TutorialType.ThirdStage,
            starterTag = "",
            preparationSteps = [new TutorialStepWaitForSceneLoaded { sceneName = "EmpireScene" }, new TutorialStepWaitNoPopups()],
            tutorialSteps = [new TutorialStepTag { stepId = "late", dynamicStep = new TutorialStepWaitForSeconds { secondsToWait = .2 } }],
        });
        started.Get<TouchDispatcher>().Pressed += _ =>
        {
            if (Lessons.IsTutorialPlaying && !HasMask) open.Add(frame);
        };
        // Started on the scene's loop without waiting, so that the test itself can step through
        // the lesson frame by frame.
        _ = Game.Host.Scene.Loop.Begin(() => Lessons.TryPlayTutorial(TutorialType.ThirdStage));
        for (; frame < 120; frame++)
        {
            // The tag appears only at frame 5, so the taps before it fall into the wait for the
            // first highlight. The 120 frames make two seconds, enough for the highlight of 0.2
            // seconds and for the end.
            if (frame == 5) Game.Host.Scene.Root.Child("Room").Tagged("late");
            // Clicks before each step, so no frame passes without a tap.
            Game.Host.Touches.Click(300, 700);
            Game.Host.Scene.Loop.Step(1 / 60f);
        }
        Assert.Empty(open);
        CheckOver(TutorialType.ThirdStage, wasPlayed: true);
    }

    bool HasMask => started.Get<ISceneNavigationService>().IsSceneLoaded(MaskScene.Name);

    /// <summary>
    /// Lessons begun this way trigger no others, which keeps the test to the one it started.
    /// </summary>
    void Begin(TutorialType type, params TutorialStep[] steps) => Begin(type, isLast: true, steps);

    void Begin(TutorialType type, bool isLast, params TutorialStep[] steps)
    {
        Lessons.SubscribeScenario(type, new() { tutorialType = type, starterTag = "", tutorialSteps = steps, shouldNotTriggerOtherTutorials = isLast });
        Game.Host.Run(() =>
        {
            // The task isn't awaited, because it may last as long as the lesson and Run has to
            // return before that.
            _ = Lessons.TryPlayTutorial(type);
            return Task.CompletedTask;
        });
        // After this half second a short lesson may be over already, while one that blocks or
        // waits longer is still running.
        Game.Host.Run(seconds: .5);
    }

    void CheckOver(TutorialType type, bool wasPlayed)
    {
        // Gives the mask's scene a moment to unload before the check.
        Game.Host.Run(seconds: .2);
        // Compares everything in one tuple, so a failure shows all four values together.
        Assert.Equal((false, false, false, wasPlayed), (Lessons.IsTutorialPlaying, HasMask, started.Get<TouchDispatcher>().IsLocked, Lessons.TutorialWasPlayed(type)));
    }
}
