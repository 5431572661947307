using Game.Players.Seasons;

namespace Game.Cloud;

/// Provides the seasons, which are part of the game's content, without asking the server.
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
