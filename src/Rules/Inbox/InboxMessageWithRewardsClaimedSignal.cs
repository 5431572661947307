namespace Game.Inbox;

/// The player has taken the gifts of this one letter; they are given next.
public sealed record InboxMessageWithRewardsClaimedSignal(ArenaMessage Message);
