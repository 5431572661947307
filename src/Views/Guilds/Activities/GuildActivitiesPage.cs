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

    public GuildTab Tab => GuildTab.Activities;

    public Component Build(SceneObject room) => GuildActivitiesView.Build(room);

    public (bool isShown, NotificationType type) ShouldShowNotification() =>
        activities.HasChestToCollect ? (true, NotificationType.Reward) : (activities.ShouldShowNotification(), NotificationType.Exclamation);
}
