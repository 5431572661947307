/*
 * Lists the live events of the next 48 hours for a player and passes his tournament scores on to
 * the repository. A listing first has the repository settle, renew and forget for this player,
 * then enters him in each event that it returns. A score is taken only for a tournament that has
 * begun.
 */
using System.Text.Json.Nodes;
using Backend.Events;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Live events, and the scores of their tournaments.
sealed class LiveEventFunctions(LiveEventParticipationRepository repository, ILiveEventScheduler scheduler)
{
    const long Hour = 60 * 60 * 1000, Announced = 48 * Hour;
    const int NotStartedYet = 307;

    [Function("events-getEventsData", SkipsSimulation = true)]
    public object GetAll(Call call)
    {
        repository.Settle(call.UserId, call.Now);
        repository.RenewInboxMessages(call.UserId, call.Now);
        repository.Forget(call.UserId, call.Now);
        var language = Call.Optional<string>(call.Data, "langCode") ?? "en";
        return new { events = scheduler.EventsBetween(call.Now, call.Now + Announced).Select(eventRun => Describe(call.UserId, eventRun, language)).ToList() };
    }

    [Function("events-postEventActivity", SkipsSimulation = true)]
    public object Post(Call call)
    {
        // The nested object takes the place of the call's data, so that the lookups below read
        // from it.
        var activity = call with { Data = call.Data["activityData"] as JsonObject ?? throw FunctionException.InvalidParameter("activityData") };
        var (eventRun, entry) = repository.Find(activity);
        // The range is checked here because the cast to int below would distort a total above
        // 2147483647.
        if (!entry.IsTournament || activity.Number("pointsTotal") is < 0 or > int.MaxValue) throw FunctionException.InvalidParameter("activityData");
        if (call.Now < eventRun.Start) throw new FunctionException(NotStartedYet, "The event has not begun yet");
        return new { score = repository.Score(call.UserId, eventRun, entry, (int)activity.Number("pointsTotal"), call.Now) };
    }

    JsonObject Describe(string userId, LiveEventRun eventRun, string language)
    {
        // Entering comes first, since the texts depend on the missionType of the definition that
        // it returns.
        var definition = repository.Enter(userId, eventRun).definition;
        (definition["name"], definition["description"]) = scheduler.TextsOf(eventRun, (int)definition["missionType"]!, language);
        return definition;
    }
}
