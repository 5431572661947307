using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Engine.Input;

namespace Engine.Platform;

/// Controls the game by text commands in UTF-8 on the standard input; docs/tests.md lists them. A command consists of steps, one per frame.
public sealed class RemoteControl
{
    const string End = "end";
    const int DragFrames = 12;
    const double LongPress = 1;
    const float Aside = .1f;
    static readonly (Key Key, Vector2 Way)[] directions =
        [(Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY), (Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX)];

    readonly ConcurrentQueue<string> lines = new();
    readonly Window window;
    readonly GameContext gameContext;
    readonly IRemoteControlAdapter adapter;
    readonly Stopwatch clock = Stopwatch.StartNew();
    double framedAt, clockedAt;
    IEnumerator? steps;
    string line = "";
    double timeout = 60;

    public RemoteControl(Window window, GameContext gameContext, IRemoteControlAdapter adapter)
    {
        (this.window, this.gameContext, this.adapter) = (window, gameContext, adapter);
        Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true });
        new Thread(Read) { IsBackground = true }.Start();
    }

    /// Draws only every n-th frame. Above 1, all frames have the same length, so the game runs up to n times as fast as the clock without skipping anything.
    public int SpeedFactor { get; private set; } = 1;

    /// The game's time in seconds, regardless of pauses and speed.
    double Time => gameContext.Scene.Loop.UnscaledTime;

    /// Executes the next step of the current text command, by which automated tests control the game. Called once per drawn frame.
    public void Next()
    {
        AdvanceClock();
        try
        {
            if (steps is null && lines.TryDequeue(out var next)) steps = Do(line = next.Trim()).GetEnumerator();
            if (steps?.MoveNext() == false) steps = null;
        }
        catch (Exception e) when (e is TimeoutException or FormatException or ArgumentException)
        {
            GiveUp(e.Message);
        }
    }

    /// Moves the game's clock along when an automated test runs the game faster than real time.
    void AdvanceClock()
    {
        var lead = Time - framedAt - (clock.Elapsed.TotalSeconds - clockedAt);
        (framedAt, clockedAt) = (Time, clock.Elapsed.TotalSeconds);
        if (SpeedFactor > 1 && lead > 0) adapter.MoveClock(TimeSpan.FromSeconds(lead));
    }

    /// Reads text commands from the standard input. Closes the game when the input ends, since it couldn't be controlled any more.
    void Read()
    {
        using var input = new StreamReader(Console.OpenStandardInput());
        while (input.ReadLine() is { } next) lines.Enqueue(next);
        lines.Enqueue(End);
    }

    IEnumerable Do(string command)
    {
        var remaining = command[(command.IndexOf(' ') + 1)..];
        return command.Split(' ') switch
        {
            [""] => Frames(0),
            ["click", var x, var y] => Press(Point(x, y)),
            ["tap", ..] => Tap(remaining),
            ["hold", ..] => Tap(remaining, seconds: LongPress),
            ["try", ..] => remaining.Split('|').Select(Find).FirstOrDefault(found => found is not null) is { } point ? PressSeen(point) : Frames(0),
            ["drag", var x, var y, var toX, var toY] => Drag(Point(x, y), Point(toX, toY)),
            ["wheel", var x, var y, var notches] => Once(() => window.PushWheel(Point(x, y), Number(notches))),
            ["key", var key] => Once(() => Window.PushKey(KeyOf(key))),
            ["walk", "on", var seconds] => WalkOn(Number(seconds)),
            ["walk", var way, var seconds] => Walk(Enum.Parse<Key>(way, ignoreCase: true), Number(seconds)),
            ["type", ..] => Once(() => gameContext.Keyboard.Type(remaining)),
            ["await", ..] => Until(() => Sees(remaining)),
            ["gone", ..] => Until(() => !Sees(remaining)),
            ["see", ..] => Until(() => ReportSeen(remaining.Split('|'))),
            ["ready"] => Until(() => adapter.IsReady),
            ["wait", var frames] => Frames((int)Number(frames)),
            ["rest", var seconds] => Wait(Number(seconds)),
            ["pace", var frames] => Once(() => SpeedFactor = Math.Max(1, (int)Number(frames))),
            ["patience", var seconds] => Once(() => timeout = Number(seconds)),
            ["clock", [.. var number, var unit]] => Once(() => adapter.MoveClock(Number(number) * Unit(unit))),
            ["list"] => Once(List),
            ["read"] => Once(() => Console.WriteLine($"read {string.Join(" | ", gameContext.StageInspector.Words)}")),
            ["sounds"] => Once(() => Console.WriteLine($"heard {string.Join(" | ", adapter.TakePlayedSounds())}")),
            ["picture", ..] => Once(() => window.SavePicture(remaining)),
            ["size", var width, var height] => Once(() => window.Resize((int)Number(width), (int)Number(height))),
            ["minimize" or "restore"] => Once(() => Window.PushMinimized(command == "minimize")),
            ["close"] => Close(),
            [End] => Once(Window.Close),
            _ => throw new FormatException("There is no such command."),
        };
    }

    /// The steps of the text command that closes the window. A second request follows in case the game asks for confirmation.
    IEnumerable Close()
    {
        Window.AskToClose();
        foreach (var step in Wait(1)) yield return step;
        Window.AskToClose();
    }

    Vector2? Find(string name) => adapter.FindLandmark(name) ?? gameContext.StageInspector.PointOf(name);

    bool Sees(string name) => adapter.IsReady && (adapter.FindLandmark(name) is not null || gameContext.StageInspector.Sees(name));

    bool ReportSeen(string[] names)
    {
        if (Array.Find(names, Sees) is not { } seen) return false;
        Console.WriteLine($"seen {seen}");
        return true;
    }

    void List()
    {
        foreach (var tappableElementInfo in gameContext.StageInspector.TapTargets) Console.WriteLine($"tappable {tappableElementInfo}");
        Console.WriteLine("listed");
    }

    /// Called when a remote control command has waited too long. Saves a screenshot and ignores all further commands up to "close".
    void GiveUp(string reason)
    {
        var picture = Path.Combine(adapter.Folder, "stuck.png");
        window.SavePicture(picture);
        List();
        Console.WriteLine($"stuck at \"{line}\": {reason} See {picture}");
        steps = null;
        while (lines.TryPeek(out var next) && next.Trim() is not ("close" or End)) lines.TryDequeue(out _);
    }

    /// Clicks the object with this name for a remote control command, after waiting until it has stopped moving.
    IEnumerable Tap(string name, double seconds = 0)
    {
        Vector2? before = null, now = null;
        foreach (var step in Until(() => ((before, now) = (now, Find(name))) is ({ } one, { } other) && Vector2.Distance(one, other) < 2)) yield return step;
        foreach (var step in PressSeen(now!.Value, seconds)) yield return step;
    }

    /// Presses at this point for a remote control command, frame by frame. The press is never ignored as accidental.
    IEnumerable PressSeen(Vector2 point, double seconds = 0)
    {
        gameContext.Touches.ExpectPress();
        return Press(point, seconds);
    }

    IEnumerable Press(Vector2 point, double seconds = 0)
    {
        window.PushButton(point, isDown: true);
        yield return null;
        foreach (var step in Wait(seconds)) yield return step;
        window.PushButton(point, isDown: false);
    }

    IEnumerable Walk(Key direction, double seconds)
    {
        Window.PushDirectionKey(direction, isDown: true);
        foreach (var step in Wait(seconds)) yield return step;
        Window.PushDirectionKey(direction, isDown: false);
    }

    /// The steps of the remote control command that lets the player's character walk for this number of seconds along the path that the game shows.
    IEnumerable WalkOn(double seconds)
    {
        var held = new HashSet<Key>();
        foreach (var step in Wait(seconds))
        {
            Steer(adapter.NextStepDirection ?? default);
            yield return step;
        }
        Steer(default);

        void Steer(Vector2 goal)
        {
            foreach (var (key, delta) in directions)
            {
                var isWanted = Vector2.Dot(goal, delta) > Aside;
                if (isWanted ? held.Add(key) : held.Remove(key)) Window.PushDirectionKey(key, isWanted);
            }
        }
    }

    IEnumerable Drag(Vector2 from, Vector2 to)
    {
        window.PushButton(from, isDown: true);
        for (var frame = 1f; frame <= DragFrames; frame++)
        {
            yield return null;
            window.PushMotion(Vector2.Lerp(from, to, frame / DragFrames));
        }
        yield return null;
        window.PushButton(to, isDown: false);
    }

    IEnumerable Until(Func<bool> test)
    {
        for (var end = Time + timeout; !test();)
        {
            if (Time > end) throw new TimeoutException($"It hasn't happened in {timeout} s.");
            yield return null;
        }
    }

    IEnumerable Wait(double seconds)
    {
        for (var end = Time + seconds; Time < end;) yield return null;
    }

    static IEnumerable Frames(int count) => Enumerable.Range(0, count);

    static IEnumerable Once(Action action)
    {
        action();
        yield break;
    }

    /// The key of this name. A digit stands for the key with that digit.
    static Key KeyOf(string name) => name is [>= '1' and <= '6' and var digit] ? Key.One + (digit - '1') : Enum.Parse<Key>(name, ignoreCase: true);

    static Vector2 Point(string x, string y) => new(Number(x), Number(y));

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    static TimeSpan Unit(char letter) => letter switch
    {
        's' => TimeSpan.FromSeconds(1),
        'm' => TimeSpan.FromMinutes(1),
        'h' => TimeSpan.FromHours(1),
        'd' => TimeSpan.FromDays(1),
        _ => throw new FormatException("Times end in s, m, h or d."),
    };
}
