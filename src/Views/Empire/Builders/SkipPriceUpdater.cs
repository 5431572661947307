/*
 * Adds a component to the diamond button that reads the structure's current price on each update
 * and rewrites the text only when the price differs.
 */
using Engine;
using Game.Kit;
using Game.Shop;
using Infrastructure.Formatting;

namespace Game.Empire.Builders;

/// Updates the price for completing a building's construction at once, which decreases with the remaining time.
sealed class SkipPriceUpdater(ActionButton button, Func<IStructureManager> structure) : Component, IUpdate
{
    /// <summary>
    /// Starts at 0 to match the "0" that Build puts on the button.
    /// </summary>
    int shown;

    public static ActionButton Build(ISceneElement parent, Func<IStructureManager> structure)
    {
        var button = parent.ActionButton("Empire.AtOnce", PurchaseCurrency.Diamonds.ButtonColor(), textSize: 31, "diamond", "0");
        button.Object.Add(new SkipPriceUpdater(button, structure));
        return button;
    }

    public void Update()
    {
        // `is var` matches any value and merely names the price, so the property is read once for
        // both comparison and display.
        if (structure().InstantBuildDiamondsCost is var price && price != shown) button.SetPriceText((shown = price).InFull());
    }

    protected override void OnEnable() => Update();
}
