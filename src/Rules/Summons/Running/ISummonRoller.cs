using Game.Summons.Server;

namespace Game.Summons.Running;

/// A type of summon that SummonRunner can perform. Results are only drafts until OnCommitted, which changes the player's data.
public interface ISummonRoller
{
    /// The id of this type of summon on the server, which records the results.
    int SummonId { get; }
    int NextSerial { get; }

    /// True if the server is needed for this number of summons. False if all their results are defined in the content.
    bool RequiresBackend(int amount);

    /// Sets the results of summons that the server has already recorded, by serial number. They are used instead of random ones. Null if all results are
    /// random.
    void SetBackendPredefined(IReadOnlyDictionary<int, SummonResultDto>? results);

    /// Prepares a new draft of the summon's results, which doesn't change the player's data yet. Restore discards the draft.
    void Backup();
    void Restore();

    /// Determines the next random result of the summon. False if none is possible.
    bool TryRollNext();

    void OnAllRolled() { }

    /// Adds an entry for each of the summon's results to the report for the server, in the order in which they were determined.
    void FillReport(List<SummonResultDto> report);

    /// Called if the server has rejected the summon's results or couldn't be reached. Restore has discarded these results before.
    void OnReportFailed() { }

    /// Completes the summon when its results are final: takes the price, gives the rewards, updates the summon counters and saves, all in one transaction.
    void OnCommitted();
}
