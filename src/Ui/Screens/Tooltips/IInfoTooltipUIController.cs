namespace Game.Screens.Tooltips;

public interface IInfoTooltipUIController
{
    const string SCENE_NAME = "InfoTooltipScene";

    /// Shows a tooltip as soon as the previous one is closed. Completes when the tooltip is open, or when it can't be shown.
    Task Show(InfoTooltipPayload payload);
    Task UnloadIfLoaded();
    void Close();
}
