namespace Game.Ratings;

public sealed class GetAllCharactersRatingsCountResponseDto
{
    /// The number of ratings that players have given each hero, in all game modes together. The key is the hero's base id.
    public Dictionary<int, int>? ratingsPerCharacter { get; set; }
}

/// The average ratings of a hero by all players, and those that the player himself has given. The keys of both dictionaries are values of HeroRatingFeature.
public sealed class GetCharacterRatingsResponseDTO
{
    public sealed record Rating(float rating, int raters);

    public Dictionary<int, Rating>? ratings { get; set; }
    public Dictionary<int, int>? userRatings { get; set; }
}
