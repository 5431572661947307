using Engine;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Shell.Start;

/// Brings the saves of device and cloud together, and builds the player from the one that counts.
public sealed class GameLoader(
    IGameDataManager gameDataManager, SavedGameOpener opener, IMutableLocalPlayerProvider players, ISaveGameService saves, Lazy<ArenaManager> identity,
    FrameLoop loop) : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    bool isBlocked;

    /// From 0 to 1, and what is being done.
    public event Action<float, string>? onProgress;

    /// The save in the cloud needs a newer program: no player is built.
    public event Action? OnBlocked;

    public bool IsGameReady { get; private set; }

    /// Goes on by itself as soon as it is clear who is signed in.
    public void StartLoading()
    {
        subscriptionSet.To(() => gameDataManager.OnProgress += DataProgressUpdate, () => gameDataManager.OnProgress -= DataProgressUpdate);
        subscriptionSet.To(() => gameDataManager.OnBlocked += Block, () => gameDataManager.OnBlocked -= Block);
        gameDataManager.Load();
    }

    /// False when there is no game to play, and the player has been told why. Nothing is saved until the gate lifts its block.
    public async Task<bool> WaitForLoadingComplete()
    {
        if (!gameDataManager.DidFinishLoading) await loop.Until(() => gameDataManager.DidFinishLoading || isBlocked);
        subscriptionSet.Dispose();
        saves.Blocks.Add(SaveBlockReason.BeforeTheGate);
        if (saves.Blocks.IsFinal || !await opener.Open()) return false;
        VududuzStatisticsCollector.prefabeStoreManagerLoaded = true;
        identity.Value.Init().Forget();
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
