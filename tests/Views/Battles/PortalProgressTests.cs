/*
 * Plays turns on a battle with portal spawns and checks what the progress bar and the wave counter
 * show afterwards. The turns go through one shared battle state, on which both view models are
 * built, and the drawn nodes are then read back as a string.
 */
using Engine.Building;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Hud.Progress;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// A portal that summons enemies in turns 2 and 5.
public class PortalProgressTests
{
    [Theory]
    [InlineData(0, "..1..2", 1 / 6f, null)]
    [InlineData(2, "1..2", 1 / 4f, "1/2")]
    [InlineData(3, "1..2", 2 / 4f, "1/2")]
    [InlineData(5, "12", 1, "2/2")]
    [InlineData(9, "12", 1, "2/2")]
    public void Turns_without_a_summon_vanish_as_they_pass(int turns, string nodes, float filled, string? counter)
    {
        // Two of the three spawns share turn 2 and the list is not in turn order, yet two numbered
        // nodes are expected.
        var info = new BattleInfo([], [[]]) { PortalSpawns = [new(5, 1, 1, 1, 0), new(2, 1, 1, 1, 0), new(2, 2, 1, 1, 0)] };
        var battle = new BattleEngineUtils(info, TrialBattle.Map, new DefaultGameRandom(1));
        var (bar, waves) = (new PortalBattleProgressBarViewModel(info, battle.BattleState, battle.PortalSummonsManager), new BattleWavesCounterViewModel(info, battle.BattleState));
        var game = new PlayedGame(aspect: .75f, bindings: services => services.BindInstance(bar));
        var view = new TemplateInstantiator<PortalBattleProgressBarView>(root => root.Fill().PortalBar().Center(520, 20)).Create(game.Host.Scene.Root);

        waves.OnWaveStarted(0, 3);
        for (var turn = 0; turn < turns; turn++)
        {
            battle.BattleState.IncrementTurnsTaken();
            bar.OnTurnTaken();
            waves.OnTurnTaken();
        }
        if (turns == 3) game.SavePicture("Hud-portal");
        // A node with no number counts as a dot. After 3 turns, 1..2 is left with 2 of 4 nodes
        // filled.
        var shown = string.Concat(view.Object.GetAll<PortalTurnNodeView>(includeInactive: false).Select(node => node.turnNumberText.Text.PadLeft(1, '.')));
        Assert.Equal((nodes, filled, counter), (shown, view.slider.Part, waves.WaveCounterValue));
    }
}
