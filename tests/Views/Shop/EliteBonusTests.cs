/*
 * Checks the line about the elite pass bonus on a victory page. Each case changes the percentage
 * and the running state in the saved pass data first, because the page is presented from that data
 * afterwards.
 */
using Game.Passes;
using Tests.Completion;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shop;

public sealed class EliteBonusTests
{
    [Theory]
    [InlineData(0, true, "An elite pass gives up to 10%*")]
    [InlineData(5, true, "Your elite pass gives 5%*")]
    [InlineData(0, false, "The bonus returns*")]
    public void A_result_tells_what_the_elite_track_adds(int percent, bool isRunning, string expected)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        Sample.OpenKingdom(started.Game);
        var pass = started.Player.data.GetPassSaveData(PassType.BattlePass);
        pass.CurrentCycle!.extraXpMultiplierPercentage = percent;
        // A cycle whose start equals its end spans no time, so the pass no longer counts as
        // running.
        if (!isRunning) pass.currentCycleStart = pass.currentCycleEnd;
        started.Game.Present(started.Game.Victory()).Tap("EliteBonus").See(expected);
    }
}
