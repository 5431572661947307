using Engine;

namespace Game.Screens;

/// Marks a button with an animated hand, which shows the player what to press next.
public abstract class PointingHand : Component;
