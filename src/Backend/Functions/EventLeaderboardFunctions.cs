using System.Text.Json.Nodes;
using Backend.Events;
using Backend.Users;

namespace Backend.Functions;

/// The boards of tournaments, which the simulated players fill.
sealed class EventLeaderboardFunctions(LiveEventRepository ledger, SimulatedPlayerRepository people)
{
    /// Also after the end, as long as the event is known: whoever has left its page open finds the last ranks there.
    [Function("events-getEventLeaderboard")]
    public JsonNode? GetBoard(Call call)
    {
        var (planned, entry) = ledger.Find(call);
        if (!entry.IsTournament) throw FunctionException.InvalidParameter("eventId");
        people.Welcome();                                         // so that each has a name
        return new JsonObject
        {
            ["leaderboard"] = new JsonArray(
                [.. ledger.Board(call.UserId, planned, entry, call.Now).Select((row, place) => people.Row(row.UserId, row.Score, place + 1))]),
        };
    }
}
