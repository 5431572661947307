using Engine.Drawing;
using Game.Shop;

namespace Game.Kit;

/// How buttons look that cost something, give something, or ask.
public static class ButtonExtensionMethods
{
    /// The icon of what is paid with; without a currency, none.
    public static void SetSpriteState(this Painting image, PurchaseCurrency? currency)
    {
        if (currency is null) image.Clear();
        else image.ShowIcon(currency == PurchaseCurrency.Diamonds ? "diamond" : "gold");
    }

    extension(ActionButton button)
    {
        public void SetButtonState(PurchaseCurrency currency) => button.Tone = currency == PurchaseCurrency.Diamonds ? Palette.Purple : Palette.Yellow;
        public void SetButtonStateCollect() => button.Tone = Palette.Yellow;
        public void SetButtonStateAccept() => button.Tone = Palette.Green;
        public void SetButtonStateReject() => button.Tone = Palette.Red;
    }
}
