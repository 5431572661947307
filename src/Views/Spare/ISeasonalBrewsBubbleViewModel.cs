namespace Game.Spare;

public interface ISeasonalBrewsBubbleViewModel
{
    event Action? OnRefreshBubbleViewRequired;

    bool ShouldShowBubble { get; }
    bool IsFreeAvailable { get; }
    bool IsOnSale { get; }

    /// An icon; without one the medal keeps its own.
    string? BubbleSprite { get; }

    void HandleClick();
}
