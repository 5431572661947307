using Game.Missions;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Saves;

/// Begins the new day when it comes while the game runs, and at the start when it came before.
/// Looks again and again, since an appointment would be lost when the device's clock is set back.
public sealed class PlayerDailyRefreshService(
    ILocalPlayerProvider localPlayerProvider, IPlayerDailyDataManager dailyDataManager, IPlayerSideQuestManager quests, IGameLoopTimer timer)
    : IInitializable, IDisposable
{
    public void Initialize() => localPlayerProvider.RunAfterReady(() =>
    {
        timer.Init(TimeSpan.FromSeconds(1), Refresh);
        timer.Start();
        Refresh();
    });

    public void Dispose() => timer.Stop();

    void Refresh()
    {
        if (!dailyDataManager.shouldTriggerUpdate) return;
        dailyDataManager.ResetNextUpdateTime();
        quests.RefreshQuestListIfNeeded();
    }
}
