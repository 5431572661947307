using Engine.Drawing;
using Engine.Input;
using Game.Art;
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

    extension(Button button)
    {
        public void SetButtonState(PurchaseCurrency currency) => button.Dress(currency == PurchaseCurrency.Diamonds ? Palette.Purple : Palette.Yellow);
        public void SetButtonStateCollect() => button.Dress(Palette.Yellow);
        public void SetButtonStateAccept() => button.Dress(Palette.Green);
        public void SetButtonStateReject() => button.Dress(Palette.Red);

        void Dress(Tone tone) => button.Object.Get<Painting>()!.Wears(button, tone);
    }
}
