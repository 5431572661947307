using System.Text.Json;
using Game.Empire.Catalogue;
using Game.Workshops;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Structures;

/// The forge, the recruitment center or the dragon pit. Its level determines which jobs are available and how fast they are.
public class WorkshopStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance, Lazy<WorkshopRegistry> workshops)
    : StructureManager(deps, instance)
{
    public Workshop Workshop => workshops.Value.Of(StructureType);

    /// True if the button for upgrades is shown. A workshop can't be upgraded while a job is running.
    public override bool ShouldShowUpgradeButton => base.ShouldShowUpgradeButton && Workshop.RunningLevel is null;

    /// The configuration of the current level. Null if the workshop isn't built yet.
    public WorkshopLevelDefinition? CurrentLevelDefinition
    {
        get
        {
            if (Level > MaxLevel) VududuzLogger.LogReportedErrorOnce(
                $"{StructureType}StructureManager: Level {Level} exceeds definitions count ({MaxLevel}). Clamping to last definition.",
                $"{JsonNamingPolicy.SnakeCaseLower.ConvertName($"{StructureType}")}_level_definition_index_out_of_range");
            return Instance.Definition.UpToLevel<WorkshopLevelDefinition>(Level);
        }
    }

    public int MaxJobLevelUnlocked => CurrentLevelDefinition?.MaxJobLevelUnlocked ?? 0;

    public override IReadOnlyList<BonusViewData> BonusViewDatas => Level > 0 ? [.. GetNewBonuses()] : [];

    public IReadOnlyList<BonusViewData> CurrentLevelBonusViewDatas =>
        GetSpeedPercent(Level) is > 0 and var speed ? [new SingleValueBonusViewData(SpeedName, speed, isPercentage: true)] : [];

    protected virtual string SpeedName => "Empire.Structure.RecruitmentCenter.Bonus.Speed".Translate();

    /// How much faster the workshop's jobs are at its current level, in percent. Empty if they aren't faster.
    public string CurrentLevelBenefitDescription => GetSpeedBenefitTextForLevel(Level);
    public string GetSpeedBenefitTextForLevel(int level)
        => At(level)?.TimeModifier is > 0 and var share ? share.ToString("P2", Texts.Language.GetCulture()) : "";
    public int GetSpeedPercent(int level) => (int)MathF.Round(100 * (At(level)?.TimeModifier ?? 0));

    /// The highest level of the workshop's jobs if it is newly unlocked by this level of the building. 0 if this level unlocks no jobs.
    public int GetJobLevelUnlockedForStructureLevel(int level) =>
        At(level)?.MaxJobLevelUnlocked is { } job && job > (At(level - 1)?.MaxJobLevelUnlocked ?? 0) ? job : 0;

    protected internal override void Start()
    {
        base.Start();
        Workshop.OnStateChanged += RequestStructureViewRefresh;
        Workshop.CancelInvalidProcesses();
        Workshop.FollowClock();
    }

    protected internal override void Stop()
    {
        base.Stop();
        Workshop.OnStateChanged -= RequestStructureViewRefresh;
        Workshop.StopClock();
    }

    protected internal override void AdjustToClock()
    {
        base.AdjustToClock();
        Workshop.FollowClock();
    }

    IEnumerable<BonusViewData> GetNewBonuses()
    {
        if (GetJobLevelUnlockedForStructureLevel(NextLevel) is > 0 and var job)
            yield return new MaxJobLevelViewData("Empire.Levels.NewJob".Translate(), MaxJobLevelUnlocked, job);
        var (speed, next) = (GetSpeedPercent(Level), GetSpeedPercent(NextLevel));
        if (speed != 0 || next != 0) yield return new ValueBonusViewData(SpeedName, speed, next, isPercentage: true);
    }

    WorkshopLevelDefinition? At(int level) => Instance.Definition.AtLevel<WorkshopLevelDefinition>(level);
}
