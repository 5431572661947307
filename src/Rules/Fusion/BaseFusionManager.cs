using Game.Characters;
using Game.Characters.Growth;
using Game.Players;
using Game.Players.Seasons;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Fusion;

public sealed record BaseFusionManagerDependencies(
    ILocalPlayerProvider Players, IFusionEvents FusionEvents,
    ICharacterProgressionConfigProvider Progression, ICharacterFactory Characters, ITimeProvider Clock,
    ISeasonManager Seasons, IEventScheduler Scheduler, IProjectContextSignalBus Signals);

/// Base class that manages the player's fusion events, in which he gives several heroes to get another hero or a dragon. Updates them when the player's
/// level, the season or the time changes.
public abstract class BaseFusionManager<T>(BaseFusionManagerDependencies deps) : IBaseFusionManager<T>, IInitializable, IDisposable
    where T : class, IBaseFusionEventConfig
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly Dictionary<int, T> eventsById = [];
    readonly List<FusionEventInstance> shownLast = [], inOrder = [];
    GameLanguages? sortedLanguage;
    long? nextBoundary;

    protected IPlayer Player => deps.Players.Player;

    protected abstract List<FusionEventInstance> Instances { get; }
    protected abstract IReadOnlyList<T> FusionEventConfigs { get; }

    /// The ids of the season's fusion events, in which several heroes are consumed to get another character.
    protected abstract IReadOnlyList<int> EventsOf(Season season);
    protected abstract bool DoesGive(T config, int characterId);

    public void Initialize()
    {
        foreach (var config in FusionEventConfigs)
            if (!eventsById.TryAdd(config.Id, config)) VududuzLogger.LogReportedError($"Found duplicate fusion event, skipping (ID: {config.Id})");
        deps.Players.RunWhenLocalPlayerReady(_ =>
        {
            deps.Seasons.Refresh();                               // without the seasons, their events would count as over, and progress in them would be lost
            Refresh();
            subscriptionSet.To<LocalPlayerLeveledUpSignal>(deps.Signals, _ => Refresh());
            subscriptionSet.To(() => deps.Seasons.OnSeasonUpdated += Refresh, () => deps.Seasons.OnSeasonUpdated -= Refresh);
            subscriptionSet.To(() => deps.Seasons.OnSeasonEnded += Refresh, () => deps.Seasons.OnSeasonEnded -= Refresh);
        });
    }

    public void Dispose()
    {
        subscriptionSet.Dispose();
        if (nextBoundary is { } pending) deps.Scheduler.Remove(pending);
        nextBoundary = null;
    }

    public bool IsFusionEventActive(FusionEventInstance instance)
    {
        if (!eventsById.TryGetValue(instance.eventId, out var config)) return false;
        if (!IsOpen(config))
        {
            VududuzLogger.LogReportedError("Found fusion event instance locked by player level (The event instance should not exist) "
                + $"(Player Level: {Player.Level}, UnlocksAt: {config.UnlockAtPlayerLevel}, ID: {config.Id})");
            return false;
        }
        if (config.Schedule.HasSchedule && !config.Schedule.IsActive(deps.Clock) || instance.EndTime?.isInPast(deps.Clock) == true) return false;
        return config.IsUnlimited || instance.timesCompleted == 0;
    }

    public T? GetFusionEventConfig(FusionEventInstance instance)
    {
        if (eventsById.TryGetValue(instance.eventId, out var config)) return config;
        VududuzLogger.LogReportedError($"Tried to get fusion event config for non-existing ID: {instance.eventId}");
        return null;
    }

    /// Fills the list with the running fusion events that are shown in the tavern, in their order there. Called every second for the buildings on the map, so
    /// the events are only sorted again when they have changed.
    public void PopulateTavernFusionEventsByOrder(List<FusionEventInstance> events)
    {
        events.Clear();
        foreach (var instance in Instances)
            if (IsFusionEventActive(instance) && !eventsById[instance.eventId].ShouldExcludeFromTavern) events.Add(instance);
        if (sortedLanguage != Texts.Language || !events.SequenceEqual(shownLast))
        {
            sortedLanguage = Texts.Language;
            Replace(shownLast, events);
            Replace(inOrder,
                from instance in events
                let primary = eventsById[instance.eventId].PrimaryCharacterBaseData
                orderby instance.EndTime ?? 0 descending, primary?.Rarity.RarityIndex() descending, primary?.LocalizedName
                select instance);
        }
        Replace(events, inOrder);

        static void Replace(List<FusionEventInstance> list, IEnumerable<FusionEventInstance> by)
        {
            list.Clear();
            list.AddRange(by);
        }
    }

    public void GetActiveScheduledFusionAnnouncementCandidates(List<(FusionEventInstance Instance, T Config)> output)
    {
        output.Clear();
        output.AddRange(Active.Where(active => active.Config.Schedule.HasSchedule));
    }

    public FusionEventInstance? GetFirstTavernFusionWithCharacterAsReward(int characterId) =>
        ShownInTavern.FirstOrDefault(shown => DoesGive(shown.Config, characterId)).Instance;

    public ICharacter? CreateRequirementCharacter(IFusionRequirementConfig? requirement) => requirement is { CharacterId: not 0 and var id, Rank: var rank }
        ? deps.Characters.CreateCharacter(id, RankConfig(rank).MaxLevel, player: null, rank, ascensionLevel: rank, shouldCacheStats: false)
        : null;

    public int GetRequiredDisplayLevelForRank(int rank) => RankConfig(rank).MaxLevel - RankConfig(rank).BaseLevel + 1;

    protected IEnumerable<(FusionEventInstance Instance, T Config)> Active =>
        Instances.Where(IsFusionEventActive).Select(instance => (instance, eventsById[instance.eventId]));

    IEnumerable<(FusionEventInstance Instance, T Config)> ShownInTavern => Active.Where(active => !active.Config.ShouldExcludeFromTavern);

    /// True if the character has the rank that a fusion requires, as many ascensions, and the highest level of this rank. With a higher rank, any level is
    /// sufficient.
    protected static bool IsGrownEnough(ICharacter character, int rank) =>
        character.Rank >= rank && character.AscensionLevel >= rank && (character.Rank != rank || !character.HasMoreLevels);

    bool IsOpen(T config) => Player.Level >= config.UnlockAtPlayerLevel;

    CharacterPerRankConfig RankConfig(int rank) => deps.Progression.GetRankConfig(rank, isDragon: false);

    void Refresh()
    {
        Instances.RemoveAll(instance => !eventsById.ContainsKey(instance.eventId));
        foreach (var config in eventsById.Values)
            if (config.IsFixedEvent && IsOpen(config) && Find(config) == null) Instances.Add(new(config.Id, endTime: null));

        HashSet<int> running = [];
        if (deps.Seasons.CurrentSeason is { } season)
            foreach (var id in EventsOf(season))
                if (eventsById.TryGetValue(id, out var config)) Run(config, season.Config.EndDate);
        foreach (var config in eventsById.Values)
            if (config.Schedule.IsActive(deps.Clock)) Run(config, config.Schedule.EndTime);
        Instances.RemoveAll(instance => instance.isTimed && !running.Contains(instance.eventId) && !MayStillRun(instance));
        shownLast.Clear();                                        // the events must be sorted again, since one may have a new end time
        inOrder.Clear();
        AwaitNextBoundary();

        void Run(T config, long end)
        {
            // Seasons are repeated every year. Progress from the previous time is discarded.
            if (Find(config) is { } old && old.EndTime < end && old.EndTime.Value.isInPast(deps.Clock) && !MayStillRun(old)) Instances.Remove(old);
            if (Find(config) is { } known) known.EndTime = end;
            else if (IsOpen(config)) Instances.Add(new(config.Id, end));
            else return;
            running.Add(config.Id);
        }
    }

    /// True if the event may not have ended yet, because the exact time is unknown. Its progress is kept until the time is confirmed.
    bool MayStillRun(FusionEventInstance instance) => deps.Clock.GuessedSince?.toTimestamp() < instance.endTime;

    FusionEventInstance? Find(T config) => Instances.Find(instance => instance.eventId == config.Id);

    /// Schedules the next start or end of a fusion event. Events of a season are updated by the season's change.
    void AwaitNextBoundary()
    {
        var boundaries = eventsById.Values.Where(config => config.Schedule.HasSchedule)
            .SelectMany(config => (long[])[config.Schedule.StartTime, config.Schedule.EndTime]).Where(time => time.isInFuture(deps.Clock));
        if (boundaries.Select(time => (long?)time).Min() is { } next)
            nextBoundary = deps.Scheduler.Schedule(new(next.localTimeFromTimestamp().AddMilliseconds(10), Refresh), nextBoundary);
    }
}
