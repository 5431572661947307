using System.Runtime.CompilerServices;
using Game.Analytics;
using Game.Battles;
using Game.Saves;
using Game.Widgets.Audio;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Shell;

/// Saves when the window is minimized or closed, since the game can be terminated at any time afterwards.
public sealed class SaveOnQuit(
    Application application, IBattleOrchestrator battles, ISaveGameService saves, GameFlow gameFlow, IGameDataManager gameData,
    IAudioManager audio, ILowMemoryHandler memory, IProjectContextSignalBus signals, AnalyticsManager analytics) : IDisposable
{
    /// Quits the game. Use it instead of Application.Quit, so that the caller is logged.
    public static void GameQuit([CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
    {
        BugsnagWrapper.PauseSession();
        BugsnagWrapper.Breadcrumb($"Application Quit (source: {caller} {Path.GetFileName(filePath)}:{lineNumber})");
        ProjectServicesLocator.Locate<Application>().Quit();
    }

    public void Watch()
    {
        application.Paused += OnPaused;
        application.Quitting += OnQuitting;
        memory.CachesReleased += audio.HandleLowMemory;
    }

    public void Dispose()
    {
        application.Paused -= OnPaused;
        application.Quitting -= OnQuitting;
        memory.CachesReleased -= audio.HandleLowMemory;
    }

    /// Saves when the game quits. If the window wasn't minimized before, also fires the signal for that, since some listeners save their data then.
    void OnQuitting()
    {
        try
        {
            battles.ForcePlayerRunIfNeeded();
            if (!application.IsPaused) signals.TryFire(new SaveOnQuitPauseSignal(true));
        }
        finally { EndSession(); }
    }

    void EndSession()
    {
        saves.AppGoingToBackgroundSave();
        if (saves.IsSavingEnabled) gameFlow.recordSessionEnd();
        analytics.Save();
    }

    void OnPaused(bool isPaused)
    {
        VududuzStatisticsCollector.BackgroundStats.isInBackground = isPaused;
        try { signals.TryFire(new SaveOnQuitPauseSignal(isPaused)); }
        finally
        {
            if (isPaused) Leave();
            else ComeBack();
        }
        gameData.CheckMultiDeviceChanges();
    }

    void Leave()
    {
        EndSession();
        VududuzStatisticsCollector.BackgroundStats.moveToBackgroundCount++;
        audio.PauseMusic();
        memory.FreeMemory();
    }

    void ComeBack()
    {
        audio.ResumeMusic();
        gameFlow.HandleSessionStart();
    }
}
