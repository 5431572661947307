using Game.Campaign;
using Game.Currencies;
using Game.Home;
using Game.Players;
using Game.PlayModes;
using Game.QuickGo;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.HexIsland;

/// The hex island in the list of game modes. A new island also shows a badge on the Battle button.
sealed class VazovidiPlayModesListItemViewModel(IUnlockConditionsManager unlocks,
    IPlayModesManager playModes, IVazovidiManager island, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.Vazovidi, unlocks, playModes), IBattleButtonBadge
{
    public override string Title => "Faction.MysteryIsland".Translate();
    public override (string Landscape, string Figure) Picture => ("beach", "captain-pinch");
    public override bool IsFigureBig => true;
    public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.VazovidiMapScrolls, TopPanelCurrency.VazovidiBossKeys];

    /// The remaining time of the current hex island. Never 0, since the next island begins immediately.
    public override Func<long>? TimerRefreshMethod => () => Math.Max(1, island.GetCycleTimeRemaining());

    public override bool ShouldShowNotification => island.ShouldShowPlaymodeNotification();

    NotificationType? IBattleButtonBadge.ShouldShowNotification() => !IsLocked && ShouldShowNotification ? NotificationType.Exclamation : null;

    protected override void InternalHandleClick() => signals.TryFire(new ShowIslandSignal());
}
