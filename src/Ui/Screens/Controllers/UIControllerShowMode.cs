namespace Game.Screens.Controllers;

public enum UIControllerShowMode
{
    /// Loads the screen without showing it.
    Preload = 0,
    Show = 1,
    CloseAllScreensAndShow = 2,
}
