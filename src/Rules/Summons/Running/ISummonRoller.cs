using Game.Summons.Server;

namespace Game.Summons.Running;

/// One kind of summon, as the runner drives it through a batch. What it rolls is a draft: the player's record changes in OnCommitted alone.
public interface ISummonRoller
{
    /// As the server knows the summon, and how many came out of it before.
    int SummonId { get; }
    int NextSerial { get; }

    /// False where everything that would come is written in the content.
    bool RequiresBackend(int amount);

    /// By serial: what the server has on record. It comes instead of a roll.
    void SetBackendPredefined(IReadOnlyDictionary<int, SummonResultDto>? results);

    /// Begins a draft, and drops it.
    void Backup();
    void Restore();

    /// False where nobody can come.
    bool TryRollNext();

    void OnAllRolled() { }

    /// One entry for each roll, in their order.
    void FillReport(List<SummonResultDto> report);

    /// After Restore.
    void OnReportFailed() { }

    /// Pays, gives, counts and saves in one go.
    void OnCommitted();
}
