using System.Text.Json.Nodes;

namespace Backend.Arenas;

/// The rules that differ between the two arenas. A cycle lasts a week, without gaps between cycles. With HasClasses each day is for one hero class.
/// EndMessage is the type of the letter at a cycle's end, AlreadyWon the error code for an opponent who was beaten before. Each defense is attacked
/// FewestAttacks to MostAttacks times a day, by players whose score is about AttackerRatio times the defender's.
sealed record ArenaCycleConfig(string Name, DateTime FirstDay, bool HasClasses, int EndMessage,
    int AlreadyWon, int FewestAttacks, int MostAttacks, double AttackerRatio)
{
    public const int Days = 7;

    const int Classes = 4;
    const long Day = 24 * 60 * 60 * 1000L, Week = Days * Day;

    public string Node => $"arenas/{Name}";

    public static int IdOf(int cycle) => cycle + 1;

    public int CycleAt(long time) => (int)Math.Max(0, (time - StartOf(0)) / Week);
    public long StartOf(int cycle, int day = 0) => new DateTimeOffset(FirstDay, TimeSpan.Zero).ToUnixTimeMilliseconds() + cycle * Week + day * Day;
    public int DayAt(long time) => (int)((time - StartOf(CycleAt(time))) / Day);

    /// The hero class that may fight in the arena at this time. Null if all may.
    public int? ClassAt(long time) => HasClasses ? (Days * CycleAt(time) + DayAt(time)) % Classes : null;

    /// The hero class of the tower that the call names. 0 in the arena that has no towers.
    public long TowerOf(Call call)
        => !HasClasses ? 0 : call.Number("towerClass") is >= 0 and < Classes and var known ? known : throw FunctionException.InvalidParameter("towerClass");

    public JsonObject Describe(int cycle)
    {
        var described = new JsonObject { ["id"] = IdOf(cycle), ["cycleNumber"] = cycle, ["startDate"] = StartOf(cycle), ["endDate"] = StartOf(cycle + 1) };
        if (HasClasses) described["dailyClasses"] = new JsonArray([.. Enumerable.Range(0, Days).Select(day => (JsonNode)((Days * cycle + day) % Classes))]);
        return described;
    }
}
