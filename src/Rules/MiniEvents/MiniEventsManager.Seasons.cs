/*
 * Runs the mini events that belong to the current season. StartSeasonal is called when the game
 * resumes and when the season changes, and can be repeated: events that are running only get their
 * end corrected, and others begin when their dependencies are over. Begin decides whether a saved
 * record is from an earlier run, which is closed and reset, or from the current one, which is
 * continued.
 */
using Game.Players.Seasons;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.MiniEvents;

partial class MiniEventsManager
{
    /// Starts the season's mini events from its first day on. If their last run wasn't ended yet, ends it first and resets their progress.
    void StartSeasonal()
    {
        // Must come first, so that an event left over from a wrong clock isn't taken for one that
        // is running.
        EndThoseOfComingSeasons();
        if (seasons.CurrentSeason?.Config is not { } season || season.StartDate > Clock.Now.toTimestamp()) return;
        foreach (var definition in season.MiniEventDataObjects)
        {
            if (definition.TriggerCondition != MiniEventTriggerCondition.SeasonControlled)
            {
                VududuzLogger.LogReportedErrorOnce(
                    $"MiniEvent {definition.Name} trigger condition is not set to 'SeasonControlled'. This should "
                        + $"not happen, please check the mini event configuration.", $"{definition.Name}TriggerCondition");
                continue;
            }
            // With a duration of 24 hours, the event ends one day after the season.
            var end = season.EndDate.localTimeFromTimestamp().After(TimeSpan.FromHours(definition.DurationHours)).toRoundedTimestamp();
            if (IsRunning(definition)) MoveEnd(definition, end);
            else if (AreDependenciesOver(definition)) Begin(definition, season, end);
        }
    }

    /// Removes seasonal mini events that were started while the system clock was ahead.
    void EndThoseOfComingSeasons()
    {
        // The end minus the duration is the end of the event's season. If that is still ahead
        // although the season isn't the current one, the event came too early. An event of the
        // last season that is in its extra hours isn't affected, since its season is already over.
        foreach (var definition in content.MiniEvents.Where(one => one.TriggerCondition == MiniEventTriggerCondition.SeasonControlled))
            if (!IsSeasonalMiniEvent(definition) && TryGetViewModelForConfig(definition) is { } viewModel
                && viewModel.End.After(TimeSpan.FromHours(-definition.DurationHours)) > Clock.Now) EndMiniEvent(viewModel);
    }

    /// <summary>
    /// Only for running events, which have both a record and a timer. The view model reads its end
    /// from the record, so only the timer must be replaced.
    /// </summary>
    void MoveEnd(MiniEventDataObject definition, long end)
    {
        if (Records[definition.Type] is not { } record || record.endtimeStamp == end) return;
        record.endtimeStamp = end;
        var viewModel = active.Find(one => one.IsOfData(definition))!;
        timers[viewModel] = services.Scheduler.Schedule(new(end.localTimeFromTimestamp(), () => EndMiniEvent(viewModel)), timers[viewModel]);
        services.Saves.Save();
    }

    void Begin(MiniEventDataObject definition, SeasonConfig season, long end)
    {
        // A record that ended by the start of this season belongs to an earlier run. Its missed
        // rewards must be sent before the quests are reset below, since they are read from those
        // quests.
        var record = Records.GetValueOrDefault(definition.Type);
        if (record is { endtimeStamp: > 0 } && record.endtimeStamp <= season.StartDate)
        {
            if (!record.didFinalize) FinalizeUnseen(definition, record);
            record = null;
        }
        // Too late to begin, but an earlier run has been closed by now.
        if (end <= Clock.Now.toTimestamp()) return;
        // the event was ended because the system clock was ahead; rewards that were sent as a message stay claimed
        record?.didFinalize = false;
        if (record is null)
        {
            services.Quests.ResetMiniEventMissions(definition.Type);
            if (definition.SeasonalBossType is { } boss) dungeons.ResetProgress(boss);
            Records[definition.Type] = record = new();
            analytics.ReportMiniEventStarted(definition.AnalyticsEventName);
        }
        record.endtimeStamp = end;
        // The start is passed on because the duration of seasonal events only counts the hours
        // after the season, so the start of their offers can't be calculated from it.
        Show(definition, record, season.StartDate.localTimeFromTimestamp());
    }
}
