/*
 * Measures the start of a container with 600 services, the delivery of signals, and the
 * translation of a text with two values, one after the other. Signals and texts are first repeated
 * without a clock, so that their times don't include the first calls. The services are measured
 * without such a warm-up, because their first start is what counts.
 */
using System.Diagnostics;
using System.Reflection;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

/// Measures dependency injection, signals and localized texts.
static class WiringTime
{
    /// <summary>
    /// All of these are value types, for which the runtime makes separate code per combination;
    /// reference types would share it. The 25 types give 25 × 24 = 600 ordered pairs of different
    /// types, and so 600 services.
    /// </summary>
    static readonly Type[] kinds =
    [
        typeof(bool), typeof(byte), typeof(sbyte), typeof(char), typeof(short), typeof(ushort), typeof(int), typeof(uint), typeof(long), typeof(ulong),
        typeof(nint), typeof(nuint), typeof(Half), typeof(float), typeof(double), typeof(decimal), typeof(Int128), typeof(UInt128),
        typeof(DateTime), typeof(DateOnly), typeof(TimeOnly), typeof(TimeSpan), typeof(DateTimeOffset), typeof(Guid), typeof(Index),
    ];

    [Benchmark("wiring", "measures services, signals and texts")]
    public static void Print()
    {
        StartServices();
        FireSignals();
        WriteTexts();
    }

    /// Each service has its own class, which the runtime hasn't loaded yet.
    static void StartServices()
    {
        // The delegates are made before the clock starts, so this reflection isn't part of the
        // measured time.
        var bind = typeof(WiringTime).GetMethod(nameof(Bind), BindingFlags.Static | BindingFlags.NonPublic)!;
        Action<Container>[] all =
        [
            .. from first in kinds
               from second in kinds
               where first != second
               select bind.MakeGenericMethod(first, second).CreateDelegate<Action<Container>>(),
        ];
        var clock = Stopwatch.StartNew();
        using var services = new Container("Project");
        // Each service asks for a signal bus in its constructor, so one must be bound as well.
        services.BindAll<ProjectSignalBus>();
        foreach (var one in all) one(services);
        services.Start();
        Console.WriteLine($"{all.Length} services start in {clock.Elapsed.TotalMilliseconds:0} ms");
    }

    static void Bind<T1, T2>(Container services) => services.BindAll<Service<T1, T2>>().NonLazy();

    static void FireSignals()
    {
        const int Times = 100_000;
        ISignalBus bus = new ProjectSignalBus();
        var heard = 0;
        // With four listeners, each signal is delivered four times. That is why 25,000 calls of
        // Fire count as 100,000 deliveries below.
        for (var i = 0; i < 4; i++) bus.Subscribe<Bell>(bell => heard += bell.Strokes);
        for (var i = 0; i < 1000; i++) bus.Fire(new Bell(1));
        var clock = Stopwatch.StartNew();
        // Counts only what this thread allocates, so work on other threads doesn't disturb the
        // number.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Times / 4; i++) bus.Fire(new Bell(1));
        Console.WriteLine($"{Times} signals delivered in {clock.Elapsed.TotalMilliseconds:0.0} ms, {GC.GetAllocatedBytesForCurrentThread() - before} bytes of garbage");
    }

    static void WriteTexts()
    {
        const int Times = 200_000;
        static string Write(int number) => "Campaign.Stage".Translate(("episodeNumber", number), ("stageNumber", "7"));
        // Only 20 different texts occur, and this loop has already written each of them before the
        // clock starts.
        for (var i = 0; i < Times; i++) Write(i % 20);
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < Times; i++) Write(i % 20);
        Console.WriteLine($"a text with two values takes {clock.Elapsed.TotalMicroseconds / Times:0.00} µs");
    }

    readonly record struct Bell(int Strokes);

    sealed class Service<T1, T2>(Container services, IProjectContextSignalBus signals) : IInitializable
    {
        public void Initialize() => signals.TryFire(services);
    }
}
