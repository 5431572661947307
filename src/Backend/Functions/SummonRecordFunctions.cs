/*
 * Keeps one record for each player, summon and serial number, and hands out the schedule of summon
 * events. The client reports the heroes, Perform stores the first report for a serial, and GetInfo
 * reads a range of serials back. Both use Find, which treats a record as absent if the scheduler
 * doesn't know its hero, so that such a serial can be written again.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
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
    public object GetEvents(Call call)
    {
        // The first call creates the seed for the whole world, and later calls pass the same one
        // to the scheduler.
        if (store.Read(Seed) is not { } seed) store.Write(Seed, seed = store.CreateSeed());
        return new { items = JsonNode.Parse(scheduler.EventsBetween(call.Now, call.Now + DaysAhead * Day, (int)seed)) };
    }

    [Function("summon-getSummonsInfo", SkipsSimulation = true)]
    public object GetInfo(Call call)
    {
        var (summon, first, amount) = (Int(call, "summonId"), Int(call, "startingSummonSerial"), Int(call, "amount"));
        if (amount > MaxAtOnce) throw FunctionException.InvalidParameter("amount");
        // Serials are counted as long, so a start of 2147483647 goes on to 2147483648 instead of
        // turning negative. Serials without a record are left out of the answer.
        var summons =
            from serial in Enumerable.Range(0, amount).Select(step => (long)first + step)
            let record = Find(call.UserId, summon, serial)
            where record != null
            select (serial, record);
        return new { summons = summons.ToDictionary() };
    }

    /// Stores the summoned heroes and returns them. A repeated call changes nothing.
    [Function("summon-performSummons", SkipsSimulation = true)]
    public object Perform(Call call)
    {
        List<SummonRecord> kept = [];
        foreach (var summon in call.Each("summons"))
        {
            var (id, serial, hero) = (Int(summon, "summonId"), Int(summon, "summonSerial"), Int(summon, "summonedHeroId"));
            var known = Find(call.UserId, id, serial);
            // A stored serial can't change its hero. Other differences in a repeated call are
            // ignored, and the stored values are returned.
            if (known != null && known.summonedHeroId != hero) throw FunctionException.InvalidParameter("summonedHeroId");
            if (known == null) store.Write(PathOf(call.UserId, id, serial), known = RecordOf(summon));
            if (kept.Count == MaxAtOnce) throw FunctionException.InvalidParameter("summons");
            kept.Add(known);
        }
        return new { summons = kept };
    }

    SummonRecord? Find(string userId, int summon, long serial) =>
        store.Read<SummonRecord>(PathOf(userId, summon, serial)) is { } known && scheduler.IsKnown(summon, known.summonedHeroId) ? known : null;

    static SummonRecord RecordOf(Call summon) => new()
    {
        summonId = Int(summon, "summonId"),
        summonSerial = Int(summon, "summonSerial"),
        summonedHeroId = Int(summon, "summonedHeroId"),
        extraHeroId = Int(summon, "extraHeroId"),
        summonedHeroRarity = Int(summon, "summonedHeroRarity"),
        summonedHeroAmount = Call.Optional<int?>(summon.Data, "summonedHeroAmount"),
        extraHeroAmount = Call.Optional<int?>(summon.Data, "extraHeroAmount"),
    };

    static string PathOf(string userId, int summon, long serial) => $"{Records}/{userId}/{summon}/{serial}";

    /// <summary>
    /// Checks the range before the cast, so that a large number is refused and not cut to a wrong
    /// id. 0 is valid.
    /// </summary>
    static int Int(Call call, string key) => call.Number(key) is >= 0 and <= int.MaxValue and var number ? (int)number
        : throw FunctionException.InvalidParameter(key);
}

/// A summoned hero and what came with him.
sealed class SummonRecord : StoredRecord
{
    public int summonId, summonSerial, extraHeroId, summonedHeroRarity;
    [JsonRequired] public int summonedHeroId;
    /// <summary>
    /// Null if the client did not send an amount, which keeps that apart from an amount of 0.
    /// </summary>
    public int? summonedHeroAmount, extraHeroAmount;
}
