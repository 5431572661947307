using Game.Players;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.PlayModes;

/// Remembers which play modes the player has already opened.
public interface IPlayModesManager
{
    /// Raised when the player has opened a game mode for the first time, or when the content of a mode's entry in the menu Battles has changed.
    event Action? OnPlayModeStateChanged;

    bool DidVisitPlaymode(PlayModeType type);
    void MarkAsVisitedIfNeeded(PlayModeType type);
}

sealed class PlayModesManager : IPlayModesManager, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly ILocalPlayerProvider players;
    readonly ISaveGameService saves;

    public PlayModesManager(ILocalPlayerProvider players, ISaveGameService saves, IProjectContextSignalBus signals)
    {
        (this.players, this.saves) = (players, saves);
        subscriptionSet.To<PlayModeUpdatedSignal>(signals, _ => OnPlayModeStateChanged?.Invoke());
    }

    public event Action? OnPlayModeStateChanged;

    public bool DidVisitPlaymode(PlayModeType type) => players.LocalPlayer?.data.visitedPlayModes.Contains(type) == true;

    public void MarkAsVisitedIfNeeded(PlayModeType type)
    {
        if (players.LocalPlayer is not { } player || DidVisitPlaymode(type)) return;
        player.data.visitedPlayModes.Add(type);
        saves.Save();
        OnPlayModeStateChanged?.Invoke();
    }

    public void Dispose() => subscriptionSet.Dispose();
}
