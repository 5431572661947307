using System.Text.Json.Nodes;

namespace Backend.Arenas;

/// What sets one arena apart from the other, and its cycles: weeks without a gap. Each day may have a class.
/// EndMessage is the letter at a cycle's end, AlreadyWon the code that refuses a beaten rival. FewestAttacks to MostAttacks hit a defense each day,
/// by attackers whose score is about AttackerRatio times the defender's: only the better dare to storm a tower.
sealed record ArenaConfig(string Name, DateTime FirstDay, bool HasClasses, int EndMessage,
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

    /// Null where all may fight.
    public int? ClassAt(long time) => HasClasses ? (Days * CycleAt(time) + DayAt(time)) % Classes : null;

    /// 0 where there are no towers.
    public long TowerOf(Call call)
        => !HasClasses ? 0 : call.Number("towerClass") is >= 0 and < Classes and var known ? known : throw FunctionException.InvalidParameter("towerClass");

    public JsonObject Describe(int cycle)
    {
        var described = new JsonObject { ["id"] = IdOf(cycle), ["cycleNumber"] = cycle, ["startDate"] = StartOf(cycle), ["endDate"] = StartOf(cycle + 1) };
        if (HasClasses) described["dailyClasses"] = new JsonArray([.. Enumerable.Range(0, Days).Select(day => (JsonNode)((Days * cycle + day) % Classes))]);
        return described;
    }
}
