using Game.Completion;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Workshops;

/// The part that handles the course of a job from start to collection. Its transactions never await anything.
partial class Workshop
{
    Task rolling = Task.CompletedTask;
    bool isCollecting, isStopping;
    long? endEventId;

    /// The diamonds that the player has paid to complete the workshop's last job immediately. Refunded if the job has to be undone.
    int diamondsPaid;

    /// True while the result of a workshop job is being collected, or a job is being cancelled.
    public bool IsBusy => isCollecting || isStopping;

    public WorkshopOrderResult Start(int level) => Begin(level, isInstant: false);

    /// Starts the workshop job of this level and completes it immediately, for additional diamonds. Its result can be collected as soon as it is determined.
    public WorkshopOrderResult StartAtOnce(int level) => Begin(level, isInstant: true);

    /// Completes a running workshop job for diamonds. Free if the job has ended meanwhile.
    public WorkshopOrderResult Skip(int level)
    {
        if (GetActiveStateForLevel(level) is not (WorkshopJobState.Running or WorkshopJobState.Ready)) return WorkshopOrderResult.NothingToDo;
        if (!HasRoom(level)) return WorkshopOrderResult.ArmyIsFull;
        var cost = GetDiamondSkipCost(level);
        var total = GetTotalSecondsForLevel(level);
        var remaining = GetSecondsRemainingForLevel(level);
        using (services.Saves.BeginTransaction())
        {
            if (!Player.SpendDiamonds(cost, Texts.SkipSink)) return WorkshopOrderResult.DiamondsMissing;
            diamondsPaid += cost;
            Times[level] = Times[level] with { endTimestamp = Math.Min(Times[level].endTimestamp, Now) };
            ReportSkip(level, total, remaining, cost);
            Forget(level);
        }
        Announce();
        return WorkshopOrderResult.Done;
    }

    /// Cancels the workshop's running job of this level and refunds its price. False if no such job is running.
    public async Task<bool> Cancel(int level)
    {
        isStopping = true;
        try { await rolling; }
        finally { isStopping = false; }
        if (GetActiveStateForLevel(level) != WorkshopJobState.Running) return false;
        var elapsed = GetTotalSecondsForLevel(level) - GetSecondsRemainingForLevel(level);
        var remaining = GetSecondsRemainingForLevel(level);
        using (services.Saves.BeginTransaction())
        {
            var costs = GiveUp(level) ? CostsOf(level) : new();
            Player.CollectRewards(RefundOf(costs), new(Texts.RefundSource));
            ReportCancel(level, costs, elapsed, remaining);
            ClearJob(level);
        }
        Announce();
        return true;
    }

    /// Gives the result of the workshop's completed job of this level, removes the job in the same transaction, and then shows the rewards.
    public async Task<WorkshopOrderResult> Collect(int level)
    {
        if (isCollecting) return WorkshopOrderResult.NothingToDo;
        isCollecting = true;
        IReadOnlyList<PlayerReward> grantedRewards;
        try
        {
            await rolling;
            if (GetActiveStateForLevel(level) != WorkshopJobState.Ready) return WorkshopOrderResult.NothingToDo;
            if (!HasRoom(level)) return WorkshopOrderResult.ArmyIsFull;
            if (!HasResult(level) && !await RollMissingResult(level)) return WorkshopOrderResult.NoConnection;
            using (services.Saves.BeginTransaction())
            {
                var result = TakeResult(level);
                ClearJob(level);
                grantedRewards = Give(level, result);
            }
            Announce();
            await services.Saves.TrySaveDurably();
        }
        finally { isCollecting = false; }
        services.Rewards.ShowRewardsCompletionScreen(grantedRewards, TabBarBehavior.Hide);
        return WorkshopOrderResult.Done;
    }

    /// Schedules the end of the running workshop job again, since its remaining time may have changed. Called when the kingdom is opened or the clock was set
    /// back.
    internal void FollowClock()
    {
        if (RunningLevel is { } level) Schedule(level);
        Announce();
    }

    /// Cancels the timer for the end of this workshop's job, but not the job itself. Called when the kingdom is closed.
    internal void StopClock() => Unschedule();

    /// Cancels a job whose level the building no longer supports, and refunds its price by an inbox message.
    internal virtual void CancelInvalidProcesses()
    {
        if (JobLevel is not { } level || level <= MaxLevelUnlocked) return;
        VududuzLogger.LogReportedErrorOnce($"{House}: the job of level {level} exceeds the highest level {MaxLevelUnlocked}. Cancelling and refunding.",
            $"{House}.InvalidProcessLevel");
        using (services.Saves.BeginTransaction())
        {
            if (RefundOf(CostsOf(level)) is [_, ..] refund)
                Player.AddMessageToPlayer(
                    Player.NextMessageKey($"{Texts.LetterKey}.{level}"), $"{Texts.LetterText}.Title".Translate(),
                    $"{Texts.LetterText}.Body".Translate(), [.. refund]);
            TakeResult(level);
            ClearJob(level);
        }
        Announce();
    }

    protected abstract bool HasResult(int level);

    /// Removes and returns the result of the workshop's job of this level. Empty if there is none.
    protected abstract IReadOnlyList<PlayerReward> TakeResult(int level);

    /// Determines what a workshop job of this level will produce. Called when the job has just been started. If the result is false, the start is undone.
    protected abstract Task<bool> Roll(int level);

    /// Determines what a completed workshop job of this level has produced, if that wasn't possible before. False if it still isn't possible, for example
    /// without a connection.
    protected abstract Task<bool> RollMissingResult(int level);

    /// Gives the result of the workshop job of this level to the player. Runs in the transaction that removes the job.
    protected abstract IReadOnlyList<PlayerReward> Give(int level, IReadOnlyList<PlayerReward> result);

    /// Called when the player cancels the job of this level in the workshop. True if the job's price was paid and must be refunded.
    protected abstract bool GiveUp(int level);

    protected abstract void PayAtStart(int level);
    protected abstract PresentSimpleNotificationSignal? Toast(int level);

    protected abstract void ReportStart(int level, int seconds, bool isInstant);
    protected abstract void ReportCancel(int level, EmpireStructureCosts refunded, long elapsedSeconds, long remainingSeconds);
    protected virtual void ReportSkip(int level, long totalSeconds, long remainingSeconds, int diamonds) { }

    WorkshopOrderResult Begin(int level, bool isInstant)
    {
        if (GetActiveStateForLevel(level) != WorkshopJobState.Idle) return WorkshopOrderResult.NothingToDo;
        if (Requirements(level).Any(requirement => !requirement.areRequirementsMet)) return WorkshopOrderResult.RequirementMissing;
        if (isInstant && !HasRoom(level)) return WorkshopOrderResult.ArmyIsFull;
        var (seconds, diamonds) = (SecondsFor(level), isInstant ? GetInstantCost(level) : 0);
        using (services.Saves.BeginTransaction())
        {
            if (diamonds > 0 && !Player.SpendDiamonds(diamonds, Texts.SkipSink)) return WorkshopOrderResult.DiamondsMissing;
            PayAtStart(level);
            Times[level] = new(Now, Now + (isInstant ? 0 : seconds * 1000L));
            ReportStart(level, seconds, isInstant);
            if (!isInstant) Schedule(level);
        }
        diamondsPaid = diamonds;
        rolling = Settle(level);
        Announce();
        return WorkshopOrderResult.Done;
    }

    /// Determines the result of a workshop job. Never throws: if the result can't be determined now, that is done when the job is collected.
    async Task Settle(int level)
    {
        try
        {
            if (await Roll(level)) return;
            using (services.Saves.BeginTransaction())
            {
                if (diamondsPaid > 0) Player.CollectReward(new(RewardType.diamond, diamondsPaid), new(Texts.RefundSource));
                ClearJob(level);
            }
            Announce();
            services.Signals.TryFire(new WorkshopJobUndoneSignal());
        }
        catch (Exception exception) { VududuzLogger.LogReportedException(exception, $"{House}, level {level}: "); }
    }

    void Schedule(int level)
    {
        endEventId = services.Scheduler.Schedule(new(Times[level].endTimestamp.localTimeFromTimestamp(), () => Finish(level)), endEventId);
        services.Reminders.RegisterNotification($"{Texts.ReminderKey}.Complete.Body".Translate(), GetSecondsRemainingForLevel(level),
            WorkshopReminderSettings.SettingsKey, string.Format(null, Texts.ReminderId, level), $"{Texts.ReminderKey}.Complete.Title".Translate());
    }

    void Finish(int level)
    {
        endEventId = null;
        Announce();
        if (GetActiveStateForLevel(level) == WorkshopJobState.Ready && Toast(level) is { } toast) services.Signals.TryFire(toast);
    }

    void ClearJob(int level)
    {
        Forget(level);
        Times.Remove(level);
    }

    void Forget(int level)
    {
        Unschedule();
        services.Reminders.ClearNotification(WorkshopReminderSettings.SettingsKey, string.Format(null, Texts.ReminderId, level));
    }

    void Unschedule()
    {
        if (endEventId is { } id) services.Scheduler.Remove(id);
        endEventId = null;
    }

    static List<PlayerReward> RefundOf(EmpireStructureCosts costs)
    {
        List<PlayerReward> refund = [];
        costs.FillRefundRewards(refund);
        return refund;
    }
}

/// Fired when a job was undone and refunded, because its result couldn't be determined without a connection.
public readonly record struct WorkshopJobUndoneSignal;
