using Game.Saves;
using Infrastructure.Clocks;

namespace Game.CloudSaves;

/// Limits how often progress is uploaded: at most every 30 seconds. Changes of the system clock don't block it.
public sealed class UploadThrottle(ITimeProvider timeProvider)
{
    static readonly TimeSpan interval = TimeSpan.FromSeconds(30);
    ValuesDump? last;
    DateTime lastTime;

    public bool IsDue(PlayerSaveData save, bool isForced)
    {
        var values = new ValuesDump(save);
        var isDue = isForced || last is not { } before
            || ((timeProvider.Now - lastTime).Duration() >= interval && SaveSyncUtils.CompareSaveDatas(before, values) == MetadataEquality.Newer);
        if (isDue) (last, lastTime) = (values, timeProvider.Now);
        return isDue;
    }
}
