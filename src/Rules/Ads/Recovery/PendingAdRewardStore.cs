using System.Text;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Storage;
using static Game.Wording.GameConsts.RewardedAd.Recovery;

namespace Game.Ads.Recovery;

/// Stores the reward promised for an advertisement in a file until it is given. The game, the ads service and a timer write to it, one at a time. Later lines
/// are appended; an incomplete one is ignored.
public sealed class PendingAdRewardStore(ITimeProvider clock, IDisk? disk = null) : IPendingAdRewardStore, IDisposable
{
    const string FILE_NAME = "pending_ad_reward.txt";
    readonly IDisk disk = disk ?? new Disk();
    readonly Lock fileLock = new();
    readonly string filePath = Path.Combine(VududuzAndroidUtils.FilesDirPath, FILE_NAME);
    string record = "", header = "", userId = "";
    long startedAt;
    Timer? heartbeat;

    long Now => clock.Now.toTimestamp() / 1000;

    public void BeginAttempt(string placement, IReadOnlyList<PlayerReward>? rewards, string? userId)
    {
        if (rewards is not { Count: > 0 } || placement == "" || string.IsNullOrEmpty(userId))
        {
            Clear();
            return;
        }
        var now = Now;
        var initialRecord = PendingAdRewardRecord.FormatHeader(placement, now, rewards, userId);
        lock (fileLock)
        {
            Forget();
            if (!Try("write", "Write", () => disk.Write(filePath, Encoding.UTF8.GetBytes(initialRecord)))) return;
            (record, header, this.userId, startedAt) = (initialRecord, initialRecord, userId, now);
            var interval = TimeSpan.FromSeconds(HEARTBEAT_SECONDS);
            heartbeat = new(_ => MarkAlive(), null, interval, interval);
        }
    }

    public void MarkEarned()
    {
        lock (fileLock)
        {
            Append(PendingAdRewardRecord.FormatEarnedLine);
            Forget();
        }
    }

    /// Adds a line to the file of the pending reward, as proof that the game is still running while the advertisement is shown. Called every few seconds in
    /// the first minutes.
    public void MarkAlive()
    {
        lock (fileLock)
        {
            if (Now - startedAt > HEARTBEAT_MAX_SECONDS) Forget();
            else Append(PendingAdRewardRecord.FormatAliveLine);
        }
    }

    public void Clear()
    {
        lock (fileLock)
        {
            Forget();
            Try("clear", "Clear", () =>
            {
                if (disk.Exists(filePath)) disk.Delete(filePath);
            });
        }
    }

    public bool TryTakePendingRecord(out string raw)
    {
        var found = "";
        lock (fileLock)
        {
            Forget();
            var isTaken = Try("read", "Read", () =>
            {
                if (!disk.Exists(filePath)) return;
                found = Encoding.UTF8.GetString(disk.Read(filePath));
                disk.Delete(filePath);
            });
            raw = isTaken ? found : "";
        }
        return raw != "";
    }

    public void Dispose()
    {
        lock (fileLock) Forget();
    }

    void Append(Func<string, long, string, string> line)
    {
        if (header == "") return;
        try
        {
            if (!disk.Exists(filePath)) return;
            var longer = record + line(header, Now, userId);
            disk.Replace(filePath, Encoding.UTF8.GetBytes(longer));
            record = longer;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }     // ignored, since another line follows soon
    }

    void Forget()
    {
        (record, header, userId) = ("", "", "");
        heartbeat?.Dispose();
        heartbeat = null;
    }

    static bool Try(string what, string key, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedErrorOnce($"PendingAdRewardStore: could not {what} the pending record: {e.Message}", $"PendingAdRewardStore-{key}");
            return false;
        }
    }
}
