/*
 * Missions that compare one event with a fixed requirement, such as a boss type, a workshop level
 * or a hero rank. Count returns 0 for payloads of another type or with other properties. A match
 * adds 1, except for shields, which add their amount. The requirement is read from the dto each
 * time, so there is no rotation and no state to prepare.
 */
using Game.Missions.Templates;
using Game.Wording;
using Game.Workshops;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

public sealed class CountDefeatBossesMission(MissionDto definition) : Mission(definition), ICountMission
{
    public BossType BossType => dto.bossType;

    /// <summary>
    /// Every boss type is shown as a link except Dragons.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues
        => [.. base.NameValues, ("bossType", BossType.Translate(wrapWithLink: BossType != BossType.Dragons))];

    public int Count(ICountMissionPayload payload) => payload is CountDefeatBossMissionPayload boss && boss.BossType == BossType ? 1 : 0;
}

public sealed class CountGainOrDestroyShieldsMission(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Only the value 1 selects destroyed shields. Any other value, including 0, selects gained
    /// ones.
    /// </summary>
    bool ShouldDestroy => dto.counter == 1;

    /// <summary>
    /// The shield count needs CurrentTarget, so it is left out while the mission has no goals.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        .. Goals.Count == 0 ? [] : Counted("shieldsAmount", CurrentTarget, "totalShields", "General.CountShields"),
        .. base.NameValues,
        ("gainOrDestroy", (ShouldDestroy ? "Quests.Destroy" : "Quests.Gain").Translate()),
    ];

    public int Count(ICountMissionPayload payload) => payload is CountShieldPayload shields && shields.IsDestroy == ShouldDestroy ? shields.Amount : 0;
}

public sealed class CountMissionCraftGearInForgeLevel(MissionDto definition) : Mission(definition), ICountMission
{
    public int Level => dto.level;

    protected override IEnumerable<PlaceholderValue> NameValues => [("level", Level), .. base.NameValues];

    /// <summary>
    /// The required level is a minimum: with level 3, a job on level 3 or 4 counts and one on level
    /// 2 doesn't. The two missions below use the same rule.
    /// </summary>
    public int Count(ICountMissionPayload payload) => payload is CountCraftGearInForgeLevelMissionPayload job && job.Level >= Level ? 1 : 0;
}

public sealed class CountMissionHatchDragonInDragonPitLevel(MissionDto definition, IWorkshopJobNames? jobs = null) : Mission(definition), ICountMission
{
    public int Level => dto.level;

    /// <summary>
    /// Without a provider of job names, the name falls back to text such as "Level 3".
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues
        => [.. base.NameValues, ("name", jobs?.DragonPitJob(Level) ?? $"Level {Level}"), ("level", Level)];

    public int Count(ICountMissionPayload payload) => payload is CountHatchDragonInDragonPitLevelMissionPayload job && job.Level >= Level ? 1 : 0;
}

public sealed class CountMissionTrainHeroInRecruitCenterLevel(MissionDto definition, IWorkshopJobNames? jobs = null) : Mission(definition), ICountMission
{
    public int Level => dto.level;

    /// <summary>
    /// Without a provider of job names, this placeholder is empty.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues => [.. base.NameValues, ("name", jobs?.RecruitmentJob(Level) ?? ""), ("level", Level)];

    public int Count(ICountMissionPayload payload) => payload is CountTrainHeroInRecruitCenterLevelMissionPayload job && job.Level >= Level ? 1 : 0;
}

/// Counts the heroes whom the player raises to a certain rank.
public sealed class CountMissionRankUpHero(MissionDto definition) : Mission(definition), ICountMission
{
    public override string SubdivisionId => $"{dto.heroRank}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", dto.heroRank)];

    /// <summary>
    /// The rank must match exactly, unlike the minimum levels above. For rank 4, raising a hero to
    /// rank 5 doesn't count.
    /// </summary>
    public int Count(ICountMissionPayload payload) => payload is CountRankUpHeroCountMissionPayload hero && hero.Rank == dto.heroRank ? 1 : 0;
}
