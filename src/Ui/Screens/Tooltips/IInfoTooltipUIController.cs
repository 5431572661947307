namespace Game.Screens.Tooltips;

public interface IInfoTooltipUIController
{
    const string SCENE_NAME = "InfoTooltipScene";

    /// Shows a tooltip as soon as the previous one is closed.
    Task Show(InfoTooltipPayload payload);
    Task UnloadIfLoaded();
    void Close();
}
