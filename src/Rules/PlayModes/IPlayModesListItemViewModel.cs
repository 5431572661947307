using Game.Currencies;
using Game.Players;

namespace Game.PlayModes;

/// A way to play, as the hub shows it. Each mode binds its own in the kingdom, and fires PlayModeUpdatedSignal when it has changed.
public interface IPlayModesListItemViewModel
{
    PlayModeType ItemType { get; }
    string Title { get; }

    /// What the player still lacks for it.
    string Hint { get; }

    /// The landscape of its panel, and who stands in it.
    (string Landscape, string Figure) Picture { get; }

    /// Whether the figure is drawn twice as high as a human.
    bool IsFigureBig { get; }

    bool ShouldPlayModeAppear { get; }

    /// What its battles cost.
    IReadOnlyList<TopPanelCurrency> PanelCurrencies { get; }

    /// The seconds that are left of its cycle, where it has one.
    Func<long>? TimerRefreshMethod { get; }

    /// A tournament is held there.
    bool ShouldShowRibbon { get; }
    bool IsLocked { get; }
    string? LockedText { get; }
    bool IsNew { get; }
    bool ShouldShowNotification { get; }

    void HandleOnClick();
}
