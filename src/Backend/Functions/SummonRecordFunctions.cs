using System.Text.Json.Nodes;
using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Stores the result of each summon, so that a repeated call or a restored save gets the same heroes.
sealed class SummonRecordFunctions(BackendStore store, ISummonEventScheduler scheduler)
{
    const string Records = "summons", Seed = "world/summons";
    const long DaysAhead = 14, Day = 24 * 60 * 60 * 1000;
    const int MaxAtOnce = 1000;

    [Function("summon-featured-getEvents", SkipsSimulation = true)]
    public JsonNode? GetEvents(Call call)
    {
        if (store.Read(Seed) is not { } seed) store.Write(Seed, seed = store.CreateSeed());
        return new JsonObject { ["items"] = JsonNode.Parse(scheduler.EventsBetween(call.Now, call.Now + DaysAhead * Day, (int)seed)) };
    }

    [Function("summon-getSummonsInfo", SkipsSimulation = true)]
    public JsonNode? GetInfo(Call call)
    {
        var (summon, first, amount) = (Int(call, "summonId"), Int(call, "startingSummonSerial"), Int(call, "amount"));
        if (amount > MaxAtOnce) throw FunctionException.InvalidParameter("amount");
        return new JsonObject
        {
            ["summons"] = new JsonObject(
                from serial in Enumerable.Range(0, amount).Select(step => (long)first + step)
                let known = Find(call.UserId, summon, serial)
                where known != null
                select KeyValuePair.Create($"{serial}", (JsonNode?)known)),
        };
    }

    /// Returns the heroes of this summon. Draws them only at the first call; the game decides what duplicates are worth.
    [Function("summon-performSummons", SkipsSimulation = true)]
    public JsonNode? Perform(Call call)
    {
        var kept = new JsonArray();
        foreach (var summon in call.Each("summons"))
        {
            var (id, serial, hero) = (Int(summon, "summonId"), Int(summon, "summonSerial"), Int(summon, "summonedHeroId"));
            var known = Find(call.UserId, id, serial);
            if (known != null && (int)known["summonedHeroId"]! != hero) throw FunctionException.InvalidParameter("summonedHeroId");
            if (known == null) store.Write(PathOf(call.UserId, id, serial), known = RecordOf(summon));
            if (kept.Count == MaxAtOnce) throw FunctionException.InvalidParameter("summons");
            kept.Add(known);
        }
        return new JsonObject { ["summons"] = kept };
    }

    JsonNode? Find(string userId, int summon, long serial) =>
        store.Read(PathOf(userId, summon, serial)) is { } known && scheduler.IsKnown(summon, (int)known["summonedHeroId"]!) ? known : null;

    static JsonObject RecordOf(Call summon)
    {
        var record = new JsonObject();
        foreach (var key in (string[])["summonId", "summonSerial", "summonedHeroId", "extraHeroId", "summonedHeroRarity"]) record[key] = Int(summon, key);
        foreach (var key in (string[])["summonedHeroAmount", "extraHeroAmount"])
            if (Call.Optional<int?>(summon.Data, key) is { } amount) record[key] = amount;
        return record;
    }

    static string PathOf(string userId, int summon, long serial) => $"{Records}/{userId}/{summon}/{serial}";

    static int Int(Call call, string key) => call.Number(key) is >= 0 and <= int.MaxValue and var number ? (int)number
        : throw FunctionException.InvalidParameter(key);
}
