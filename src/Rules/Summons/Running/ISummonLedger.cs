using Game.Summons.Server;

namespace Game.Summons.Running;

/// The server's record of the results of all summons.
public interface ISummonLedger
{
    Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount);

    /// Sends the results of summons to the server. False if the server rejects them or can't be reached.
    Task<bool> Report(List<SummonResultDto> results);
}
