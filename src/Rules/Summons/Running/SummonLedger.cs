/*
 * Reduces the backend's answers to what SummonRunner needs: whether a call succeeded and, when
 * loading, the recorded results.
 */
using Game.Summons.Server;

namespace Game.Summons.Running;

public sealed class SummonLedger(ISummonBackendServices backend) : ISummonLedger
{
    public async Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount)
    {
        // The request can't be cancelled; SummonRunner checks its own token after the answer.
        var answer = await backend.GetSummonsInfo(CancellationToken.None, summonId, firstSerial, amount);
        // Results can be null even on success.
        return (answer.IsOk, answer.IsOk ? answer.Value.summons : null);
    }

    public async Task<bool> Report(List<SummonResultDto> results) => (await backend.PerformSummons(CancellationToken.None, results)).IsOk;
}
