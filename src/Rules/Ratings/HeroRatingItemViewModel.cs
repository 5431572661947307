using Game.StaticData.Colors;

namespace Game.Ratings;

/// A hero's average rating for one area of the game, such as the campaign or a dungeon, and the player's own rating.
public sealed class HeroRatingItemViewModel(HeroRatingCategory category, string title)
{
    public HeroRatingCategory Area => category;
    public string TitleText => title;
    public float Average { get; private set; }
    public int Raters { get; private set; }

    /// The player's own rating, from 1 to 5. 0 if he hasn't rated the hero.
    public int UserRating { get; private set; }

    internal bool DidChangeRating { get; set; }

    public static string GetRatingColor(float average) => average switch
    {
        0 => ColorsLibraryConsts.Ratings.NONE,
        < 3 => ColorsLibraryConsts.Ratings.LOW,
        < 4 => ColorsLibraryConsts.Ratings.MEDIUM,
        _ => ColorsLibraryConsts.Ratings.HIGH,
    };

    public void Show(GetCharacterRatingsResponseDTO? answer)
    {
        (Average, Raters) = answer?.ratings?.GetValueOrDefault((int)category.Feature) ?? new(0, 0);
        UserRating = answer?.userRatings?.GetValueOrDefault((int)category.Feature) ?? 0;
    }

    /// Stores the player's rating of the hero and updates the average immediately, before the rating is sent to the server.
    public void Rate(int rating)
    {
        var sum = Average * Raters - UserRating + rating;
        Raters = Math.Max(Math.Sign(rating), Raters - Math.Sign(UserRating) + Math.Sign(rating));
        (Average, UserRating, DidChangeRating) = (Raters < 1 ? 0 : sum / Raters, rating, true);
    }
}
