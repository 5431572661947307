using Game.Summons.Server;

namespace Game.Summons.Running;

/// The server's record of all summons.
public interface ISummonLedger
{
    Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount);

    /// False if the server rejects the results or can't be reached.
    Task<bool> Report(List<SummonResultDto> results);
}
