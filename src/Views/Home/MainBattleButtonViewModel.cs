using Game.Campaign;
using Game.PlayModes;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Home;

/// A mode's reason for a badge on the Battle button. Whoever binds one tells the MainScreenNotificationHelper when it changes.
public interface IBattleButtonBadge
{
    NotificationType? ShouldShowNotification();
}

public sealed class MainBattleButtonViewModel(
    IReadOnlyList<IBattleButtonBadge> reasons, PlayModesListItemViewModelProvider modes, IUnlockConditionsManager unlocks, IProjectContextSignalBus signals)
{
    /// As long as the campaign is the only way to a battle, there is nothing to choose.
    public void OnButtonPressed()
    {
        if (unlocks.IsUnlocked(UnlockItemType.Rovuvode)) signals.TryFireEmpty<ShowPlayModesScreenSignal>();
        else signals.TryFireEmpty<ShowCampaignSignal>();
    }

    /// A reward that waits counts more than news.
    public NotificationType? ShouldShowNotification() =>
        reasons.Max(reason => reason.ShouldShowNotification()) ?? (modes.IsAnyNew ? NotificationType.Exclamation : null);
}
