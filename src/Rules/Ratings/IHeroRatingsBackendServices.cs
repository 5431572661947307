using Game.Cloud;

namespace Game.Ratings;

public interface IHeroRatingsBackendServices
{
    Task<Result<GetCharacterRatingsResponseDTO>> GetCharacterRatings(CancellationToken cancellationToken, int characterId);

    /// Sends the stars that the player gives a hero for each game mode to the server. Contains only the changed ratings; a rating of 0 deletes the previous
    /// one.
    Task<Result<EmptyResult>> VoteCharacterRatings(CancellationToken cancellationToken, int characterId, IReadOnlyDictionary<HeroRatingFeature, int> ratings);

    Task<Result<GetAllCharactersRatingsCountResponseDto>> GetAllCharactersRatingsCount(CancellationToken cancellationToken);
}
