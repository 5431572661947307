using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Items;

namespace Game.Widgets.Prices;

/// One currency of a price with its icon.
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
