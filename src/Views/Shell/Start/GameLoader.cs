using Engine;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Shell.Start;

/// Creates the player at the start of the game from the newer of two saves: the one on this device and the one in the cloud.
public sealed class GameLoader(
    IGameDataManager gameDataManager, SavedGameOpener opener, IMutableLocalPlayerProvider players, ISaveGameService saves, Lazy<ArenaManager> arena,
    FrameLoop loop) : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    bool isBlocked;

    /// Raised with the progress of loading, from 0 to 1, and a description of the current step.
    public event Action<float, string>? onProgress;

    /// Raised if the cloud save was written by a newer version. No player is created then.
    public event Action? OnBlocked;

    public bool IsGameReady { get; private set; }

    /// Starts loading the player's save. Continues automatically when the player is signed in.
    public void StartLoading()
    {
        subscriptionSet.To(() => gameDataManager.OnProgress += DataProgressUpdate, () => gameDataManager.OnProgress -= DataProgressUpdate);
        subscriptionSet.To(() => gameDataManager.OnBlocked += Block, () => gameDataManager.OnBlocked -= Block);
        gameDataManager.Load();
    }

    /// Waits until the game is loaded. False if the player can't play, for example because he must install a newer version; he has been told why. Saving is
    /// blocked until the version was checked.
    public async Task<bool> WaitForLoadingComplete()
    {
        if (!gameDataManager.DidFinishLoading) await loop.Until(() => gameDataManager.DidFinishLoading || isBlocked);
        subscriptionSet.Dispose();
        saves.Blocks.Add(SaveBlockReason.BeforeTheGate);
        if (saves.Blocks.IsFinal || !await opener.Open()) return false;
        VududuzStatisticsCollector.prefabeStoreManagerLoaded = true;
        arena.Value.Init().Forget();
        players.TriggerReady();
        return IsGameReady = true;
    }

    public void Dispose() => subscriptionSet.Dispose();

    void Block()
    {
        if (isBlocked) return;
        isBlocked = true;
        OnBlocked?.Invoke();
    }

    void DataProgressUpdate(LoadingState state, float progress) => onProgress?.Invoke(progress, (state switch
    {
        LoadingState.StartInit => "Loading.Welcome",
        LoadingState.StartConnecting => "Loading.Connecting",
        LoadingState.StartLoading => "Loading.LoadingSavedData",
        LoadingState.StartComparing => "Loading.CheckingData",
        _ => "Loading.LoadingResources",
    }).Translate());
}
