namespace Game.Screens;

/// Is notified when all screens are closed and the player is back in the kingdom.
public interface IEmptyScreenStackListener
{
    void OnNoScreensDisplayed();
}
