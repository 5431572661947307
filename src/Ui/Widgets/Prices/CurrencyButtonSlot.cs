using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Items;

namespace Game.Widgets.Prices;

/// One of the currencies that a button's price consists of, with its icon and amount.
public sealed class CurrencyButtonSlot : Component
{
    public required SpriteGraphic image { get; init; }
    public required Label label { get; init; }

    public void Init(string text, ConsumableItemData? item)
    {
        label.RichText = text;
        if (item is not null) image.ShowIcon(item.iconRef);
    }
}
