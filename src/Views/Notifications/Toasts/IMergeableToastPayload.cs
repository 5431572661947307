namespace Game.Notifications.Toasts;

/// The content of a notification that can be merged with later ones.
public interface IMergeableToastPayload
{
    /// Merges the content with that of another notification. Null if that isn't possible.
    object? With(object further);
}
