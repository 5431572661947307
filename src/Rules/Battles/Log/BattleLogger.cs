using Game.Battles.Flow;
using Game.Characters;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Battles.Log;

/// Logs a battle for customer support. Stores events as they are, and formats them only when the log is read. The class is split into files by topic.
public sealed partial class BattleLogger(BattleEngineUtils battle)
{
    /// The number of pages at which older ones are removed from the battle log.
    const int MaxPages = 300;

    readonly ChunkedList<Event> events = new();

    /// A log entry: the function that formats it, and the values it needs.
    readonly record struct Event(Func<Event, Names, string> Write, ICharacter? Actor, ICharacter? Target, object? What, int Number, int Other);

    IEnumerable<string> Lines
    {
        get
        {
            var names = new Names(battle);
            return events.Select(line => line.Write(line, names));
        }
    }

    public string GetLog() => string.Join('\n', Lines);

    /// Prints the log to the console, for developers.
    public void PrintBattleLog()
    {
        foreach (var line in Lines) VududuzLogger.LogMessage(line);
    }

    /// Reports an error together with the log of the battle.
    public void ReportError(string message)
    {
        BugsnagWrapper.Breadcrumb(GetLog());
        VududuzLogger.LogReportedError(message);
    }

    void Add(Func<Event, Names, string> write, ICharacter? actor = null, ICharacter? target = null, object? what = null, int number = 0, int other = 0)
    {
        // keeps the first page, which lists the participants
        if (events.Count == MaxPages * ChunkedList<Event>.PageSize) events.RemovePages(1, MaxPages / 2);
        events.Add(new(write, actor, target, what, number, other));
    }

    /// Logs a random roll, unless its probability is 0 or 100 %.
    void AddRoll(int chance, Func<Event, Names, string> write, ICharacter? actor, ICharacter? target, object? what, bool success)
    {
        if (chance is >= 1 and <= 99) Add(write, actor, target, what, chance, success ? 1 : 0);
    }

    static string Outcome(Event line) => line.Other == 1 ? "success" : "failed";
}
