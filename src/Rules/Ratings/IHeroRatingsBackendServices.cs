using Game.Cloud;

namespace Game.Ratings;

public interface IHeroRatingsBackendServices
{
    Task<Result<GetCharacterRatingsResponseDTO>> GetCharacterRatings(CancellationToken cancellationToken, int characterId);

    /// Only the areas that have changed; 0 withdraws a vote.
    Task<Result<EmptyResult>> VoteCharacterRatings(CancellationToken cancellationToken, int characterId, IReadOnlyDictionary<HeroRatingFeature, int> ratings);

    Task<Result<GetAllCharactersRatingsCountResponseDto>> GetAllCharactersRatingsCount(CancellationToken cancellationToken);
}
