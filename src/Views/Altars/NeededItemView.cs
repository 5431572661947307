/*
 * Builds and fills a clickable card that sets the stock of an item against the amount needed.
 * Build leaves both texts empty until Init is called, which may be repeated with new values. What
 * a click does is left to the owner, through button.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Altars;

/// A large picture of an item for upgrading a character, such as an ascension potion or dragon food, with the owned and the required amount.
public sealed class NeededItemView : Component
{
    public required SpriteGraphic image { get; init; }
    public required Label amountInStockText { get; init; }
    public required Label amountRequiredText { get; init; }
    public required Button button { get; init; }

    public static NeededItemView Build(ISceneElement parent)
    {
        var card = parent.Card().Center(220, 230);
        var amounts = card.Row(spacing: 4).Bottom(200, 48, y: 14);
        return card.Object.Add(new NeededItemView
        {
            image = card.Icon("potion", 150).Top(y: 14),
            amountInStockText = amounts.Text("", TextStyles.Strong(34)),
            amountRequiredText = amounts.Text("", TextStyles.Quiet(30)),
            button = card.Clickable(),
        });
    }

    /// <summary>
    /// The stockShortens condition applies to the stock only; the required amount is formatted with
    /// the default of ToGameString.
    /// </summary>
    public void Init(string icon, int amountInStock, int amountRequired, GameStringShortenFormatCondition stockShortens = From100K)
    {
        image.ShowIcon(icon);
        amountInStockText.Text = amountInStock.ToGameString(stockShortens);
        // Exactly enough counts as enough: 5 of 5 gets the Better color, 4 of 5 gets Worse. Only
        // the color is replaced, so the text keeps the rest of its style.
        amountInStockText.Style = amountInStockText.Style with { Color = amountInStock < amountRequired ? Palette.Worse : Palette.Better };
        amountRequiredText.Text = $"/ {amountRequired.ToGameString()}";
    }
}
