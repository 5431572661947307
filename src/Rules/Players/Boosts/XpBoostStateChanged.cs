/*
 * Signal fired with true when a boost is added or extended, and with false when it ends.
 */
namespace Game.Players.Boosts;

public readonly record struct XpBoostStateChanged(bool isActive);
