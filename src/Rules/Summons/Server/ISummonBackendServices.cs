using Game.Cloud;
using Game.Summons.Featured;

namespace Game.Summons.Server;

public interface ISummonBackendServices
{
    void GetFeaturedSummonEvents(Action<IReadOnlyList<FeaturedSummonEventDto>> onSuccess, Action<ErrorData> onFailure);
    Task<Result<PerformSummonsResponseDto>> PerformSummons(CancellationToken cancellationToken, List<SummonResultDto> summons);

    /// Returns the recorded results for these serial numbers. The game determines the missing ones itself.
    Task<Result<GetSummonsInfoResponseDto>> GetSummonsInfo(CancellationToken cancellationToken, int summonId, int startingSummonSerial, int amount);
}
