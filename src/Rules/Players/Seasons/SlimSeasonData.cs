namespace Game.Players.Seasons;

/// What of a season is known before anything of the game is loaded.
public sealed record SlimSeasonData : YearlyDateRange
{
    /// The land in which the heroes wait for the player.
    public required string splashImage { get; init; }
    public bool hideGameLogo { get; init; }
}
