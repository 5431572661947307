namespace Game.Notifications.Toasts;

/// The content of a notification that can be merged with later ones.
public interface IMergeableToastPayload
{
    /// Returns the merged content. Null if the other notification can't be merged.
    object? With(object further);
}
