/*
 * Describes the two arenas as entries in the list of game modes, with title, picture, ticket
 * currency and notification. Both take their notification from the finalizer of their own cycle
 * and pass it on to the Battle button as a reward badge. A click only fires a signal, so opening
 * the screen is left to whoever handles it.
 */
using Game.Campaign;
using Game.Currencies;
using Game.Home;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.PlayModes;
using Game.QuickGo;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Arena;

/// The arena in the list of game modes. A chest to collect also shows a badge on the Battle button.
sealed class RuzOriArenaPlayModesListItemViewModel(
    IUnlockConditionsManager unlocks, IPlayModesManager playModes, IRuzOriCycleFinalizer cycles,
    ILiveEventsManager liveEvents, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.RuzOriArena, unlocks, playModes), IBattleButtonBadge
{
    public override string Title => "Playmode.Arena".Translate();
    public override (string Landscape, string Figure) Picture => ("arena", "redtide");
    public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.RuzOriArenaTickets];
    public override bool ShouldShowNotification => cycles.ShouldShowNotification;
    /// <summary>
    /// The ribbon needs a tournament event that is found and also live. The event is only read
    /// after the lookup has succeeded.
    /// </summary>
    public override bool ShouldShowRibbon
        => liveEvents.TryGetFirstEventOfType(MissionType.ArenaTakedownTournament, SideQuestType.Tournament, out var tournament) && tournament!.IsLive;

    /// <summary>
    /// Implemented explicitly because the list's own bool property has the same name. A locked
    /// arena gives null, even if its finalizer reports a notification.
    /// </summary>
    NotificationType? IBattleButtonBadge.ShouldShowNotification() => !IsLocked && ShouldShowNotification ? NotificationType.Reward : null;

    protected override void InternalHandleClick() => signals.TryFire(new ShowMainArenaSignal());
}

/// <summary>
/// The raids counterpart, with its own finalizer, tickets and signal. It doesn't override the
/// ribbon, which the other arena ties to a tournament.
/// </summary>
sealed class TowersArenaPlayModesListItemViewModel(IUnlockConditionsManager unlocks,
    IPlayModesManager playModes, ITowersArenaCycleFinalizer cycles, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.TowersArena, unlocks, playModes), IBattleButtonBadge
{
    public override string Title => "General.TowersArena".Translate();
    public override (string Landscape, string Figure) Picture => ("fort-faith", "hrolf");
    public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.TowersArenaTickets];
    public override bool ShouldShowNotification => cycles.ShouldShowNotification;

    NotificationType? IBattleButtonBadge.ShouldShowNotification() => !IsLocked && ShouldShowNotification ? NotificationType.Reward : null;

    protected override void InternalHandleClick() => signals.TryFire(new ShowTowersArenaSignal());
}
