using Game.Cloud;
using Game.Missions;
using Game.Missions.List;
using Game.QuickGo;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds.Activities;

/// The guild's daily tasks. Rewards can only be claimed with a connection, since the server must count them for the guild.
public sealed class GuildActivitiesViewModel(
    MissionsListViewModel missions, IGuildActivitiesManager activities, IInternetConnectionManager connection, IProjectContextSignalBus signals,
    IGuildScreenUIController? guild = null, IErrorDialogs? errorDialogs = null)
{
    public event Action<SideQuest, IReadOnlyList<PlayerReward>>? OnQuestClaimed
    {
        add => missions.OnQuestClaimed += value;
        remove => missions.OnQuestClaimed -= value;
    }

    /// Raised when the list of guild tasks has changed. True if the list is to scroll to its start.
    public event Action<bool>? OnActivitiesRefreshRequired
    {
        add => missions.OnQuestsUpdated += value;
        remove => missions.OnQuestsUpdated -= value;
    }

    public IReadOnlyList<SideQuest> SideQuests
    {
        get
        {
            missions.QuestType = SideQuestType.GuildActivity;
            return missions.Quests;
        }
    }

    public int PointsRequiredForChest => activities.PointsRequiredForChest;

    /// The progress of the chest that all guild members fill with their daily tasks. Full while the player can collect a chest.
    public int PointsTowardsCurrentChest => HasChestToCollect ? PointsRequiredForChest : activities.PointsTowardsCurrentChest;
    public bool HasChestToCollect => activities.HasChestToCollect;

    public void OnDayEnded() => missions.OnTimerCompleted();

    public void HandleAction(SideQuest quest)
    {
        if (quest.status == QuestStatus.Completed && !connection.IsConnectedToInternet) errorDialogs?.DisplayConnectionError(() => HandleAction(quest));
        else missions.OnListItemActionButtonClicked(quest);
    }

    /// Opens the chest that the guild's members fill together, or shows its possible content if it isn't full yet.
    public void CollectChestClicked()
    {
        var isFull = HasChestToCollect;
        if (activities.GetChest(shouldCollect: isFull) is not { } chest) VududuzLogger.LogReportedError("Got null reward for guild activities");
        else if (!isFull) signals.TryFire(new ShowChanceRewardDialogSignal(chest));
    }

    public void OnBottomTextButtonClicked() => guild?.ShowGuildSpecificTab((int)GuildScreenTab.Info, UIControllerShowMode.Show, handleMainTabBar: false)
        .Forget();
}
