namespace Game.Inbox;

/// Fired when the player has claimed a single message, before its rewards are given.
public sealed record InboxMessageWithRewardsClaimedSignal(ArenaMessage Message);
