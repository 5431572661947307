namespace Game.Cloud;

/// Gets random seeds from the server. Each seed stays the same for a player, so restarting the game doesn't change a random result.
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
