namespace Game.Screens;

/// Wants to know when the player is back at home.
public interface IEmptyScreenStackListener
{
    void OnNoScreensDisplayed();
}
