using System.Diagnostics.CodeAnalysis;
using Game.Analytics;
using Infrastructure.Logging;

namespace Game.Saves.Files;

public sealed class SaveFileReader(SaveFolder folder, IAnalyticsManager analytics) : IDataFileLoader
{
    bool hasLoaded;

    public bool Load([NotNullWhen(true)] out PlayerSaveData? save)
    {
        try
        {
            save = folder.Open(bytes =>
            {
                if (!LoadFromSerializedData(bytes, out var found)) return null;
                if (Interlocked.Exchange(ref hasLoaded, true)) return found;
                SaveLaunchCheck.Report(folder.Marker, found, analytics);
                SaveSnapshot.Rehearse(SaveCodec.Decode(bytes));
                return found;
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(Load));
            save = null;
        }
        return save != null;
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
