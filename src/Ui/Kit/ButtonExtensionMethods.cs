/*
 * Maps a currency to an icon and a button colour, and gives buttons fixed colours for collecting,
 * accepting and rejecting.
 */
using Engine.Drawing;
using Game.Art;
using Game.Shop;

namespace Game.Kit;

/// The appearance of buttons for purchases, rewards and confirmations.
public static class ButtonExtensionMethods
{
    /// Shows the icon of a currency. Null removes it.
    public static void SetSpriteState(this SpriteGraphic image, PurchaseCurrency? currency)
    {
        // Null is handled first, because a comparison of null with Diamonds is false and would
        // lead to the gold icon.
        if (currency is null) image.Clear();
        else image.ShowIcon(currency == PurchaseCurrency.Diamonds ? "diamond" : "gold");
    }

    /// <summary>
    /// Whatever isn't Diamonds counts as gold here and gives yellow, the same colour as
    /// SetButtonStateCollect.
    /// </summary>
    public static RgbColor ButtonColor(this PurchaseCurrency currency) => currency == PurchaseCurrency.Diamonds ? Palette.Purple : Palette.Yellow;

    extension(ActionButton button)
    {
        public void SetButtonState(PurchaseCurrency currency) => button.Color = currency.ButtonColor();
        public void SetButtonStateCollect() => button.Color = Palette.Yellow;
        public void SetButtonStateAccept() => button.Color = Palette.Green;
        public void SetButtonStateReject() => button.Color = Palette.Red;
    }
}
