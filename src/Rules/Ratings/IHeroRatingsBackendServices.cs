using Game.Cloud;

namespace Game.Ratings;

public interface IHeroRatingsBackendServices
{
    Task<Result<GetCharacterRatingsResponseDTO>> GetCharacterRatings(CancellationToken cancellationToken, int characterId);

    /// Sends the player's ratings of a hero to the server. Contains only the changed areas; a rating of 0 deletes the previous one.
    Task<Result<EmptyResult>> VoteCharacterRatings(CancellationToken cancellationToken, int characterId, IReadOnlyDictionary<HeroRatingFeature, int> ratings);

    Task<Result<GetAllCharactersRatingsCountResponseDto>> GetAllCharactersRatingsCount(CancellationToken cancellationToken);
}
