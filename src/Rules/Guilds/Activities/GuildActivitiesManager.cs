using Game.Analytics;
using Game.Completion;
using Game.Identity;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Activities;

public sealed class GuildActivitiesManager(
    ILocalPlayerProvider players, ILocalArenaPlayerProvider arenaPlayers, IPlayerSideQuestManager quests, IGuildActivitiesBackendServices backend,
    GuildActivitiesStaticDataObject content, IChanceRewardDataManager chests, ISimpleRewardsHandler rewards, ISaveGameService saves, ITimeProvider clock,
    IAnalyticsManager analytics)
    : IGuildActivitiesManager, IInitializable, IDisposable
{
    readonly List<SideQuest> activeSideQuests = [];
    bool isPlayerReady, isArenaPlayerReady;
    int runningRequests;

    public event Action? OnDataUpdated;
    public event Action? OnLoadingStateChanged;

    public int PointsTowardsCurrentChest => Data?.pointsTowardsCurrentChest ?? 0;
    public int PointsRequiredForChest
        => Data is { pointsRequiredForChest: > 0 and var required } ? required : GameConsts.GuildActivities.POINTS_REQUIRED_FOR_CHEST;
    public bool HasChestToCollect => Data?.hasChestToCollect == true && HasGuild;
    public bool IsLoadingData => runningRequests > 0;

    GuildActivitiesData? Data => players.LocalPlayer?.data.GuildActivitiesData;
    bool HasGuild => arenaPlayers.LocalArenaPlayer?.HasGuild == true;

    public void Initialize()
    {
        arenaPlayers.OnArenaPlayerGuildChanged += ResetChest;
        players.RunAfterReady(() =>
        {
            isPlayerReady = true;
            quests.OnSideQuestClaimed += HandleSideQuest;          // subscribes before the connection exists, since the save already contains the guild
            RunIfPlayerIsFullyReady();
        });
        arenaPlayers.RunWhenLocalPlayerReady(_ =>
        {
            isArenaPlayerReady = true;
            RunIfPlayerIsFullyReady();
        });
    }

    public void Dispose()
    {
        quests.OnSideQuestClaimed -= HandleSideQuest;
        arenaPlayers.OnArenaPlayerGuildChanged -= ResetChest;
    }

    public bool ShouldShowNotification() =>
        HasChestToCollect || HasGuild && quests.GetActiveSideQuests(SideQuestType.GuildActivity, activeSideQuests)
            .Exists(quest => quest.status == QuestStatus.Completed);

    public void RefreshData()
    {
        if (!IsLoadingData) CatchUp().Forget();
    }

    /// Reports completed guild tasks that the server doesn't know yet, before a new day replaces them. The response also contains the progress of the guild's
    /// chest.
    public Task CatchUp() => Data?.UpdateData.DateWithoutTime != null ? ReportCompletionToBackend() : UpdateDataFromBackend();

    public ChanceReward? GetChest(bool shouldCollect)
    {
        if (content.ChestReward is not { IsChanceReward: true } reward || chests.ConvertToChanceReward(reward) is not { } chest) return null;
        if (!shouldCollect) return chest;
        if (!HasChestToCollect) return null;
        using (saves.BeginTransaction())
        {
            Data!.hasChestToCollect = false;
            rewards.HandleChanceRewards([chest], "GuildActivitiesChest");
        }
        analytics.ReportGuildActivitiesChestCollected();
        OnDataUpdated?.Invoke();
        return chest;
    }

    void RunIfPlayerIsFullyReady()
    {
        if (isPlayerReady && isArenaPlayerReady && HasGuild) RefreshData();
    }

    /// Clears the progress towards the chest that members of the previous guild earn with guild tasks. These count only once a day, so a player who has
    /// already contributed today also gets the new guild's chest.
    void ResetChest(string? guildId)
    {
        if (Data is not { } data) return;
        (data.currentChestTimestamp, data.pointsTowardsCurrentChest) = (0, 0);
        OnDataUpdated?.Invoke();
        if (guildId != null && isPlayerReady && isArenaPlayerReady) CatchUp().Forget();
    }

    /// Records a completed guild task by its index in the list of the day.
    void HandleSideQuest(SideQuest quest)
    {
        if (quest is not { type: SideQuestType.GuildActivity, status: QuestStatus.Claimed } || !HasGuild) return;
        if (quests.GetActiveSideQuests(SideQuestType.GuildActivity, activeSideQuests).IndexOf(quest) is not (>= 0 and var index)) return;
        Data!.UpdateData.CompleteActivity(clock.Today, index);
        quests.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountGuildActivitiesPoints, 1));
        ReportCompletionToBackend().Forget();
        analytics.ReportGuildActivitiesCompleted($"{quest.questID}");
    }

    /// Reports the guild activities that the player has completed to the server. If that fails, the report stays in the save and is sent with the next
    /// activity, when the player opens the list, or at the next start.
    Task ReportCompletionToBackend() => RunRequest(async () =>
    {
        var (guild, update) = (arenaPlayers.LocalArenaPlayer?.GuildId, Data!.UpdateData);
        var (day, reported) = (update.dateWithoutTime, update.CompletedActivities.ToArray());
        var answer = await backend.ReportActivitiesCompleted(update);
        if (!answer.IsOk)
        {
            VududuzLogger.LogError($"Failed to report guild activity completion: {answer.Error}");
            return;
        }
        update.Forget(day, reported);
        var state = answer.Value;
        UpdateData(guild, state.currentChestStartTimestamp, state.pointsTowardsCurrentChest, state.pointsRequiredForChest, state.affectedChestTimestamps);
    });

    Task UpdateDataFromBackend() => RunRequest(async () =>
    {
        var guild = arenaPlayers.LocalArenaPlayer?.GuildId;
        var answer = await backend.GetActivitiesState();
        if (answer.IsOk)
            UpdateData(guild, answer.Value.currentChestStartTimestamp, answer.Value.pointsTowardsCurrentChest, answer.Value.pointsRequiredForChest, null);
        else VududuzLogger.LogError($"Failed to get guild activity data: {answer.Error}");
    });

    async Task RunRequest(Func<Task> request)
    {
        runningRequests++;
        OnLoadingStateChanged?.Invoke();
        try { await request(); }
        finally
        {
            runningRequests--;
            OnLoadingStateChanged?.Invoke();
        }
    }

    /// Updates the progress of the chest that guild members fill together. If a newer chest has begun, the previous one is full. affectedChestTimestamps are
    /// the start times of chests to which the player has contributed. Responses about a guild that the player has left meanwhile are ignored.
    void UpdateData(string? guild, long currentChestTimestamp, int pointsTowardsCurrentChest, int pointsRequiredForChest, long[]? affectedChestTimestamps)
    {
        if (Data is not { } data || arenaPlayers.LocalArenaPlayer?.GuildId != guild) return;
        (data.pointsTowardsCurrentChest, data.pointsRequiredForChest) = (pointsTowardsCurrentChest, pointsRequiredForChest);
        data.didContributeToCurrentChest |= affectedChestTimestamps?.Contains(data.currentChestTimestamp) == true;
        if (data.currentChestTimestamp < currentChestTimestamp)
        {
            var (isFull, hasHelped) = (data.currentChestTimestamp != 0, data.didContributeToCurrentChest);
            data.currentChestTimestamp = currentChestTimestamp;
            data.hasChestToCollect |= isFull && hasHelped;
            data.didContributeToCurrentChest = !isFull && hasHelped || affectedChestTimestamps?.Contains(currentChestTimestamp) == true;
        }
        OnDataUpdated?.Invoke();
    }
}
