using Backend.Events;
using Backend.Users;

namespace Backend.Functions;

/// The leaderboards of tournaments. Simulated players fill them.
sealed class EventLeaderboardFunctions(LiveEventParticipationRepository repository, SimulatedPlayerRepository simulatedPlayers)
{
    /// The ranking of the player's group in a tournament, as an array with the name "leaderboard". Also works after the tournament's end, for players who
    /// still have its page open.
    [Function("events-getEventLeaderboard")]
    public object GetBoard(Call call)
    {
        var (eventRun, entry) = repository.Find(call);
        if (!entry.IsTournament) throw FunctionException.InvalidParameter("eventId");
        simulatedPlayers.CreateRecords();                                         // creates the simulated players' records, which hold their names
        var rows = repository.Board(call.UserId, eventRun, entry, call.Now);
        return new { leaderboard = rows.Select((row, index) => simulatedPlayers.Row(row.UserId, row.Score, index + 1)) };
    }
}
