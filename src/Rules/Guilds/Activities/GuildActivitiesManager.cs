using Game.Analytics;
using Game.Identity;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Activities;

public sealed class GuildActivitiesManager(
    ILocalPlayerProvider players, ILocalArenaPlayerProvider online, IPlayerSideQuestManager quests, IGuildActivitiesBackendServices backend,
    GuildActivitiesStaticDataObject content, IChanceRewardDataManager chests, ITimeProvider clock, IAnalyticsManager analytics)
    : IGuildActivitiesManager, IInitializable, IDisposable
{
    readonly List<SideQuest> activeSideQuests = [];
    bool isPlayerReady, isArenaPlayerReady;
    int exchanges;

    public event Action? OnDataUpdated;
    public event Action? OnLoadingStateChanged;

    public int PointsTowardsCurrentChest => Data?.pointsTowardsCurrentChest ?? 0;
    public int PointsRequiredForChest
        => Data is { pointsRequiredForChest: > 0 and var required } ? required : GameConsts.GuildActivities.POINTS_REQUIRED_FOR_CHEST;
    public bool HasChestToCollect => Data?.hasChestToCollect == true && HasGuild;
    public bool IsLoadingData => exchanges > 0;

    GuildActivitiesData? Data => players.LocalPlayer?.data.GuildActivitiesData;
    bool HasGuild => online.LocalArenaPlayer?.HasGuild == true;

    public void Initialize()
    {
        online.OnArenaPlayerGuildChanged += BeginAnew;
        players.RunAfterReady(() =>
        {
            isPlayerReady = true;
            quests.OnSideQuestClaimed += HandleSideQuest;          // also before the online world answers: the save knows the guild
            RunIfPlayerIsFullyReady();
        });
        online.RunWhenLocalPlayerReady(_ =>
        {
            isArenaPlayerReady = true;
            RunIfPlayerIsFullyReady();
        });
    }

    public void Dispose()
    {
        quests.OnSideQuestClaimed -= HandleSideQuest;
        online.OnArenaPlayerGuildChanged -= BeginAnew;
    }

    public bool ShouldShowNotification() =>
        HasChestToCollect || HasGuild && quests.GetActiveSideQuests(SideQuestType.GuildActivity, activeSideQuests)
            .Exists(quest => quest.status == QuestStatus.Completed);

    public void RefreshData()
    {
        if (!IsLoadingData) CatchUp().Forget();
    }

    /// First reports what the server doesn't know yet, before a new day begins another list. The answer also tells how full the chest is.
    public Task CatchUp() => Data?.UpdateData.DateWithoutTime != null ? ReportCompletionToBackend() : UpdateDataFromBackend();

    public ChanceReward? GetChest(bool shouldCollect)
    {
        if (content.ChestReward is not { IsChanceReward: true } reward || chests.ConvertToChanceReward(reward) is not { } chest) return null;
        if (!shouldCollect) return chest;
        if (!HasChestToCollect) return null;
        Data!.hasChestToCollect = false;
        SafeInvoker.Run(() => OnDataUpdated?.Invoke());
        return chest;
    }

    void RunIfPlayerIsFullyReady()
    {
        if (isPlayerReady && isArenaPlayerReady && HasGuild) RefreshData();
    }

    /// Forgets the chest of the former guild. Whoever has helped to fill it has a share in that of the next one: his tasks of the day count only once.
    void BeginAnew(string? guildId)
    {
        if (Data is not { } data) return;
        (data.currentChestTimestamp, data.pointsTowardsCurrentChest) = (0, 0);
        OnDataUpdated?.Invoke();
        if (guildId != null && isPlayerReady && isArenaPlayerReady) UpdateDataFromBackend().Forget();
    }

    /// Tasks are reported by their places in the list of the day.
    void HandleSideQuest(SideQuest quest)
    {
        if (quest is not { type: SideQuestType.GuildActivity, status: QuestStatus.Claimed } || !HasGuild) return;
        if (quests.GetActiveSideQuests(SideQuestType.GuildActivity, activeSideQuests).IndexOf(quest) is not (>= 0 and var index)) return;
        Data!.UpdateData.CompleteActivity(clock.Today, index);
        quests.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountGuildActivitiesPoints, 1));
        ReportCompletionToBackend().Forget();
        analytics.ReportGuildActivitiesCompleted($"{quest.questID}");
    }

    /// If this fails, the report stays in the save. It is sent with the next task, when the player looks at the tasks, or at the next start.
    Task ReportCompletionToBackend() => Exchange(async () =>
    {
        var (guild, update) = (online.LocalArenaPlayer?.GuildId, Data!.UpdateData);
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

    Task UpdateDataFromBackend() => Exchange(async () =>
    {
        var guild = online.LocalArenaPlayer?.GuildId;
        var answer = await backend.GetActivitiesState();
        if (answer.IsOk)
            UpdateData(guild, answer.Value.currentChestStartTimestamp, answer.Value.pointsTowardsCurrentChest, answer.Value.pointsRequiredForChest, null);
        else VududuzLogger.LogError($"Failed to get guild activity data: {answer.Error}");
    });

    async Task Exchange(Func<Task> exchange)
    {
        exchanges++;
        OnLoadingStateChanged?.Invoke();
        try { await exchange(); }
        finally
        {
            exchanges--;
            OnLoadingStateChanged?.Invoke();
        }
    }

    /// If there is a newer chest, the last one is full. Answers about a guild that the player has left since are ignored.
    void UpdateData(string? guild, long currentChestTimestamp, int pointsTowardsCurrentChest, int pointsRequiredForChest, long[]? affectedChestTimestamps)
    {
        if (Data is not { } data || online.LocalArenaPlayer?.GuildId != guild) return;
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
