using Game.Players.Seasons;

namespace Game.Cloud;

/// The seasons ship with the game: the server isn't asked.
public interface ISeasonBackendServices
{
    Task<Result<IReadOnlyList<SeasonConfigBackendDto>>> GetSeasonsBackendDtos(CancellationToken cancellationToken,
        IReadOnlyList<SeasonConfigBackendDto> seasons);
}

public sealed record SeasonConfigBackendDto(SeasonConfig seasonConfig);

sealed class SeasonBackendServices : ISeasonBackendServices
{
    public Task<Result<IReadOnlyList<SeasonConfigBackendDto>>> GetSeasonsBackendDtos(CancellationToken cancellationToken,
        IReadOnlyList<SeasonConfigBackendDto> seasons) =>
        Task.FromResult(new Result<IReadOnlyList<SeasonConfigBackendDto>>(seasons));
}
