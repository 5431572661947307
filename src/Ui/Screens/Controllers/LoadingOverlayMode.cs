namespace Game.Screens.Controllers;

/// Whether the player is shown that a screen is coming.
public enum LoadingOverlayMode
{
    None = 0,

    /// Unless it is only loaded ahead of time.
    Auto = 1,
    Force = 2,
}
