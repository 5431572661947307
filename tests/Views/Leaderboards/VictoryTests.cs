/*
 * Follows a won battle from its result to the stage's leaderboard. The battle is rebuilt with a
 * short time and handed to the run poster, then the same battle is presented on the victory
 * screen, which must tell the rank and lead to the board.
 */
using Game.Battles;
using Game.Campaign;
using Game.Leaderboards;
using Tests.Completion;
using Tests.Players;
using Tests.Profiles;
using Xunit;

namespace Tests.Leaderboards;

public sealed class VictoryTests
{
    [Fact]
    public void A_fast_victory_tells_its_place_and_leads_to_the_board()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var game = started.Game;
        game.GoOnline();
        game.HearAll();                                           // popups about the arena may open first
        var payload = game.Victory();
        var battle = payload.Battle!;
        // The board shows whole seconds, so 9,100 ms must appear there as 00:09.
        battle = new(battle.localPlayer!, battle.enemyPlayer!) { StageData = battle.StageData, difficulty = SagaDifficulty.UltraNightmare, completionStats = new(3, 9_000), LeaderboardTimeMs = 9_100 };
        game.Host.Run(() =>
        {
            started.Get<StageLeaderboardRunPoster>().HandleBattleEvent(BattleInfoResult.Victory, battle);
            return Task.CompletedTask;
        });
        game.Present(payload with { Battle = battle }).See("Rank 1 in the world").Settled().SavePicture("Victory-Rank");
        game.Tap("Leaderboard").See("00:09");
    }
}
