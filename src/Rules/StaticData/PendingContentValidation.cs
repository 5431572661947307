namespace Game.StaticData;

/// The checks of new content, which run while the player is still at the door. They end with an error if it must not be played.
public sealed record PendingContentValidation(Task Checks);
