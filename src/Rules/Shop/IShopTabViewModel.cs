/*
 * Needs only TabData from an implementer, and derives title and type from it.
 */
using Infrastructure.Localization;

namespace Game.Shop;

public interface IShopTabViewModel
{
    ShopLayoutData.TabData TabData { get; }
    string TabTitle => TabData.displayName.Translate();
    ShopLayoutData.TabData.Type TabType => TabData.type;
}
