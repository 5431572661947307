/*
 * Connects the guild's daily tasks to the guild screen as a tab, taking its content from
 * GuildActivitiesView and its notification from the activities manager.
 */
using Engine;
using Game.QuickGo;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds.Activities;

sealed class GuildActivitiesPage(IGuildActivitiesManager activities) : IGuildTabPage
{
    public event Action? Changed
    {
        add => activities.OnDataUpdated += value;
        remove => activities.OnDataUpdated -= value;
    }

    public GuildScreenTab Tab => GuildScreenTab.Activities;

    public Component Build(SceneObject container) => GuildActivitiesView.Build(container);

    /// <summary>
    /// A collectable chest takes precedence over the exclamation mark, whose visibility the manager
    /// decides.
    /// </summary>
    public (bool isShown, NotificationType type) ShouldShowNotification() =>
        activities.HasChestToCollect ? (true, NotificationType.Reward) : (activities.ShouldShowNotification(), NotificationType.Exclamation);
}
