using System.Text.Json;
using Game.Analytics;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Values;
using Tests.Infrastructure;

namespace Tests.Analytics;

/// Analytics as in the game, with files of its own. Records everything that reaches the three destinations.
sealed class AnalyticsDesk : IDisposable, ICrashReporter
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("analytics");
    readonly OverridableValue<SettingsStore>.Scope settings = DeviceSettings.Replace(new());
    readonly OverridableValue<ICrashReporter?>.Scope reporter;

    public AnalyticsDesk(bool hasClient = true, bool isReady = true)
    {
        reporter = BugsnagWrapper.Replace(this);
        if (hasClient) DeviceSettings.Store.SetInt("Analytics.MixpanelClientEnabled", 1);
        Start();
        if (isReady) Diary.OnFirebaseAnalyticsReady();
    }

    public FixedClock Clock { get; } = new() { Now = new(2026, 5, 4, 12, 0, 0) };
    public MixPanelScratchFile Scratch { get; private set; } = null!;
    public RecentAnalyticsEventStore Client { get; private set; } = null!;
    public AnalyticsLogWriter Diary { get; private set; } = null!;
    public AnalyticsManager Manager { get; private set; } = null!;
    public List<string> Breadcrumbs { get; } = [];
    public string DiaryPath => Path.Combine(folder.FullName, "analytics");

    /// Can be called again, like another start of the game.
    public void Start()
    {
        Diary?.Save();                                            // waits for the previous one, which may still write to the folder
        Scratch = new(Clock, Path.Combine(folder.FullName, "scratch"));
        Client = new(Scratch, Clock);
        Diary = new(Clock, new AnalyticsLogStore(DiaryPath, Clock));
        Manager = new(Client, Diary);
    }

    public IEnumerable<string> Files => Directory.Exists(DiaryPath) ? Directory.GetFiles(DiaryPath).Order(StringComparer.Ordinal) : [];

    /// The lines without their times.
    public IReadOnlyList<string> Lines()
    {
        Diary.Save();
        return [.. Files.SelectMany(File.ReadLines).Select(line => line[(line.IndexOf("\",\"") + 2)..^1])];
    }

    /// Name and properties of each event that the client has stored.
    public IReadOnlyList<string> Queue() =>
    [
        .. Enumerable.Range(0, 2000).Select(index => Scratch.GetString($"Event{index}")).Where(text => text != "")
            .Select(text => JsonDocument.Parse(text).RootElement).Select(record => $"{record.GetProperty("event")} {record.GetProperty("properties").GetRawText()}"),
    ];

    public void Dispose()
    {
        reporter.Dispose();
        settings.Dispose();
        Diary.Save();                                             // otherwise it could write while the folder is deleted
        folder.Delete(recursive: true);
    }

    void ICrashReporter.LeaveBreadcrumb(string message, BreadcrumbType type, IReadOnlyDictionary<string, object?>? metadata) => Breadcrumbs.Add(message);
    void ICrashReporter.Notify(string name, string message, string stacktrace, IEnumerable<(string Tab, string Key, object? Value)> context) { }
    void ICrashReporter.SetContext(string context) { }
    void ICrashReporter.SetUser(string id) { }
    void ICrashReporter.AddMetadata(string tab, string key, object? value) { }
    void ICrashReporter.ClearMetadata(string tab) { }
    void ICrashReporter.PauseSession() { }
}
