namespace Game.Shop;

/// What the delivery of a purchase must know of the screens.
public interface IIAPCollectorUIUtils
{
    /// The player is there to see what comes.
    Task WaitUntilReady();

    /// Tells of a letter with a purchase, as soon as nothing else is open.
    void PurchaseReadyInInbox(string tooltipText);
}
