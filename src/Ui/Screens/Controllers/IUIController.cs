namespace Game.Screens.Controllers;

/// The way to a screen, from anywhere.
public interface IUIController<in TPayload>
{
    /// Ends when the screen is open. The state is one that it saved; in a parent it is a panel.
    Task Show(TPayload payload, UIControllerShowMode showMode = UIControllerShowMode.Show, object? state = null, PresentableScreen? parent = null);
}
