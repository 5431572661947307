namespace Game.Screens.Controllers;

public enum UIControllerShowMode
{
    /// Loads the screen and leaves it hidden.
    Preload = 0,
    Show = 1,
    CloseAllScreensAndShow = 2,
}
