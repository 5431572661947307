/*
 * Plays the game at random to find states that the player can't leave, and errors on the way. Each
 * step may open a popup, empties the energy, and then presses Escape, touches any point or clicks
 * a button. After the last step, StepHome is repeated until the kingdom is reached. Its battle
 * button must then still work.
 */
using Engine.Input;
using Game.Guilds.Editing;
using Game.Guilds.Profile;
using Game.Home;
using Game.Players.Energy;
using Game.PlayModes;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Summons;
using Game.Summons.Reveal;
using Tests.Players;
using Xunit;

namespace Tests.Screens;

public class RandomWalkTests
{
    const int Steps = 10_000;

    /// Escape doesn't close battles, results and dialogs in a land.
    static readonly string[] waysOut = ["Retreat", "CollectButton", "HomeButton", "Continue", "Skip"];

    [Fact]
    public void Whatever_the_player_touches_the_way_home_stays_open()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        _ = started.Player;
        var energy = started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        IUIController<VoidPayload>[] popups = [.. game.Kingdom.Get<IReadOnlyList<IUIController<VoidPayload>>>()     // these open without a click
            .Where(popup => popup is not (ISummonAnimationUIController or ITavernUIController or IGuildProfileUIController or IGuildCreateEditUIController))];      // these need a payload
        // The fixed seed repeats the same draws in each run. StepHome shares them, so one more or
        // one fewer call shifts all that follow.
        var random = new Random(7);
        var (host, stage) = (game.Host, game.Host.Stage);
        HashSet<string> seen = [];
        for (var i = 0; i < Steps; i++)
        {
            if (game.Stack.TopScreen is { } screen) seen.Add(screen.Name);
            // Must come before this step's click, which could otherwise accept. The question can
            // still be left in another way.
            if (game.Stack.TopScreen is CharacterAlertDialog alert && EndsTheWalk(alert)) alert.AcceptButton.Interactable = false;
            // Popups take turns: step 0 opens the first, step 250 the second, 40 times in all. A
            // turn that falls into a battle is skipped, not made up for.
            if (i % 250 == 0 && !started.IsInBattle) game.Open(() => popups[i / 250 % popups.Length].Show(default));
            if (energy.EnergyRemaining > 0) energy.UseEnergy(energy.EnergyRemaining, "Test");     // battles have their own random test
            // Read anew in each step, since the last one may have changed the screen. At least one
            // button must be active, or the next line throws.
            var buttons = stage.Root.GetAll<Button>(includeInactive: false).ToArray();
            var place = buttons[random.Next(buttons.Length)].Object.World.Translation;
            // Of 24 steps, about 3 press Escape, 7 touch any point and 14 click the chosen button.
            // Its place is counted from the middle of the stage with y upwards, but touches from
            // the top left with y downwards: on a stage of 720 x 1280, (100, 200) becomes (460,
            // 440).
            if (random.Next(8) == 0) host.Keyboard.Press(Key.Escape);
            else if (random.Next(3) == 0) host.Touches.Click(random.NextSingle() * stage.Width, random.NextSingle() * stage.Height);
            else host.Touches.Click(place.X + stage.Width / 2, stage.Height / 2 - place.Y);
            // Runs 0 to 4 frames, so the next input can arrive before the game has reacted to this
            // one.
            host.Run(seconds: random.Next(5) / 60.0);
            if (i % 4 == 0) game.Settle();                        // in the other steps, the game may still be loading
        }
        game.Until(() => StepHome(started, random), "find the way home");
        Assert.InRange(seen.Count, 9, int.MaxValue);
        Assert.Empty(host.Errors);
        game.Shown<KingdomScreen>()!.battleButton.Click();
        game.Settle();
        Assert.NotNull(game.Shown<PlayModesView>());
    }

    /// Makes a step towards home. Returns true at home. If a button has no effect, Escape has one, and vice versa.
    static bool StepHome(StartedGame started, Random random)
    {
        var game = started.Game.Settled();                        // otherwise Escape would close a question before its buttons are visible
        // An empty stack isn't enough, since lands and battles aren't screens on it either.
        if (game.Stack.IsEmpty && game.Shown<KingdomScreen>() is not null && !started.Get<ILoadingProgressOverlay>().IsDisplaying()) return true;
        if (game.Stack.TopScreen is CharacterAlertDialog { closeButton.Object.ActiveSelf: false } dialog)              // this question requires an answer
            game.Click(random.Next(2) == 0 && dialog.RejectButton.Object.ActiveSelf ? dialog.RejectButton : dialog.AcceptButton);
        else if (random.Next(4) > 0 && waysOut.Select(game.Host.StageInspector.PointOf).FirstOrDefault(point => point != null) is { } delta) game.Click(delta.X, delta.Y);
        else game.Back();
        // Also after the step that reaches home: the next call notices it, once the game has
        // settled.
        return false;
    }

    /// <summary>
    /// Compares whole texts in English. If one is reworded or translated, its accept button stays
    /// enabled.
    /// </summary>
    static bool EndsTheWalk(CharacterAlertDialog alert)
        => alert.DialogText.Text is "Leave Thornvale?" or "Restart the game in this language?" || alert.DialogTitle.Text == "Delete account";
}
