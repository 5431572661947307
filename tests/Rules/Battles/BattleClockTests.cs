/*
 * Checks when the battle clock counts time and when it stands still. The clock is driven by a
 * frame loop that moves only when Step is called, so the expected times are exact. The last test
 * hands the same clock to an engine and lets a listener step the loop during a dialog.
 */
using Engine;
using Game.Battles.Control;
using Game.Battles.Flow;
using Xunit;

namespace Tests.Battles;

public sealed class BattleClockTests
{
    const float Frame = .25f;

    readonly FrameLoop frameLoop = new();
    readonly BattleClock clock;

    public BattleClockTests() => clock = new(frameLoop);

    [Fact]
    public void It_stands_until_all_who_have_paused_it_let_it_go_on()
    {
        frameLoop.Step(Frame);
        clock.Pause();                                            // a dialog is shown
        clock.Pause();                                            // and the player also opens the menu
        frameLoop.Step(Frame);
        clock.Resume();
        frameLoop.Step(Frame);
        clock.Resume();
        frameLoop.Step(Frame);
        // Only the first and the last step count. After the first Resume one of the two pauses
        // still holds, so the third step adds nothing.
        Assert.Equal(TimeSpan.FromSeconds(2 * Frame), clock.Elapsed);
    }

    [Fact]
    public void Nothing_sets_it_going_again_after_the_last_blow()
    {
        clock.Pause();
        clock.Stop();
        // This matches the pause above, so only Stop can still hold the clock.
        clock.Resume();
        frameLoop.Step(Frame);
        Assert.Equal(TimeSpan.Zero, clock.Elapsed);
    }

    [Fact]
    public async Task Nobody_loses_time_while_somebody_speaks()
    {
        Board board = new("..a\nA..");
        using var content = board.UseContent();
        board.Battle.BattleInfo.IsQuickBattle = true;
        Speaker speaker = new(frameLoop);
        using BattleEngine engine = new(board.Battle, BattleControllers.BothAutomated(board.Battle), speaker, clock);
        await engine.Run();
        // Without this check the test would also pass if no dialog took place, because nothing
        // else steps the loop.
        Assert.True(speaker.HasSpoken);
        Assert.Equal(0, board.Battle.BattleInfo.LeaderboardTimeMs);
    }

    sealed class Speaker(FrameLoop frameLoop) : IBattleListener
    {
        public bool HasSpoken { get; private set; }

        public ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
        {
            // A quarter of a second passes here, which would appear as 250 ms if the clock were
            // running.
            frameLoop.Step(Frame);
            HasSpoken = true;
            return default;
        }
    }
}
