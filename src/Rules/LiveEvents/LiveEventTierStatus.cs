/*
 * Orders a reward tier's states: reached tiers wait as Completed until claimed.
 */
namespace Game.LiveEvents;

public enum LiveEventTierStatus { InProgress, Completed, Claimed }
