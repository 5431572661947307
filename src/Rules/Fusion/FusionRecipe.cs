namespace Game.Fusion;

/// A recipe of an event, as far as the player has come.
public sealed record FusionRecipe(IFusionConfig Config)
{
    public enum Progress { Open, Completed, Locked }

    public Progress State { get; init; }

    /// What the event is about. It ends with this one, unless it can be done again and again.
    public bool IsPrimary { get; init; }
}
