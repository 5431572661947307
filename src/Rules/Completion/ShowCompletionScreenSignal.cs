namespace Game.Completion;

/// Requests the screen with a battle's result or with received rewards. It opens as soon as the rewards are saved.
public sealed record ShowCompletionScreenSignal(ICompletionScreenMinimalPayload Payload);
