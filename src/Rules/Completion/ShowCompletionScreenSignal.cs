namespace Game.Completion;

/// Requests a completion screen. It opens as soon as the rewards are saved.
public sealed record ShowCompletionScreenSignal(ICompletionScreenMinimalPayload Payload);
