namespace Game.Completion;

/// Asks for the result screen, from anywhere. It opens as soon as the disk has what was given.
public sealed record ShowCompletionScreenSignal(ICompletionScreenMinimalPayload Payload);
