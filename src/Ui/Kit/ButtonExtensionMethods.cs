using Engine.Drawing;
using Game.Art;
using Game.Shop;

namespace Game.Kit;

/// How buttons look that cost something, give something, or ask.
public static class ButtonExtensionMethods
{
    /// The icon of what is paid with; without a currency, none.
    public static void SetSpriteState(this SpriteGraphic image, PurchaseCurrency? currency)
    {
        if (currency is null) image.Clear();
        else image.ShowIcon(currency == PurchaseCurrency.Diamonds ? "diamond" : "gold");
    }

    /// Of a button that buys something for it.
    public static Tone Tone(this PurchaseCurrency currency) => currency == PurchaseCurrency.Diamonds ? Palette.Purple : Palette.Yellow;

    extension(ActionButton button)
    {
        public void SetButtonState(PurchaseCurrency currency) => button.Tone = currency.Tone();
        public void SetButtonStateCollect() => button.Tone = Palette.Yellow;
        public void SetButtonStateAccept() => button.Tone = Palette.Green;
        public void SetButtonStateReject() => button.Tone = Palette.Red;
    }
}
