using Game.Cloud;

namespace Game.Ratings;

public interface IHeroRatingsBackendServices
{
    Task<Result<GetCharacterRatingsResponseDTO>> GetCharacterRatings(CancellationToken cancellationToken, int characterId);

    /// Sends only the changed areas. A rating of 0 deletes the player's rating.
    Task<Result<EmptyResult>> VoteCharacterRatings(CancellationToken cancellationToken, int characterId, IReadOnlyDictionary<HeroRatingFeature, int> ratings);

    Task<Result<GetAllCharactersRatingsCountResponseDto>> GetAllCharactersRatingsCount(CancellationToken cancellationToken);
}
