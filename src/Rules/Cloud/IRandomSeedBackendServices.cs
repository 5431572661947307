namespace Game.Cloud;

/// Seeds that are the same for a player however often they are asked for: starting the game again draws nothing new.
public interface IRandomSeedBackendServices
{
    Task<Result<GetRandomSeedResponseDto>> GetRandomSeed(CancellationToken cancellationToken, params IReadOnlyList<RandomSeedRequestDto> requests);
}

public enum RandomSeedFeatureType { GuildBossChest = 1, ForgeArtifactCrafting = 2 }

public sealed record RandomSeedRequestDto(RandomSeedFeatureType featureType, string seedId);

public sealed record RandomSeedResultDto(RandomSeedFeatureType featureType, string seedId, int seed);

public sealed record GetRandomSeedResponseDto(RandomSeedResultDto[] seeds);

sealed class RandomSeedBackendServices(IBackendServices backend) : IRandomSeedBackendServices
{
    public Task<Result<GetRandomSeedResponseDto>> GetRandomSeed(CancellationToken cancellationToken, params IReadOnlyList<RandomSeedRequestDto> requests) =>
        backend.ExecuteRemoteFunctionWithData<GetRandomSeedResponseDto>(
            "random-getRandomSeed", backend.Parameters(("requests", requests)), cancellationToken, useAdvancedJsonParser: true);
}
