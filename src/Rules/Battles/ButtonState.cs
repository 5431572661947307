namespace Game.Battles;

/// How a button offers itself.
public enum ButtonState { Hidden, Disabled, Enabled }
