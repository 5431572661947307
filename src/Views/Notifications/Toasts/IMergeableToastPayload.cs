namespace Game.Notifications.Toasts;

/// What a toast shows that takes later reports into itself.
public interface IMergeableToastPayload
{
    /// Null when the other one tells of something else.
    object? With(object further);
}
