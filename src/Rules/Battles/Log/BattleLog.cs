using Game.Characters;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Battles.Log;

/// What happened in a battle, for those who help players. Events are kept as they came; their text is written when somebody wants
/// to read it. The members stand in files by topic.
public sealed partial class BattleLog(BattleInfo battleInfo)
{
    /// Nobody reads what was before.
    const int Limit = 10000, Usual = 1000;

    readonly List<Event> events = new(Usual);

    /// Characters, and what is told of them.
    readonly record struct Event(Func<Event, Names, string> Write, ICharacter? Actor, ICharacter? Target, object? What, int Number, int Other);

    public string GetLog()
    {
        var names = new Names(battleInfo);
        return string.Join('\n', events.Select(line => line.Write(line, names)));
    }

    /// With all that led to it.
    public void ReportError(string message)
    {
        BugsnagWrapper.Breadcrumb(GetLog());
        VududuzLogger.LogReportedError(message);
    }

    void Add(Func<Event, Names, string> write, ICharacter? actor = null, ICharacter? target = null, object? what = null, int number = 0, int other = 0)
    {
        if (events.Count == Limit) events.RemoveRange(1, Limit / 2);      // the first tells who fights
        events.Add(new(write, actor, target, what, number, other));
    }

    /// Nothing is told of what can't fail, or can't succeed.
    void AddRoll(int chance, Func<Event, Names, string> write, ICharacter? actor, ICharacter? target, object? what, bool success)
    {
        if (chance is >= 1 and <= 99) Add(write, actor, target, what, chance, success ? 1 : 0);
    }

    static string Outcome(Event line) => line.Other == 1 ? "success" : "failed";
}
