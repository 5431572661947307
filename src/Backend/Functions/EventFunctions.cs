/*
 * Lists running and coming events, takes tournament points and shows rankings. Listing enters the
 * player in the events through the ledger; posting points and reading a board look his entry up
 * and refuse him if he has none or names another group. The book supplies the events' times and
 * words.
 */
using System.Text.Json.Nodes;
using Backend.Events;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Live events and their tournaments.
sealed class EventFunctions(BackendStore store, EventLedger ledger, IEventBook book)
{
    const long Hour = 60 * 60 * 1000, Announced = 48 * Hour, BoardKept = 24 * Hour;
    const int NotStartedYet = 307;

    [Function("events-getEventsData")]
    public JsonNode? GetAll(Call call)
    {
        ledger.Settle(call.UserId, call.Now);
        ledger.Forget(call.UserId, call.Now);
        var language = Call.Optional<string>(call.Data, "langCode") ?? "en";
        return new JsonObject { ["events"] = new JsonArray([.. book.EventsBetween(call.Now, call.Now + Announced).Select(planned => Tell(call.UserId, planned, language))]) };
    }

    [Function("events-postEventActivity")]
    public JsonNode? Post(Call call)
    {
        // The event's id, group and points lie in a nested object, so Find gets a copy of the call
        // with that object as its data. User and time stay the same.
        var activity = call with { Data = call.Data["activityData"] as JsonObject ?? throw Refusal.InvalidParameter("activityData") };
        var (planned, entry) = Find(activity);
        if (!entry.IsTournament || activity.Number("pointsTotal") is < 0 or > int.MaxValue) throw Refusal.InvalidParameter("activityData");
        // Events are listed up to 48 hours ahead, so a player can have an entry before the start.
        if (call.Now < planned.Start) throw new Refusal(NotStartedYet, "The event has not begun yet");
        return new JsonObject { ["score"] = ledger.Score(call.UserId, planned, entry, (int)activity.Number("pointsTotal"), call.Now) };
    }

    [Function("events-getEventLeaderboard")]
    public JsonNode? GetBoard(Call call)
    {
        var (planned, entry) = Find(call);
        // With an end at 12:00, the board can be read until just before 12:00 the next day.
        if (!entry.IsTournament || call.Now >= planned.End + BoardKept) throw Refusal.InvalidParameter("eventId");
        return new JsonObject
        {
            ["leaderboard"] = new JsonArray([.. ledger.Board(call.UserId, planned, entry, call.Now).Select((row, place) => Row(row.UserId, row.Score, place + 1))]),
        };
    }

    (PlannedEvent, EventEntry) Find(Call call)
    {
        var id = call.Key("eventId");
        if (book.Find(id) is not { } planned || ledger.Find(call.UserId, id) is not { } entry) throw Refusal.InvalidParameter("eventId");
        return call.Text("groupId") == entry.groupId ? (planned, entry) : throw Refusal.InvalidParameter("groupId");
    }

    JsonObject Tell(string userId, PlannedEvent planned, string language)
    {
        // Works on a copy, so that the words in the player's language don't get into the ledger's
        // entry.
        var definition = ledger.Enter(userId, planned).definition.DeepClone().AsObject();
        (definition["name"], definition["description"]) = book.WordsOf(planned, (int)definition["missionType"]!, language);
        return definition;
    }

    JsonObject Row(string userId, int score, int rank)
    {
        // Without a stored record the row remains, with null for name, guild tag and avatar.
        // Values are cloned because a JSON node can have only one parent.
        var user = store.Read($"{UserRecords.Full}/{userId}");
        return new()
        {
            ["userId"] = userId,
            ["rank"] = rank,
            ["score"] = score,
            ["name"] = user?["name"]?.DeepClone(),
            ["guildTag"] = user?["guildTag"]?.DeepClone(),
            ["avatar"] = user?["avatar"]?.DeepClone(),
        };
    }
}
