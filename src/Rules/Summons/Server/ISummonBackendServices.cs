using Game.Cloud;
using Game.Summons.Featured;

namespace Game.Summons.Server;

public interface ISummonBackendServices
{
    void GetFeaturedSummonEvents(Action<IReadOnlyList<FeaturedSummonEventDto>> onSuccess, Action<ErrorData> onFailure);
    Task<Result<PerformSummonsResponseDto>> PerformSummons(CancellationToken cancellationToken, List<SummonResultDto> summons);

    /// What is on record for these serials; the rest is for the game to roll.
    Task<Result<GetSummonsInfoResponseDto>> GetSummonsInfo(CancellationToken cancellationToken, int summonId, int startingSummonSerial, int amount);
}
