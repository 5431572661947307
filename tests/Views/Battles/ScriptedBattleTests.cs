/*
 * Plays short tutorial scripts in a real battle by clicking on the screen, and checks which step
 * the script has reached. Begin puts one script into the data tables, starts the battle and waits
 * for the first wave, so it has to come before the helpers that read the shown battle. The dialog
 * of a step made by Say is the name of its action type, which lets the tests follow the script
 * through Said. Dispose checks for errors and ends the replacement of the tables.
 */
using Game.Battles;
using Game.Battles.Control.Scripts;
using Game.Battles.Hud;
using Game.Battles.Hud.Pause;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Campaign;
using Game.Characters;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.Tutorials;
using Game.Widgets.Stories;
using Tests.Screens;
using Xunit;
using static Game.Battles.Control.Scripts.ScriptableBattleAction.ActionType;
using Step = Game.Battles.Control.Scripts.ScriptableBattleAction;

namespace Tests.Battles;

/// Tests with the scripted battle of the first stage, played by clicks.
public sealed class ScriptedBattleTests : IDisposable
{
    const TutorialType Lesson = TutorialType.BattleStage1;

    readonly StartedGame started = new();
    IDisposable content = null!;
    ShownBattle shown = null!;

    PlayedGame Game => shown.Game;
    BattleScreenVisuals Screen => shown.Services.Get<BattleScreenVisuals>();
    BattleUI Hud => Screen.battleUI;
    IBattleState State => shown.Battle.BattleState;
    ICharacter Hero => State.FriendlyActingCharacters[0];
    ICharacter Enemy => State.EnemyActingCharacters[0];
    string? Said => shown.Services.Get<CharacterStoryDialogViewModel>() is { ShouldDisplay: true } story ? story.CurrentState!.CharacterSaying : null;
    /// <summary>
    /// Goes through started instead of shown, so a test can fill it before Begin.
    /// </summary>
    List<TutorialType> Completed => started.Player.data.GetSagaProgressData(SagaDifficulty.Normal).completedTutorialsId;

    [Fact]
    public void Only_what_the_hand_points_at_goes_on()
    {
        Begin(Say(DialogOnly), Say(ClassDiagram), Say(DialogOnly), Say(SelectEnemyCharacter), Say(CharacterInfoAbility), Say(SelectCharacter),
            new() { actionType = Move, position = new(2, 3) }, Say(SkipTurn), Say(SelectCharacter),
            new() { actionType = SelectAbility, abilityIndex = 1 }, new() { actionType = PerformAction, isGuaranteedKillAction = true });

        Game.SavePicture("Script-dialog");
        // The tap on the hero moves the dialog on but selects nobody.
        Tap(Hero);
        Assert.Equal(("ClassDiagram", null), (Said, State.ActingCharacter));
        Game.Click(Hud.classDiagramPanel);
        Assert.NotNull(Game.Shown<InfoTooltipView>());
        // Neither tap selects the hero. Together they lead from the open tooltip over DialogOnly
        // to SelectEnemyCharacter.
        Tap(Hero);
        Tap(Hero);
        Assert.Equal(("SelectEnemyCharacter", null), (Said, State.ActingCharacter));
        Tap(Enemy);
        Game.Click((global::Engine.ISceneElement)Hud.GetCharacterInfoAbilityItemAtIndex(0)!);
        Hud.DismissTooltips();
        Game.SavePicture("Script-hero");
        Tap(Hero);

        // The script waits for the move to (2, 3), so the attack and the skipped turn must leave
        // no trace.
        Tap(Enemy);
        Game.Click(Hud.battleBottomContainer.SkipButton);
        Assert.Equal((Hero, true, 0), (State.ActingCharacter, Enemy.IsFullyHealed, State.TurnsTaken));
        Tap(new GridPosition(2, 3));
        WaitFor("SkipTurn");
        Game.SavePicture("Script-skip");
        Game.Click(Hud.battleBottomContainer.SkipButton);
        WaitFor("SelectCharacter");
        Tap(Hero);

        // The step asks for index 1. A click on index 2 leaves index 0 selected.
        Game.Click(Hud.abilitySelectionPanel.GetAbilityItem(Hero.CharacterAbilities[2])!);
        Assert.Same(Hero.CharacterAbilities[0], shown.Services.Get<BattleUIState>().SelectedAbility);
        Game.Click(Hud.abilitySelectionPanel.GetAbilityItem(Hero.CharacterAbilities[1])!);
        Game.SavePicture("Script-kill");
        Assert.Empty(Completed);
        Tap(Enemy);

        WaitForWave(1);
        // The guaranteed kill holds for one action: the flag is off again when the next wave is
        // there.
        Assert.Equal((1, false), (Hero.CharacterAbilities[1].Uses, State.IsGuaranteedKillAction));
        Assert.Equal([Lesson], Completed);
        Assert.False(Hud.skipTutorialButton.IsOn);
    }

    [Fact]
    public void A_pause_in_a_lesson_has_the_touches_to_itself()
    {
        Begin(Say(DialogOnly), Say(SelectCharacter));
        // A preferred speed of 3 would show up in the time scale if closing the pause applied it,
        // but a lesson goes on at 1.
        shown.Services.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.preferredAutoBattleSpeed = 3;
        Hud.pauseDialogContainer.Show(PauseBattleContainer.NormalPauseState);
        Game.SavePicture("Script-pause");
        Game.Click(Hud.pauseDialogContainer.continueButton);
        Assert.Equal(("DialogOnly", false, 1f), (Said, Hud.pauseDialogContainer.IsOn, Game.Host.Scene.Loop.TimeScale));
        Tap(Hero);
        Assert.Equal("SelectCharacter", Said);
    }

    [Fact]
    public void Free_play_lasts_to_the_next_wave()
    {
        Begin(Say(FreePlayTillNextWave), Say(AutoBattleButton));
        // Free play has a dialog in its step too, but nothing is shown until the wave is won.
        Assert.Null(Said);
        WinWave();

        WaitFor("AutoBattleButton");
        Game.Click(Hud.autoBattleButton);
        shown.RunToEnd();
        Assert.Equal([Lesson], Completed);
    }

    /// No hero is selected, so the attack is impossible.
    [Fact]
    public void A_step_that_cannot_be_played_ends_the_script_and_the_battle_goes_on_by_hand()
    {
        Begin(Say(PerformAction), Say(SelectEnemyCharacter));

        Assert.Null(Said);
        Tap(Hero);
        Assert.Equal(Hero, State.ActingCharacter);
    }

    /// The second tutorial needs Aldric's second ability.
    [Theory]
    [InlineData(0, "DialogOnly")]
    [InlineData(9, null)]
    public void A_skipped_script_goes_on_with_the_next_wave_if_it_can(int cooldown, string? said)
    {
        // The checkpoint is where a skipped script can resume. With cooldown 0 its dialog comes up
        // in wave 1; with 9 the condition fails, and the lesson counts as completed.
        Begin(Say(SelectEnemyCharacter), Say(SkipTurn),
            new() { actionType = DialogOnly, dialog = Say(DialogOnly).dialog, isCheckpoint = true, unlockCondition = new(true, 0, 1) });
        Hero.ContextData.SetAbilityCooldown(Hero.CharacterAbilities[1], cooldown);

        Game.Click(Hud.skipTutorialButton);
        Assert.Null(Said);
        WinWave();

        Assert.Equal((said, said == null), (Said, Completed.Contains(Lesson)));
    }

    [Theory]
    [InlineData(true, "aldric")]
    [InlineData(false, "pip")]
    public void Nobody_is_taught_twice_or_with_other_heroes(bool wasTaught, string hero)
    {
        if (wasTaught) Completed.Add(Lesson);
        Begin([hero], Say(DialogOnly));

        Assert.Equal((null, false), (Said, Hud.skipTutorialButton.IsOn));
        // The party without Aldric completes the lesson without seeing it, and a lesson completed
        // before isn't entered a second time.
        Assert.Equal([Lesson], Completed);
    }

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        content.Dispose();
        // Disposing shown also disposes started.
        shown.Dispose();
    }

    static Step Say(Step.ActionType type) => new() { actionType = type, dialog = [new() { characterSaying = $"{type}", ignoreClicks = true }] };

    void Begin(params Step[] steps) => Begin(["aldric"], steps);

    void Begin(string[] heroes, params Step[] steps)
    {
        var script = new ScriptedBattleData
        {
            stageId = "CampaignStage-E01-S01",
            battleConfig = new() { actions = steps, isSkipAllowed = true },
            tutorialConfig = new() { tutorialType = Lesson },
            validParty = [18],
        };
        // The script has to be in the tables before the battle starts.
        content = DataLoader.Replace(RealContent.Tables.With(new ScriptedBattlesDataObject { scriptedBattleData = [script] }));
        shown = new(started, game => game.Order("1-1", heroes, hasLesson: true));
        WaitForWave(0);
    }

    /// <summary>
    /// Works from wave 0. With 1 health left, one attack is enough, and the hero is tapped just
    /// when he isn't selected yet.
    /// </summary>
    void WinWave()
    {
        Enemy.CurrHealth = 1;
        if (State.ActingCharacter != Hero) Tap(Hero);
        Tap(Enemy);
        WaitForWave(1);
    }

    void WaitForWave(int wave) => WaitUntil(() => State.Wave == wave && Hud.battleBottomContainer.IsOn);
    void WaitFor(string text) => WaitUntil(() => Said == text);

    /// <summary>
    /// The half second after the test gives the screen time to settle before the next click.
    /// </summary>
    void WaitUntil(Func<bool> test)
    {
        shown.RunUntil(test);
        Game.Host.Run(seconds: .5);
    }

    void Tap(ICharacter character) => Tap(shown.Battle.BattleMapManager.GetCharacterPositions(character).Origin);

    void Tap(GridPosition tile)
    {
        var point = Screen.battleMapVisuals.PointOf(tile);
        Game.Click(point.X, point.Y);
    }
}
