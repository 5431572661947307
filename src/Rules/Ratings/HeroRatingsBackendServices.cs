/*
 * Calls the server functions that load one hero's ratings, send the player's votes for a hero and
 * load the rating counts of the heroes. The public methods only name the function and its own
 * parameters; Call adds what they share.
 */
using Game.Cloud;

namespace Game.Ratings;

public sealed class HeroRatingsBackendServices(IBackendServices backend) : IHeroRatingsBackendServices
{
    public Task<Result<GetCharacterRatingsResponseDTO>> GetCharacterRatings(CancellationToken cancellationToken, int characterId)
        => Call<GetCharacterRatingsResponseDTO>("ratings-getCharacterRatings", cancellationToken, ("characterId", characterId));

    /// <summary>
    /// The areas are sent as their enum numbers in text form, so a vote of 4 for ArenaAttack
    /// becomes "2": 4.
    /// </summary>
    public Task<Result<EmptyResult>> VoteCharacterRatings(CancellationToken cancellationToken,
        int characterId, IReadOnlyDictionary<HeroRatingFeature, int> ratings)
        => Call<EmptyResult>("ratings-voteCharacterRatings", cancellationToken, ("characterId", characterId),
            ("ratings", ratings.ToDictionary(vote => $"{(int)vote.Key}", object? (vote) => vote.Value)));

    public Task<Result<GetAllCharactersRatingsCountResponseDto>> GetAllCharactersRatingsCount(CancellationToken cancellationToken)
        => Call<GetAllCharactersRatingsCountResponseDto>("ratings-getAllCharactersRatingsCount", cancellationToken);

    Task<Result<T>> Call<T>(string function, CancellationToken token, params (string, object?)[] own)
        => backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(own), token, useAdvancedJsonParser: true);
}
