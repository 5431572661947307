namespace Game.Screens.Tooltips;

public interface IInfoTooltipUIController
{
    const string SCENE_NAME = "InfoTooltipScene";

    /// Waits until the previous tooltip is closed.
    Task Show(InfoTooltipPayload payload);
    Task UnloadIfLoaded();
    void Close();
}
