using System.Text.Json.Nodes;
using Backend.Events;
using Backend.Users;

namespace Backend.Functions;

/// The leaderboards of tournaments. Simulated players fill them.
sealed class EventLeaderboardFunctions(LiveEventRepository ledger, SimulatedPlayerRepository people)
{
    /// The ranking of the player's group. Also works after the event's end, for players who still have its page open.
    [Function("events-getEventLeaderboard")]
    public JsonNode? GetBoard(Call call)
    {
        var (planned, entry) = ledger.Find(call);
        if (!entry.IsTournament) throw FunctionException.InvalidParameter("eventId");
        people.Welcome();                                         // creates the simulated players' records, which hold their names
        return new JsonObject
        {
            ["leaderboard"] = new JsonArray(
                [.. ledger.Board(call.UserId, planned, entry, call.Now).Select((row, place) => people.Row(row.UserId, row.Score, place + 1))]),
        };
    }
}
