namespace Game.Ratings;

public sealed class GetAllCharactersRatingsCountResponseDto
{
    /// By base id: the votes of all areas together.
    public Dictionary<int, int>? ratingsPerCharacter { get; set; }
}

/// Both maps go by the number of the area.
public sealed class GetCharacterRatingsResponseDTO
{
    public sealed record Rating(float rating, int raters);

    public Dictionary<int, Rating>? ratings { get; set; }
    public Dictionary<int, int>? userRatings { get; set; }
}
