namespace Game.Shop;

/// Lets the delivery of purchases wait until the player can see rewards, and show hints to him.
public interface IIAPCollectorUIUtils
{
    /// Completes when the player can see the rewards of a purchase.
    Task WaitUntilReady();

    /// Shows a hint about a purchase in the inbox, as soon as no other screen is open.
    void PurchaseReadyInInbox(string tooltipText);
}
