namespace Game.Fusion;

/// A recipe of an event, and whether the player has done it.
public sealed record FusionRecipe(IFusionConfig Config)
{
    public enum Progress { Open, Completed, Locked }

    public Progress State { get; init; }

    /// True for the main recipe. The event ends with it, unless it is unlimited.
    public bool IsPrimary { get; init; }
}
