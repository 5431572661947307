/*
 * Keeps a log of advertisement steps and, separately, one record of the advertisement being shown.
 * GetLog counts its summary afresh from the beginnings of the logged lines, so texts passed to
 * LogActivity must match the list of kinds to be counted. BeginAdAttempt writes the record,
 * NoteAdAttemptStage updates its stage and EndAdAttempt deletes it. A record that is still there
 * in the next run means that the game ended during an advertisement, and
 * TryTakeUnfinishedAdAttempt hands it out once.
 */
using System.Globalization;
using Game.Support;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Versions;

namespace Game.Ads.Log;

/// Logs the steps of recent advertisements. The log is stored on the device after each step, so that it survives a crash.
public sealed class RecentAdsLogger(ITimeProvider clock) : SupportActivityLog(SupportLogTopic.Ads, LOG_KEY, MAX_AD_LOG_ENTRIES), IRecentAdsLogger
{
    public const string STAGE_SHOWN = "shown", STAGE_OPEN = "open", STAGE_IMPRESSION = "impression";
    const string LOG_KEY = "RecentAdsLogger", IN_FLIGHT_KEY = "RecentAdsLogger.InFlight";
    const char FIELD_SEPARATOR = '|';
    const int LEGACY_FIELD_COUNT = 3, FIELD_COUNT = 6, MAX_AD_LOG_ENTRIES = 250;

    /// Assigns each line of the advertisement log to the counter that it increases, by the beginning of the line. The first match counts.
    static readonly (string Start, string Counter)[] kinds =
    [
        ("SHOW ", "shows"), ("OPEN ", "opened"), ("IMPRESSION ", "impressions"), ("CLOSE ", "closed"), ("GRANT ", "granted"), ("NOREWARD ", "noreward"),
        ("SHOWFAIL ", "showfail"), ("STALLED ", "stalled"), ("FAIL ", "loadfail"), ("ABANDONED ", "abandoned"), ("REWARDED ", "rewarded"),
    ];

    /// <summary>
    /// Set by the first entry, so a run that logs nothing leaves no session line.
    /// </summary>
    bool isMarked;

    public void LogActivity(string msg)
    {
        if (!isMarked) Log($"--- app session start (v{AppVersion.Text}) ---");
        isMarked = true;
        Log(msg);
    }

    /// <summary>
    /// An empty log gets no summary, because AdsManager.HasConsentGrace compares the result with
    /// "".
    /// </summary>
    public override string GetLog() => base.GetLog() is { Length: > 0 } log ? $"{BuildSummary(log)}\n{log}" : "";

    /// <summary>
    /// Replaces an earlier record, so an unfinished one must be taken before the next advertisement
    /// begins. The fields are placement, stage, start time, network, creative and dspName.
    /// </summary>
    public void BeginAdAttempt(string placement, ServedAd servedAd) => DeviceSettings.Store.SetString(IN_FLIGHT_KEY, string.Join(FIELD_SEPARATOR,
        placement, STAGE_SHOWN, Now.ToString(CultureInfo.InvariantCulture),
        Sanitize(servedAd.network), Sanitize(servedAd.creativeId), Sanitize(servedAd.dspName)));

    public void NoteAdAttemptStage(string stage)
    {
        var fields = DeviceSettings.Store.GetString(IN_FLIGHT_KEY).Split(FIELD_SEPARATOR);
        // Without a stored record there are too few fields, so a stage noted after EndAdAttempt
        // doesn't bring one back.
        if (fields.Length < LEGACY_FIELD_COUNT) return;
        fields[1] = stage;
        DeviceSettings.Store.SetString(IN_FLIGHT_KEY, string.Join(FIELD_SEPARATOR, fields));
    }

    public void EndAdAttempt() => DeviceSettings.Store.Delete(IN_FLIGHT_KEY);

    public bool TryTakeUnfinishedAdAttempt(out UnfinishedAdAttempt attempt)
    {
        attempt = default;
        var fields = DeviceSettings.Store.GetString(IN_FLIGHT_KEY).Split(FIELD_SEPARATOR);
        // Deleted before the check, so that an unreadable record goes too and isn't tried again in
        // each run.
        DeviceSettings.Store.Delete(IN_FLIGHT_KEY);
        if (fields is not ([not "", _, _] or [not "", _, _, _, _, _]) || !long.TryParse(fields[2], CultureInfo.InvariantCulture, out var start)) return false;
        // If the clock was set back, the negative age becomes 0. A start at 1000 read at 1090
        // gives 90. A record of three fields has no details of the advertisement.
        attempt = new(fields[0], fields[1], (int)Math.Clamp(Now - start, 0, int.MaxValue),
            fields.Length == FIELD_COUNT ? new(Known(fields[3]), Known(fields[4]), Known(fields[5])) : default);
        return true;
    }

    long Now => clock.Now.toTimestamp() / 1000;

    static string BuildSummary(string log)
    {
        // Cuts each line after its first ": ", so "x: SHOW freediamond" becomes "SHOW
        // freediamond". A line without it stays whole.
        string[] messages = [.. log.Split('\n').Select(line => line[(line.IndexOf(": ", StringComparison.Ordinal) is var end and >= 0 ? end + 2 : 0)..])];
        // Lines of no known kind are counted under "", which the summary doesn't show. The space
        // in "SHOW " keeps "SHOWFAIL " lines out of the shows.
        var counts = messages.CountBy(message => kinds.FirstOrDefault(kind => message.StartsWith(kind.Start, StringComparison.Ordinal)).Counter ?? "")
            .ToDictionary();
        return $"AD SUMMARY: {Count("shows")} {Count("opened")} {Count("impressions")} "
            + $"{Count("closed")} {Count("rewarded")} (defensive={Marked("REWARDED ", "src=defensive")})"
            + $" {Count("granted")} {Count("noreward")} {Count("showfail")} {Count("stalled")} "
            + $"{Count("abandoned")} (owed={Marked("ABANDONED ", "REWARD OWED")}) {Count("loadfail")}";

        string Count(string counter) => $"{counter}={counts.GetValueOrDefault(counter)}";
        int Marked(string start, string mark) => messages.Count(message => message.StartsWith(start, StringComparison.Ordinal) && message.Contains(mark));
    }

    /// <summary>
    /// A separator inside a value would add a seventh field, and the whole record would be rejected
    /// when read. Null is stored as "", which Known turns back into null.
    /// </summary>
    static string Sanitize(string? value) => value?.Replace(FIELD_SEPARATOR, '/').ReplaceLineEndings(" ") ?? "";
    static string? Known(string field) => field == "" ? null : field;
}
