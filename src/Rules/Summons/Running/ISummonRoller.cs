using Game.Summons.Server;

namespace Game.Summons.Running;

/// A type of summon that SummonRunner can perform. Results are only drafts until OnCommitted, which changes the player's data.
public interface ISummonRoller
{
    /// The id under which the server records the summon, and the serial number of the next result.
    int SummonId { get; }
    int NextSerial { get; }

    /// False if all results are defined in the content.
    bool RequiresBackend(int amount);

    /// Sets the results that the server has already recorded, by serial number. They are used instead of drawing new ones.
    void SetBackendPredefined(IReadOnlyDictionary<int, SummonResultDto>? results);

    /// Backup starts a draft, Restore discards it.
    void Backup();
    void Restore();

    /// Draws the next result. False if nothing can be drawn.
    bool TryRollNext();

    void OnAllRolled() { }

    /// Adds one entry per result, in the order in which they were drawn.
    void FillReport(List<SummonResultDto> report);

    /// Called after Restore.
    void OnReportFailed() { }

    /// Takes the price, gives the rewards, updates the counters and saves, all in one transaction.
    void OnCommitted();
}
