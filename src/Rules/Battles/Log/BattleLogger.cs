using Game.Battles.Flow;
using Game.Characters;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Battles.Log;

/// What happened in a battle, for those who help players. Events are kept as they came; their text is written when somebody wants
/// to read it. The members stand in files by topic.
public sealed partial class BattleLogger(BattleEngineUtils battle)
{
    /// When the log is longer, older pages are dropped.
    const int MostPages = 300;

    readonly ChunkedList<Event> events = new();

    /// One event: how it is written, and the characters and numbers that its text needs.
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

    /// To the console, for whoever develops the game.
    public void PrintBattleLog()
    {
        foreach (var line in Lines) VududuzLogger.LogMessage(line);
    }

    /// With all that led to it.
    public void ReportError(string message)
    {
        BugsnagWrapper.Breadcrumb(GetLog());
        VududuzLogger.LogReportedError(message);
    }

    void Add(Func<Event, Names, string> write, ICharacter? actor = null, ICharacter? target = null, object? what = null, int number = 0, int other = 0)
    {
        if (events.Count == MostPages * ChunkedList<Event>.PageSize) events.RemovePages(1, MostPages / 2);      // the first page stays, as it tells who fights
        events.Add(new(write, actor, target, what, number, other));
    }

    /// Notes the result of the dice, except where the chance is 0 or 100 %.
    void AddRoll(int chance, Func<Event, Names, string> write, ICharacter? actor, ICharacter? target, object? what, bool success)
    {
        if (chance is >= 1 and <= 99) Add(write, actor, target, what, chance, success ? 1 : 0);
    }

    static string Outcome(Event line) => line.Other == 1 ? "success" : "failed";
}
