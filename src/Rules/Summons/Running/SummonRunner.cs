using Game.Summons.Server;

namespace Game.Summons.Running;

/// Takes every batch the same way, of heroes, dragons or stickers: asks the server, rolls, reports, and only then changes what the player has.
/// A batch that doesn't get so far leaves nothing behind.
public sealed class SummonRunner(ISummonLedger ledger)
{
    readonly List<SummonResultDto> report = [];
    TaskCompletionSource? gate;

    public bool IsBusy => gate != null;

    /// Within RunExclusive.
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

    /// Waits for the batch that is under way. Whoever gives up meanwhile gets the last value, and their batch never begins.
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
