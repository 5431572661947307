using Game.Currencies;
using Game.Players;

namespace Game.PlayModes;

/// The entry of a play mode on the play modes screen. Each mode binds its own, and fires PlayModeUpdatedSignal when its content has changed.
public interface IPlayModesListItemViewModel
{
    PlayModeType ItemType { get; }
    string Title { get; }

    /// A short hint about what the player still needs to play this game mode, such as a guild. May be empty.
    string Hint { get; }

    /// The landscape and the figure that represent the game mode in the list of game modes.
    (string Landscape, string Figure) Picture { get; }

    /// True if the figure that represents this game mode in the list of game modes is drawn at twice the height of a human.
    bool IsFigureBig { get; }

    bool ShouldPlayModeAppear { get; }

    /// The currencies with which the mode's battles are paid.
    IReadOnlyList<TopPanelCurrency> PanelCurrencies { get; }

    /// Returns the seconds until the current cycle of this game mode ends, for example the week of an arena. Null if the mode has no cycles.
    Func<long>? TimerRefreshMethod { get; }

    /// True while the game mode holds a tournament.
    bool ShouldShowRibbon { get; }
    bool IsLocked { get; }
    string? LockedText { get; }
    bool IsNew { get; }
    bool ShouldShowNotification { get; }

    void HandleOnClick();
}
