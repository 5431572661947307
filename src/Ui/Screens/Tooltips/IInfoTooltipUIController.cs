namespace Game.Screens.Tooltips;

public interface IInfoTooltipUIController
{
    const string SCENE_NAME = "InfoTooltipScene";

    /// Waits until the card before it has closed.
    Task Show(InfoTooltipPayload payload);
    Task UnloadIfLoaded();
    void Close();
}
