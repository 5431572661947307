/*
 * Remembers for each current offer window the level at which the player first asked for it, and
 * generates his offers from those levels.
 */
using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// The offers of the day. A player whose level rises keeps the offers that he has already seen.
sealed class OfferFunctions(BackendStore store, IOnlineOfferGenerator scheduler)
{
    const string Levels = "offers";

    [Function("offers-offerInstance-get", SkipsSimulation = true)]
    public JsonNode? Get(Call call)
    {
        var path = $"{Levels}/{call.UserId}";
        var (known, level) = (store.Read(path), store.FindUser(call.UserId)?.playerLevel ?? 1);
        // A window first seen at level 10 stays at 10 when he reaches 12, while a new window
        // starts at 12.
        var levels = scheduler.WindowsAt(call.Now).ToDictionary(window => window, window => (int?)known?[window] ?? level);
        var record = new JsonObject(levels.Select(entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value)));
        // The record holds only current windows, so writing it drops the past ones.
        if (!JsonNode.DeepEquals(record, known)) store.Write(path, record);
        return JsonNode.Parse(scheduler.OffersIn(levels, call.UserId, Call.Optional<string>(call.Data, "langCode") ?? "en"));
    }
}
