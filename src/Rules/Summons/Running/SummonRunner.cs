using Game.Summons.Server;

namespace Game.Summons.Running;

/// Performs summons of heroes, dragons and stickers in the same steps: asks the server for recorded results, determines the others randomly, reports them,
/// and only then changes the player's data. If a step fails, nothing has changed.
public sealed class SummonRunner(ISummonLedger ledger)
{
    readonly List<SummonResultDto> report = [];
    TaskCompletionSource? gate;

    public bool IsBusy => gate != null;

    /// Performs a number of summons. Must be called within RunExclusive.
    public async Task<SummonRunOutcome> Run(CancellationToken token, ISummonRoller roller, int amount)
    {
        var isBackendRequired = roller.RequiresBackend(amount);
        if (isBackendRequired)
        {
            var (isSuccess, results) = await ledger.LoadPredefined(roller.SummonId, roller.NextSerial, amount);
            if (token.IsCancellationRequested) return SummonRunOutcome.Cancelled;
            if (!isSuccess) return SummonRunOutcome.Failed;
            roller.SetBackendPredefined(results);
        }

        roller.Backup();
        var (isFinal, isRefused) = (false, false);
        try
        {
            for (var roll = 0; roll < amount; roll++)
                if (!roller.TryRollNext()) return SummonRunOutcome.Failed;
            roller.OnAllRolled();
            if (isBackendRequired)
            {
                report.Clear();
                roller.FillReport(report);
                isRefused = !await ledger.Report(report);
                if (token.IsCancellationRequested) return SummonRunOutcome.CancelledAfterReport;
                if (isRefused) return SummonRunOutcome.Failed;
            }
            isFinal = true;
            roller.OnCommitted();
            return SummonRunOutcome.Completed;
        }
        finally
        {
            if (!isFinal) roller.Restore();
            if (isRefused) roller.OnReportFailed();
        }
    }

    /// Waits until other summons are completed. If the token is cancelled meanwhile, returns `cancelledValue` without calling `body`.
    public async Task<T> RunExclusive<T>(CancellationToken token, Func<Task<T>> body, T cancelledValue)
    {
        while (gate != null)
        {
            await gate.Task;
            if (token.IsCancellationRequested) return cancelledValue;
        }

        var own = gate = new();
        try { return await body(); }
        finally
        {
            gate = null;
            own.SetResult();
        }
    }
}
