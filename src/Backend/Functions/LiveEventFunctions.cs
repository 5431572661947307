using System.Text.Json.Nodes;
using Backend.Events;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Live events, and the scores of their tournaments.
sealed class LiveEventFunctions(LiveEventRepository ledger, ILiveEventScheduler book)
{
    const long Hour = 60 * 60 * 1000, Announced = 48 * Hour;
    const int NotStartedYet = 307;

    [Function("events-getEventsData", SkipsSimulation = true)]
    public JsonNode? GetAll(Call call)
    {
        ledger.Settle(call.UserId, call.Now);
        ledger.RenewLetters(call.UserId, call.Now);
        ledger.Forget(call.UserId, call.Now);
        var language = Call.Optional<string>(call.Data, "langCode") ?? "en";
        return new JsonObject
        {
            ["events"] =
            new JsonArray([.. book.EventsBetween(call.Now, call.Now + Announced).Select(planned => Tell(call.UserId, planned, language))])
        };
    }

    [Function("events-postEventActivity", SkipsSimulation = true)]
    public JsonNode? Post(Call call)
    {
        var activity = call with { Data = call.Data["activityData"] as JsonObject ?? throw FunctionException.InvalidParameter("activityData") };
        var (planned, entry) = ledger.Find(activity);
        if (!entry.IsTournament || activity.Number("pointsTotal") is < 0 or > int.MaxValue) throw FunctionException.InvalidParameter("activityData");
        if (call.Now < planned.Start) throw new FunctionException(NotStartedYet, "The event has not begun yet");
        return new JsonObject { ["score"] = ledger.Score(call.UserId, planned, entry, (int)activity.Number("pointsTotal"), call.Now) };
    }

    JsonObject Tell(string userId, LiveEventRun planned, string language)
    {
        var definition = ledger.Enter(userId, planned).definition;
        (definition["name"], definition["description"]) = book.TextsOf(planned, (int)definition["missionType"]!, language);
        return definition;
    }
}
