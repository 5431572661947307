namespace Game.Screens.Controllers;

/// Determines whether a loading screen is shown while the screen is being loaded.
public enum LoadingOverlayMode
{
    None = 0,

    /// Shows a loading screen unless the screen is only preloaded.
    Auto = 1,
    Force = 2,
}
