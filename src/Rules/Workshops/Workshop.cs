using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Players;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Workshops;

/// Base class for buildings that run one job at a time. The state is derived from the saved times of the job. Its result is determined at the start, so that
/// waiting or restarting the game doesn't change it.
public abstract partial class Workshop(WorkshopDependencies services, EmpireStructureType building)
{
    /// Raised when a job of this workshop, such as the forge, was started, completed or removed.
    public event Action? OnStateChanged;

    public EmpireStructureType House => building;
    public int LevelCount => services.Plan.Prices.Minutes.Count;
    public int MaxLevelUnlocked => Building.MaxJobLevelUnlocked;

    /// The level of the building's current job, whether running or completed. Null if there is none.
    public int? JobLevel
    {
        get
        {
            int? lowest = null;
            foreach (var level in Times.Keys) lowest = Math.Min(lowest ?? level, level);       // called in every frame, and Min() would allocate
            return lowest;
        }
    }

    public int? RunningLevel => JobLevel is { } level && GetActiveStateForLevel(level) == WorkshopJobState.Running ? level : null;
    public int? ReadyLevel => JobLevel is { } level && GetActiveStateForLevel(level) == WorkshopJobState.Ready ? level : null;

    /// The job level that is shown first when the player opens the workshop.
    public int GetRecommendedDisplayLevel() => JobLevel ?? Math.Max(1, MaxLevelUnlocked);

    protected WorkshopDependencies Services => services;
    protected IPlayer Player => services.Players.Player;
    protected abstract Dictionary<int, TimeRange> Times { get; }
    protected abstract Names Texts { get; }

    WorkshopStructureManager Building => building switch
    {
        EmpireStructureType.Forge => services.Kingdom.Value.ForgeManager,
        EmpireStructureType.RecruitmentCenter => services.Kingdom.Value.RecruitmentCenterManager,
        _ => services.Kingdom.Value.DragonPitManager,
    };
    long Now => services.Clock.Now.toRoundedTimestamp();

    public WorkshopJobState GetActiveStateForLevel(int level)
        => CatchUp(level) is { } job ? (job.endTimestamp > Now ? WorkshopJobState.Running : WorkshopJobState.Ready)
        : level > MaxLevelUnlocked ? WorkshopJobState.Locked
        : Times.Count == 0 ? WorkshopJobState.Idle
        : WorkshopJobState.Blocked;

    public long GetSecondsRemainingForLevel(int level) => CatchUp(level) is { } job ? Math.Max(0, (job.endTimestamp - Now) / 1000) : 0;
    public long GetTotalSecondsForLevel(int level) => CatchUp(level) is { } job ? Math.Max(1, (job.endTimestamp - job.startTimestamp) / 1000) : 0;
    public int GetDiamondSkipCost(int level) => GameConsts.Empire.GetDiamondCostForSeconds(GetSecondsRemainingForLevel(level));

    public EmpireStructureCosts CostsOf(int level) => services.Plan.CostsOf(level) ?? new();

    /// The duration of a workshop's job of this level, in seconds. With a TimeModifier of 0.5, the building is 1.5 times as fast.
    public int SecondsFor(int level) => (int)MathF.Ceiling(CostsOf(level).SecondsCost / (1 + (Building.CurrentLevelDefinition?.TimeModifier ?? 0)));
    public int GetInstantCost(int level) => GameConsts.Empire.GetDiamondCostForSeconds(SecondsFor(level));
    public IReadOnlyList<RequirementsViewData> Requirements(int level) => [.. Player.GoodsFor(CostsOf(level))];

    /// The building level that the workshop needs for jobs of this level.
    public int GetRequiredBuildingLevel(int level) =>
        Building.Instance.LevelDefinitions.OfType<WorkshopLevelDefinition>()
            .FirstOrDefault(step => step.MaxJobLevelUnlocked >= level)?.Level ?? Building.MaxLevel;

    /// False if the player has no room for the hero that the workshop's job of this level gives.
    public virtual bool HasRoom(int level) => true;

    protected void Announce() => SafeInvoker.Run(() => OnStateChanged?.Invoke());

    /// Returns the start and end of the workshop's job of this level, or null if there is none. If the job starts in the future because the clock was set
    /// back, its times are corrected, since it would otherwise take too long.
    TimeRange? CatchUp(int level)
    {
        if (!Times.TryGetValue(level, out var job)) return null;
        var ahead = job.startTimestamp - Now;
        return ahead <= 0 ? job : Times[level] = new(job.startTimestamp - ahead, job.endTimestamp - ahead);
    }

    /// The localization keys and analytics names of a workshop.
    protected sealed record Names(string ReminderKey, string ReminderId, string LetterKey,
        string LetterText, string StartSink, string SkipSink, string RefundSource, string Source);
}
