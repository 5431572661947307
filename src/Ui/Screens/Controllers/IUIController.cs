namespace Game.Screens.Controllers;

/// Opens a screen. The payload tells the screen what to show.
public interface IUIController<in TPayload>
{
    /// Completes when the screen is open. `state` restores a previously saved state. With a parent, the screen is shown as a part of it.
    Task Show(TPayload payload, UIControllerShowMode showMode = UIControllerShowMode.Show, object? state = null, PresentableScreen? parent = null);
}
