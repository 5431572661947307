using System.Diagnostics;
using System.Runtime.InteropServices;
using Backend.Local;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Platform;
using Game.Installers;
using Game.Screens.Dialogs;

/// Helpers that measure frames without rendering.
static class SceneTime
{
    /// The aspect ratio of a window of 1920 × 1080, which most screens have.
    public const float Desktop = 1920 / 1080f;

    const int Idle = 10_000, Frames = 400, Dialogs = 200;

    public static void Print()
    {
        Console.WriteLine($"{Idle:N0} idle components: {Median(Frame(Idle)) - Median(Frame(0)):0.000} ms a frame more");
        Console.WriteLine($"a dialog builds and opens: {Median(OpenDialogs()):0.00} ms");
    }

    static IEnumerable<double> Frame(int idle)
    {
        var game = new HeadlessHost();
        var crowd = game.Scene.Root.Child("Crowd");
        for (var i = 0; i < idle; i++) crowd.Child("Idle").Add(new Idler());
        game.Run(seconds: .1);
        for (var i = 0; i < Frames; i++) yield return Time(() => DrawingTime.Step(game));
    }

    static IEnumerable<double> OpenDialogs()
    {
        var game = new HeadlessHost();
        game.Services.BindCloudInMemory(game.Scene.Loop);
        GameInstallers.Open(game.Services);
        for (var i = 0; i < Dialogs; i++)
        {
            CharacterAlertDialog popup = null!;
            yield return Time(() =>
            {
                popup = CharacterAlertDialog.LoadDiamondsNeededDialog(45);
                game.Run(seconds: 1 / 60.0);
            });
            popup.Close();
        }
    }

    public static double Time(Action action)
    {
        var clock = Stopwatch.StartNew();
        action();
        return clock.Elapsed.TotalMilliseconds;
    }

    /// Measures the thread's processor time in milliseconds. Waiting isn't counted, so the result doesn't depend on other programs.
    public static double Work(Action action)
    {
        var start = Processor();
        action();
        return Processor() - start;
    }

    public static double Median(IEnumerable<double> times)
    {
        var inOrder = times.Order().ToArray();
        return inOrder[inOrder.Length / 2];
    }

    /// Scrolls through a share of a list, from its top. Returns the times of the frames and the allocated bytes.
    public static (double[] Frames, long Bytes) Roll(HeadlessHost game, Scroll list, float share, int frames)
    {
        var (times, step) = (new double[frames], new Action(() => DrawingTime.Step(game)));
        list.Normalized = new(0, 1);
        step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++)
        {
            list.Normalized = new(0, 1 - share * (i + 1) / frames);
            times[i] = Time(step);
        }
        return (times, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// The processor time of this thread so far, in milliseconds.
    public static double Processor()
    {
        const int ThisThread = 3;
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;
        var time = new long[2];
        clock_gettime(ThisThread, time);
        return time[0] * 1e3 + time[1] / 1e6;                     // seconds and nanoseconds
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, [Out] long[] time);

    class Idler : Component;
}
