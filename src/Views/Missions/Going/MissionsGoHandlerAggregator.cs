/*
 * Answers the press of a Go button by turning a mission into a jump, a menu or a locked message.
 * Go takes the candidate places from MissionGoOptionsProvider, drops the unavailable and locked
 * ones, and decides by how many remain.
 */
using Game.Campaign;
using Game.QuickGo;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Missions.Going;

/// Leads to the places where quests of passes and mini events can be done. If several are available, the player chooses one.
public sealed class MissionsGoHandlerAggregator(MissionGoOptionsProvider goOptions, IUnlockConditionsManager unlocks, IProjectContextSignalBus signals)
    : SignalListenerBase
{
    public override void Initialize() => listening.To<MissionGoPressedSignal>(signals, Go);

    /// <summary>
    /// A type that needs no feature is allowed without asking the unlock manager.
    /// </summary>
    public bool IsOptionAllowed(GoOptionType type) => type.ToUnlockItemType() is not { } requiredFeature || unlocks.IsUnlocked(requiredFeature);

    void Go(MissionGoPressedSignal signal)
    {
        // Other types of quests are ignored without a log entry, even if their mission is null.
        if (!signal.questType.HasMilestones()) return;
        if (signal.mission is not { } mission)
        {
            VududuzLogger.LogReportedErrorOnce("MissionGoSignalHandler: Received MissionGoPressedSignal signal but no Mission in it",
                "MissionGoSignalHandler.missing.mission");
            return;
        }
        var known = goOptions.For(mission);
        if (known.Count == 0)
        {
            VududuzLogger.LogReportedErrorOnce($"No place is known for the mission {mission.missionType}",
                $"MissionGoSignalHandler.missing.{mission.missionType}");
            return;
        }
        // OfType drops the null entries. Of three places with one null and one locked, a single
        // one is left, which opens at once without a menu.
        List<QuickGoMenuOption> open = [.. known.OfType<QuickGoMenuOption>().Where(option => IsOptionAllowed(option.OptionType))];
        if (open.Count == 0) signals.TryFire(new MissionGoLockedSignal(mission, ReasonFor(known)));
        else if (open.Count == 1) open[0].ExecuteOption();
        else signals.TryFire(new ShowQuickGoMenuSignal(open));
    }

    /// <summary>
    /// Takes the first text in the order of the places, so the best place explains the lock. Null
    /// if no place needs a feature or has a text.
    /// </summary>
    string? ReasonFor(IEnumerable<QuickGoMenuOption?> locked) => locked.Select(option => option?.OptionType.ToUnlockItemType())
        .OfType<UnlockItemType>().Select(feature => unlocks.LockedFeatureTooltipText(feature, isShortFormat: true)).FirstOrDefault(text => text is not null);
}
