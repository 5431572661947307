using System.Diagnostics.CodeAnalysis;
using Game.Analytics;
using Infrastructure.Logging;

namespace Game.Saves.Files;

public sealed class SaveFileReader : IDataFileLoader
{
    const string LOAD_FAILED_EVENT = "LocalSaveLoadFailed";
    static bool hasRehearsed;

    readonly SaveFolder folder;
    readonly IAnalyticsManager analytics;
    bool hasLoaded;

    public SaveFileReader(SaveFolder folder, IAnalyticsManager analytics)
    {
        (this.folder, this.analytics) = (folder, analytics);
        folder.FoundDamaged += (name, size) =>
            analytics.ReportGenericEvent(LOAD_FAILED_EVENT, new Dictionary<string, object> { ["reason"] = "damaged", ["source"] = name, ["fileSize"] = size });
    }

    public bool DidDiskFail { get; private set; }

    public bool Load([NotNullWhen(true)] out PlayerSaveData? save)
    {
        DidDiskFail = false;
        try
        {
            save = folder.Open(bytes =>
            {
                if (!LoadFromSerializedData(bytes, out var found)) return null;
                if (Interlocked.Exchange(ref hasLoaded, true)) return found;
                SaveLaunchCheck.Report(folder.Marker, found, analytics);
                if (!Interlocked.Exchange(ref hasRehearsed, true)) SaveSnapshot.Rehearse(SaveCodec.Decode(bytes));
                return found;
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(Load));
            (save, DidDiskFail) = (null, true);
        }
        return save != null;
    }

    public IEnumerable<PlayerSaveData> LoadOlderSaves()
    {
        try { return folder.Older().Select(bytes => LoadFromSerializedData(bytes, out var save) ? save : null).OfType<PlayerSaveData>(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(LoadOlderSaves));
            return [];
        }
    }

    public bool LoadFromSerializedData(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out PlayerSaveData? save)
    {
        save = null;
        try
        {
            var found = SaveCodec.Decode(bytes);
            if (PlayerSaveData.IsSavedDataValid(found)) save = found;
            else VududuzLogger.LogReportedError("A save without heroes is left alone.");
        }
        catch (Exception e)                                      // damaged bytes fail in every way there is
        {
            VududuzLogger.LogReportedException(e, nameof(LoadFromSerializedData));
        }
        return save != null;
    }
}
