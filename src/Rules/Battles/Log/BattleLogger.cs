using Game.Battles.Flow;
using Game.Characters;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Battles.Log;

/// What happened in a battle, for those who help players. Events are kept as they came; their text is written when somebody wants
/// to read it. The members stand in files by topic.
public sealed partial class BattleLogger(BattleEngineUtils battle)
{
    /// Nobody reads what was before.
    const int MostPages = 200, PageSize = 50;

    readonly List<Event[]> pages = [];
    int written = PageSize;

    /// Characters, and what is told of them.
    readonly record struct Event(Func<Event, Names, string> Write, ICharacter? Actor, ICharacter? Target, object? What, int Number, int Other);

    IEnumerable<string> Lines
    {
        get
        {
            var names = new Names(battle);
            return pages.SelectMany((page, i) => i < pages.Count - 1 ? page : page.Take(written)).Select(line => line.Write(line, names));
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
        if (written == PageSize) BeginPage();
        pages[^1][written++] = new(write, actor, target, what, number, other);
    }

    void BeginPage()
    {
        if (pages.Count == MostPages) pages.RemoveRange(1, MostPages / 2);      // the first tells who fights
        pages.Add(new Event[PageSize]);
        written = 0;
    }

    /// Nothing is told of what can't fail, or can't succeed.
    void AddRoll(int chance, Func<Event, Names, string> write, ICharacter? actor, ICharacter? target, object? what, bool success)
    {
        if (chance is >= 1 and <= 99) Add(write, actor, target, what, chance, success ? 1 : 0);
    }

    static string Outcome(Event line) => line.Other == 1 ? "success" : "failed";
}
