namespace Game.StaticData;

/// The validation of new content that runs in the background. The task fails if the content has mistakes; the game must not continue then.
public sealed record BackgroundContentValidation(Task Checks);
