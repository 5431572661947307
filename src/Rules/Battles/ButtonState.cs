namespace Game.Battles;

/// Whether a button is visible and can be pressed.
public enum ButtonState { Hidden, Disabled, Enabled }
