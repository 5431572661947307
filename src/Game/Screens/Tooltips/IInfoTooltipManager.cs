namespace Game.Screens.Tooltips;

/// Shows the small cards that explain what was tapped.
public interface IInfoTooltipManager
{
    void ShowTooltipUsingPayload(InfoTooltipPayload payload);
}
