using Game.Summons.Server;

namespace Game.Summons.Running;

/// The server's book of all summons.
public interface ISummonLedger
{
    Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount);

    /// False where the server refuses them, or can't be reached.
    Task<bool> Report(List<SummonResultDto> results);
}
