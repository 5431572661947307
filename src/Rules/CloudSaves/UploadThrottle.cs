using Game.Saves;
using Infrastructure.Clocks;

namespace Game.CloudSaves;

/// Progress goes to the cloud at once, but not more often than every half minute. A clock that was set back holds nothing up.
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
