namespace Game.Players.Seasons;

/// The data of a season that the splash screen needs before the game's content is loaded.
public sealed record SlimSeasonData : YearlyDateRange
{
    /// The landscape that the splash screen shows during this season.
    public required string splashImage { get; init; }
    public bool hideGameLogo { get; init; }
}
