using Engine;

namespace Game.Screens;

/// Hangs on a button that the player should press next.
public abstract class PointingHand : Component;
