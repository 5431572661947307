namespace Game.Players.Seasons;

/// The data of a season that the splash screen needs before the game's content is loaded.
public sealed record SlimSeasonData : YearlyDateRange
{
    /// The landscape shown on the splash screen.
    public required string splashImage { get; init; }
    public bool hideGameLogo { get; init; }
}
