/*
 * Runs the first campaign battles with their lessons on, answering a given number of speeches and
 * then fighting on until victory. Between speeches a small autopilot, PlayOn, clicks the most
 * useful highlighted tile, while the local function Go alternates it with waiting until a
 * condition holds. A second test checks that a page closed while the battle scene loads doesn't
 * leave the tutorial hand switched off.
 */
using Engine;
using Engine.Input;
using Game.Battles;
using Game.Battles.Hud;
using Game.Campaign;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Tutorials;
using Game.Tutorials.Mask;
using Game.Widgets.Stories;
using Tests.Heroes;
using Tests.Screens;
using Xunit;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Tests.Battles;

/// Plays the scripted battles of tutorials, by clicks where the hand points or with Enter. Saves a picture of each step.
public sealed class FirstLessonsTests
{
    /// <summary>
    /// steps is how many speeches the test answers. With a null key it clicks where the hand is,
    /// otherwise it answers each speech with that key.
    /// </summary>
    [Theory]
    [InlineData("1-1", TutorialType.BattleStage1, 6, null, "aldric")]
    [InlineData("1-1", TutorialType.BattleStage1, 6, Key.Enter, "aldric")]
    [InlineData("1-2", TutorialType.BattleStage2, 3, null, "aldric", "pip")]
    [InlineData("1-3", TutorialType.BattleStage3, 4, null, "aldric", "pip", "lioba")]
    [InlineData("1-3", TutorialType.BattleStage3, 4, Key.Enter, "aldric", "pip", "lioba")]
    [InlineData("1-4", TutorialType.BattleStage4, 1, null, "aldric", "pip", "lioba")]
    [InlineData("1-4", TutorialType.BattleStage4, 1, Key.A, "aldric", "pip", "lioba")]
    public void The_hand_leads_through_the_first_battles(string stage, TutorialType lesson, int steps, Key? key, params string[] heroes)
    {
        using var started = new StartedGame();
        var shown = new ShownBattle(started, game => game.Order(stage, heroes, level: 5, hasLesson: true));
        var (game, services) = (shown.Game, shown.Services);
        var (story, hand) = (services.Get<CharacterStoryDialogViewModel>(), services.Get<BattleScreenVisuals>().battleMapVisuals.tutorialHandContainer);
        // Fetched before the battle but read after it, so the finished lesson must be added to
        // this same collection.
        var completed = started.Player.data.GetSagaProgressData(SagaDifficulty.Normal).completedTutorialsId;

        game.Host.Stage.Resize(16 / 9f);                          // here, dialogs have the least room
        for (var step = 1; step <= steps; step++)
        {
            Go(until: () => story.ShouldDisplay);
            game.SavePicture($"Lesson-{stage}-{step}", pixelsPerUnit: 1);
            var speaker = services.Get<BattleScreenVisuals>().battleUI.place.Story!;
            // A speech and a tooltip can be open together; the speaker's places must then cover
            // none of the tooltip.
            if (game.Shown<InfoTooltipView>() is { } tooltip) Assert.Equal(0, SpeechPositionFinder.CoveredArea(speaker.Places, default, [tooltip.mainTooltip.Reach]));
            if (key is { } pressed) game.Press(pressed);
            else if (hand.hand.IsOn) game.Click(hand.hand);
            else game.Click(hand);
        }
        Assert.Null(game.Shown<InfoTooltipView>());

        // No speech is left to answer, so the autopilot alone has to bring the battle to its
        // result.
        Go(until: () => shown.Info.result != BattleInfoResult.NotSet);
        Assert.Equal((BattleInfoResult.Victory, lesson), (shown.Info.result, Assert.Single(completed)));

        void Go(Func<bool> until)
        {
            while (!until())
            {
                // A click during a speech could answer it before its picture is saved, so the
                // autopilot pauses while one is displayed. The wait below also ends when tiles are
                // highlighted, because then it is the autopilot's turn to act.
                if (!story.ShouldDisplay) PlayOn(shown);
                shown.RunUntil(() => until() || shown.Services.Get<BattleUIState>().HighlightPerTile.Count > 0);
                game.Host.Run(seconds: .3);
            }
        }
    }

    [Fact]
    public void A_page_at_home_that_closes_as_the_battle_begins_keeps_no_hand_away()
    {
        using var started = new StartedGame();
        started.Recruit("aldric", rank: 1);
        _ = started.Game.Kingdom;
        started.Game.Tap("Heroes").Tap("AllHeroesCell#1").Until(() => started.Game.Stack.ScreenCount == 2, "the card");
        // Subscribed before the battle is created, so the card closes just as the battle scene
        // loads.
        started.Get<Scenes>().Loaded += scene =>
        {
            if (scene.Name == IGameSceneManager.BATTLE_SCENE) started.Game.Stack.CloseScreen(started.Game.Stack.TopScreen!);
        };
        var shown = new ShownBattle(started, game => game.Order(level: 5, hasLesson: true));
        shown.RunUntil(() => shown.Services.Get<CharacterStoryDialogViewModel>().ShouldDisplay);
        Assert.True(shown.Services.Get<BattleScreenVisuals>().battleMapVisuals.tutorialHandContainer.IsOn);
    }

    /// Attacks if possible, else moves towards the enemies, else selects another hero.
    static void PlayOn(ShownBattle shown)
    {
        var (visuals, hud) = (shown.Services.Get<BattleScreenVisuals>().battleMapVisuals, shown.Services.Get<BattleScreenVisuals>().battleUI);
        // With one health point left, any hit that does damage is enough, which keeps the battle
        // short.
        foreach (var enemy in shown.Battle.BattleState.EnemyActingCharacters) enemy.CurrHealth = 1;
        // A lookup keeps the order of its source, so each group starts with its highest Y, the
        // side of the enemies. With moves to Y 2 and Y 4 and no attack on offer, the tile at Y 4
        // is taken. A highlight that isn't on offer gives an empty group, not an error.
        var choices = shown.Services.Get<BattleUIState>().HighlightPerTile.OrderByDescending(offer => offer.Key.Y).ToLookup(offer => offer.Value, offer => offer.Key);
        var best = choices[PossibleHarmfulAbility].Concat(choices[InstantHarmfulAbility]).Concat(choices[PossibleMovement]).Concat(choices[SelectActingCharacter])
            .Concat(choices[SwitchActingCharacter]);
        // Runs at most once. With no suitable tile it falls through to the skip button, which ends
        // the turn.
        foreach (var tile in best.Take(1))
        {
            var point = visuals.PointOf(tile);
            shown.Game.Click(point.X, point.Y);
            return;
        }
        if (hud.battleBottomContainer.IsOn) shown.Game.Click(hud.battleBottomContainer.SkipButton);
    }
}
