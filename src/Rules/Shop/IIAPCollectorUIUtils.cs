namespace Game.Shop;

/// Lets the delivery of purchases wait for the screens and use them.
public interface IIAPCollectorUIUtils
{
    /// Completes when the player can see the rewards.
    Task WaitUntilReady();

    /// Shows a hint about a purchase in the inbox, as soon as no other screen is open.
    void PurchaseReadyInInbox(string tooltipText);
}
