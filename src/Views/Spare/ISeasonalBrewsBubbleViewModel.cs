namespace Game.Spare;

public interface ISeasonalBrewsBubbleViewModel
{
    event Action? OnRefreshBubbleViewRequired;

    bool ShouldShowBubble { get; }
    bool IsFreeAvailable { get; }
    bool IsOnSale { get; }

    /// The name of the icon for the button that opens the season's brews, which are used for summoning heroes. Null for the default one.
    string? BubbleSprite { get; }

    void HandleClick();
}
