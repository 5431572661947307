namespace Game.Fusion;

/// A recipe of a fusion event, with the player's progress.
public sealed record FusionRecipe(IFusionConfig Config)
{
    public enum Progress { Open, Completed, Locked }

    public Progress State { get; init; }

    /// True for the main recipe of a fusion event. Completing it ends the event, unless the event can be completed any number of times.
    public bool IsPrimary { get; init; }
}
