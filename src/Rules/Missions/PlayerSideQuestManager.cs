using Game.Campaign;
using Game.Missions.Templates;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Missions;

/// Manages all quests. There is a list for each type, based on the saved data. The class is split into files: creating, counting and claiming quests, and the
/// different kinds of lists.
public sealed partial class PlayerSideQuestManager(
    ILocalPlayerProvider localPlayerProvider, IPlayerActionsCountManager playerActionsCountManager,
    QuestManager conditions, QuestAvailabilityFilter availability,
    MissionConfigsContainer missionConfigs, IUnlockConditionsManager unlockConditionsManager,
    ITimeProvider timeProvider, Lazy<IPlayerDailyDataManager> dailyDataManager,
    IRecentQuestsActivityLogger recentQuestsActivityLogger, IProjectContextSignalBus signalBus, Container services)
    : IPlayerSideQuestManager, IResetsDailyData, IResetsPeriodicData, IInitializable
{
    static readonly SideQuestType[] generatedTypes = [.. SideQuestData.ALL_QUESTS_TYPES, SideQuestType.GuildActivity];

    readonly OrderedDictionary<SideQuestType, List<SideQuest>> quests = new(
        new SideQuestType[]
        {
            SideQuestType.DailyTemplate, SideQuestType.WeeklyTemplate, SideQuestType.MonthlyTemplate,
            SideQuestType.ProgressionTemplate, SideQuestType.ExploreTemplate,
            SideQuestType.Seasonal, SideQuestType.SeasonalDaily, SideQuestType.GuildActivity,
        }
        .Concat(SideQuestData.ALL_PASS_TYPES).Concat(SideQuestData.ALL_MINI_EVENT_TYPES).Select(type => KeyValuePair.Create(type, new List<SideQuest>())));

    readonly List<Action> whenInitialized = [];
    bool isInitialized;

    /// Increased whenever the order of quests changes.
    int sortings;

    public event Action<SideQuest, string?, int>? OnSideQuestComplete;
    public event Action<SideQuest, string?, int, int, int>? OnSideQuestProgressed;
    public event Action? OnSideQuestListUpdated;
    public event Action<SideQuest>? OnSideQuestClaimed;

    IPlayer? LocalPlayer => localPlayerProvider.LocalPlayer is { isMainLocalPlayer: true } player ? player : null;

    public void Initialize() => localPlayerProvider.RunAfterReady(Init);

    public void RunWhenInitialized(Action? toRun)
    {
        if (toRun is null) return;
        if (isInitialized) toRun();
        else whenInitialized.Add(toRun);
    }

    /// Initializes the lists. A new day is handled before the tracks, since the actions reported by it only concern the periodic lists.
    void Init()
    {
        if (LocalPlayer is not { } player) return;
        foreach (var type in SideQuestData.ALL_PROGRESSION_TYPES) sections[type] = ResolveActiveProgressionSections(type);
        foreach (var type in generatedTypes)
        {
            generators[type] = new(type, [.. GetSideQuestDatas(missionConfigs.GetMissionsConfig(type, 0)?.Missions ?? [], type).Select(quest => quest.Data)],
                availability);
            LoadCurrentQuests(type, player.data.GetSideQuestPeriodicData(type));
            DropLostQuests(type, player.data.GetSideQuestPeriodicData(type));
        }
        NotifyLoginMission();
        NotifyCountMission(new CountGenericMissionPayload(MissionType.CountLoginForDays, 1));
        RefreshQuestListIfNeeded();
        foreach (var type in SideQuestData.ALL_PROGRESSION_TYPES) InitProgressionData(type);
        SortQuests();

        isInitialized = true;
        foreach (var action in whenInitialized) SafeInvoker.Run(action);
        whenInitialized.Clear();
    }

    /// Sorts the quests: completed ones first, claimed ones last. Otherwise the order is kept.
    void SortQuests()
    {
        foreach (var type in SideQuestData.ALL_QUESTS_TYPES)
        {
            var list = quests[type];
            SideQuest[] sorted = [.. list.OrderBy(quest => quest.status switch { QuestStatus.Completed => 0, QuestStatus.Claimed => 2, _ => 1 })];
            list.Clear();
            list.AddRange(sorted);
        }
        sortings++;
    }
}
