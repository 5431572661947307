using Game.Cloud;
using Game.Summons.Featured;

namespace Game.Summons.Server;

public interface ISummonBackendServices
{
    void GetFeaturedSummonEvents(Action<IReadOnlyList<FeaturedSummonEventDto>> onSuccess, Action<ErrorData> onFailure);
    Task<Result<PerformSummonsResponseDto>> PerformSummons(CancellationToken cancellationToken, List<SummonResultDto> summons);

    /// Returns the results that the server has recorded for this type of summon: up to `amount`, from the serial number startingSummonSerial on. The game
    /// determines the results of all other summons itself.
    Task<Result<GetSummonsInfoResponseDto>> GetSummonsInfo(CancellationToken cancellationToken, int summonId, int startingSummonSerial, int amount);
}
