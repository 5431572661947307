namespace Game.Spare;

public interface ISeasonalBrewsBubbleViewModel
{
    event Action? OnRefreshBubbleViewRequired;

    bool ShouldShowBubble { get; }
    bool IsFreeAvailable { get; }
    bool IsOnSale { get; }

    /// The name of the button's icon. Null for the default one.
    string? BubbleSprite { get; }

    void HandleClick();
}
