using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Players;
using Game.Wording;
using Infrastructure.Clocks;

namespace Game.Workshops;

/// One job at a time, of one of several levels. All about it follows from the times that are saved and the clock.
/// What comes out is settled when it begins: neither waiting nor
/// starting the game again changes it.
public abstract partial class Workshop(WorkshopDependencies services, EmpireStructureType house)
{
    /// A job began, ended or was taken away.
    public event Action? OnStateChanged;

    public EmpireStructureType House => house;
    public int LevelCount => services.Plan.Prices.Minutes.Count;
    public int MaxLevelUnlocked => Building.MaxJobLevelUnlocked;

    /// That of the job, running or ready. Null where there is none.
    public int? JobLevel
    {
        get
        {
            int? lowest = null;
            foreach (var level in Times.Keys) lowest = Math.Min(lowest ?? level, level);       // asked in every frame: Min() would leave garbage
            return lowest;
        }
    }

    public int? RunningLevel => JobLevel is { } level && GetActiveStateForLevel(level) == WorkshopJobState.Running ? level : null;
    public int? ReadyLevel => JobLevel is { } level && GetActiveStateForLevel(level) == WorkshopJobState.Ready ? level : null;

    /// Where the list opens.
    public int GetRecommendedDisplayLevel() => JobLevel ?? Math.Max(1, MaxLevelUnlocked);

    protected WorkshopDependencies Services => services;
    protected IPlayer Player => services.Players.LocalPlayer ?? throw new InvalidOperationException("Workshops belong to a player, and there is none yet.");
    protected abstract Dictionary<int, TimeRange> Times { get; }
    protected abstract Names Texts { get; }

    WorkshopStructureManager Building => house switch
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

    /// How long a job would take now. A house that works half as fast again needs a third less.
    public int SecondsFor(int level) => (int)MathF.Ceiling(CostsOf(level).SecondsCost / (1 + (Building.CurrentLevelDefinition?.TimeModifier ?? 0)));
    public int AtOnceCost(int level) => GameConsts.Empire.GetDiamondCostForSeconds(SecondsFor(level));
    public IReadOnlyList<RequirementsViewData> Requirements(int level) => [.. Player.GoodsFor(CostsOf(level))];

    /// The lowest level of the house at which the job can be done.
    public int HouseLevelFor(int level) =>
        Building.Instance.LevelDefinitions.OfType<WorkshopLevelDefinition>()
            .FirstOrDefault(step => step.MaxJobLevelUnlocked >= level)?.Level ?? Building.MaxLevel;

    /// Whether somebody who comes out finds a bed.
    public virtual bool HasRoom(int level) => true;

    protected void Announce() => OnStateChanged?.Invoke();

    /// A start that lies ahead comes from a clock that was set back since: the job moves with it, else it would take longer than it may.
    TimeRange? CatchUp(int level)
    {
        if (!Times.TryGetValue(level, out var job)) return null;
        var ahead = job.startTimestamp - Now;
        return ahead <= 0 ? job : Times[level] = new(job.startTimestamp - ahead, job.endTimestamp - ahead);
    }

    /// The keys and names under which a workshop is known to texts, purse and reports.
    protected sealed record Names(string ReminderKey, string ReminderId, string LetterKey,
        string LetterText, string StartSink, string SkipSink, string RefundSource, string Source);
}
