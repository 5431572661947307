/*
 * Keeps one quest list per type and forwards claims, renewals, loads and restarts to the list
 * concerned. Initialize fills the dictionary in two phases: pass, progression and mini event lists
 * are added when the local player is ready, and Init later puts the renewing lists in front of
 * them. What a list reports is relayed through the manager's own events, so listeners needn't know
 * the lists. Code that needs loaded quests can wait with RunWhenInitialized.
 */
using Game.Missions.Templates;
using Game.Passes;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Missions;

/// Manages all quests: passes requests and reports to the lists, and renews the periodic ones.
public sealed partial class PlayerSideQuestManager(
    QuestListDependencies services, Lazy<IPlayerDailyDataManager> dailyDataManager, IProjectContextSignalBus signalBus)
    : IPlayerSideQuestManager, IResetsDailyData, IResetsPeriodicData, IInitializable
{
    /// <summary>
    /// The order matters: Init uses the position in this array as the position in lists.
    /// </summary>
    static readonly SideQuestType[] renewingTypes =
        [.. SideQuestData.ALL_QUESTS_TYPES, SideQuestType.Seasonal, SideQuestType.SeasonalDaily, SideQuestType.GuildActivity];

    /// The player's quest lists, in the order in which they count an action. Empty until the player is loaded.
    readonly OrderedDictionary<SideQuestType, QuestList> lists = [];

    readonly List<Action> whenInitialized = [];
    bool isInitialized;

    public event Action<SideQuest, string?, int>? OnSideQuestComplete;
    public event Action<SideQuest, string?, int, int, int>? OnSideQuestProgressed;
    public event Action? OnSideQuestListUpdated;
    public event Action<SideQuest>? OnSideQuestClaimed;

    /// Waits until the player's data are loaded. Mini events load their quests as soon as that has happened, and all other quests are loaded afterwards.
    public void Initialize()
    {
        services.Players.RunWhenLocalPlayerReady(_ =>
        {
            foreach (var type in SideQuestData.ALL_PASS_TYPES) Add(type, new AssignedQuestList(type, services));
            foreach (var type in SideQuestData.ALL_PROGRESSION_TYPES) Add(type, new SequentialQuestList(type, services));
            foreach (var type in SideQuestData.ALL_MINI_EVENT_TYPES) Add(type, new AssignedQuestList(type, services));
        });
        services.Players.RunAfterReady(Init);
    }

    public void RunWhenInitialized(Action? toRun)
    {
        // Null is ignored. After Init the callback runs at once, inside this call; before that it
        // is queued.
        if (toRun is null) return;
        if (isInitialized) toRun();
        else whenInitialized.Add(toRun);
    }

    public List<PlayerReward> ClaimSideQuest(SideQuest quest)
    {
        // A second claim of the same quest, or a claim for a type without a list, gives no rewards
        // and raises no event.
        if (quest.status == QuestStatus.Claimed || ListOf(quest.type) is not { } list) return [];
        // Copied first, so that the result doesn't depend on what claiming and renewing do to the
        // quest's own list.
        List<PlayerReward> rewards = [.. quest.rewards];
        list.Claim(quest);
        RefreshQuestListIfNeeded();
        SafeInvoker.Run(() => OnSideQuestClaimed?.Invoke(quest));
        return rewards;
    }

    public void RefreshQuestListIfNeeded()
    {
        // Init adds all renewing lists together, so a missing daily list means that none of them
        // can be used yet. IsMissing relies on this, since it dereferences the list without a
        // check.
        if (ListOf(SideQuestType.DailyTemplate) is null) return;
        if (IsMissing(SideQuestType.DailyTemplate) || dailyDataManager.Value.shouldTriggerUpdate) dailyDataManager.Value.ResetNextUpdateTime();
        foreach (var type in (ReadOnlySpan<SideQuestType>)[SideQuestType.WeeklyTemplate, SideQuestType.MonthlyTemplate])
        {
            var period = new PlayerPeriodicDataManager(services.Players.LocalPlayer!.data, type, this);
            // A list that is missing from the save is renewed even if its period hasn't ended.
            if (IsMissing(type) || period.ShouldTriggerUpdate) period.RefreshData();
        }
        // Has no period of its own here: it is created when missing, and otherwise renewed
        // together with the daily quests in ResetDailyData.
        if (IsMissing(SideQuestType.GuildActivity)) Renew(SideQuestType.GuildActivity);

        bool IsMissing(SideQuestType type) => ListOf<RenewingQuestList>(type)!.IsMissing;
    }

    public void RefreshLockedQuestsState()
    {
        foreach (var type in renewingTypes) ListOf<RenewingQuestList>(type)?.RefreshLocks();
    }

    public void RefreshActiveSideQuestProgress()
    {
        RefreshQuestListIfNeeded();
        ListOf(SideQuestType.DailyTemplate)?.RefreshInProgressSideQuests();
        ListOf(SideQuestType.GuildActivity)?.RefreshInProgressSideQuests();
        RefreshSeasonalQuestsProgress();
    }

    public void RefreshSeasonalQuestsProgress()
    {
        ListOf(SideQuestType.Seasonal)?.RefreshInProgressSideQuests();
        ListOf(SideQuestType.SeasonalDaily)?.RefreshInProgressSideQuests();
    }

    public void ResetDailyData()
    {
        // One call for all three types, so the login is reported once, after the last of them has
        // been renewed.
        Renew(SideQuestType.DailyTemplate, SideQuestType.SeasonalDaily, SideQuestType.GuildActivity);
        NotifyListUpdated();
    }

    public void ResetWeeklyData() => Renew(SideQuestType.WeeklyTemplate);
    public void ResetMonthlyData() => Renew(SideQuestType.MonthlyTemplate);

    /// <summary>
    /// Ignored if the type has no list or one of another kind, because ListOf then gives null.
    /// </summary>
    public void InitBattlePassMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, SideQuestType type, bool shouldReset, DateTime cycleEnd, int cycleNumber, int cycleLength)
        => ListOf<AssignedQuestList>(type)?.Load(slots, shouldReset, cycleEnd, cycleNumber, cycleLength);

    public void UnloadBattlePassMissions(SideQuestType type) => ListOf(type)?.Unload();

    public void ResetMiniEventMissions(SideQuestType type) => ListOf<AssignedQuestList>(type)?.Reset();
    public void InitMiniEventMissions(MissionConfigsDataObject config, SideQuestType type) => ListOf<AssignedQuestList>(type)?.Load(config.Missions);
    public void UnloadMiniEventMissions(SideQuestType type) => ListOf(type)?.Unload();

    public int CollectProgressionReward(int sectionIndex, PlayerReward reward, SideQuestType type)
    {
        ListOf<SequentialQuestList>(type)?.CollectReward(sectionIndex, reward);
        NotifyListUpdated();
        return sectionIndex;
    }

    public int SwitchToNextProgressionBatch(SideQuestType type)
    {
        // A missing track and one that can't advance are both logged and left alone. The caller
        // then gets the unchanged batch, or 0 without a track.
        if (ListOf<SequentialQuestList>(type) is { CanAdvance: true } track) track.BeginNextBatch();
        else VududuzLogger.LogError($"SwitchToNextProgressionBatch ignored: cannot advance ({type}).");
        NotifyListUpdated();
        return ListOf<SequentialQuestList>(type)?.ActiveBatch ?? 0;
    }

    public void RestartProgression(SideQuestType type)
    {
        ListOf<SequentialQuestList>(type)?.Restart();
        NotifyListUpdated();
    }

    /// Loads all quests. The login and a new day are reported before the progression tracks are loaded, since they only count for the quests that are renewed
    /// regularly.
    void Init()
    {
        // Inserting at 0, 1, 2 and so on pushes the lists from Initialize back: [pass] becomes
        // [first, pass], then [first, second, pass].
        foreach (var (index, type) in renewingTypes.Index()) Add(type, new RenewingQuestList(type, services), index);
        NotifyLoginMission();
        RefreshQuestListIfNeeded();
        foreach (var type in SideQuestData.ALL_PROGRESSION_TYPES) ListOf<SequentialQuestList>(type)!.Load();

        // Set before the queue runs. A callback that calls RunWhenInitialized is then served
        // directly; adding to the queue during the loop would make the enumeration throw.
        isInitialized = true;
        foreach (var action in whenInitialized) SafeInvoker.Run(action);
        whenInitialized.Clear();
    }

    void Add(SideQuestType type, QuestList list, int? index = null)
    {
        // Appends without an index. Insert throws if the type is already present, so a type may
        // occur in only one of the type tables.
        lists.Insert(index ?? lists.Count, type, list);
        // The event is read when the list reports, not now, so listeners that subscribe later are
        // called too.
        list.OnComplete += (quest, increasedBy) => SafeInvoker.Run(() => OnSideQuestComplete?.Invoke(quest, quest.subdivisionId, increasedBy));
        list.OnProgressed += (quest, increasedBy, count, target) =>
            SafeInvoker.Run(() => OnSideQuestProgressed?.Invoke(quest, quest.subdivisionId, increasedBy, count, target));
    }

    QuestList? ListOf(SideQuestType type) => lists.GetValueOrDefault(type);
    T? ListOf<T>(SideQuestType type) where T : QuestList => ListOf(type) as T;

    /// Creates new lists of quests. Their first quest only requires the player to log in, so it is completed immediately.
    void Renew(params ReadOnlySpan<SideQuestType> types)
    {
        // Types without a list are skipped. The login is reported after the loop because new
        // quests must exist before it can count for them.
        foreach (var type in types) ListOf<RenewingQuestList>(type)?.Renew();
        NotifyLoginMission();
    }

    void NotifyListUpdated() => SafeInvoker.Run(() => OnSideQuestListUpdated?.Invoke());
}
