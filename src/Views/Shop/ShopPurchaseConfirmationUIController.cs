/*
 * Connects the confirmation popup and its view model to the scene registered under
 * ShopPurchaseConfirmationScene.Name.
 */
using Game.Screens.Controllers;

namespace Game.Shop;

public sealed class ShopPurchaseConfirmationUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ShopPurchaseConfirmationDialogView, ShopPurchaseConfirmationDialogViewModel>(deps)
{
    public override string SceneName => ShopPurchaseConfirmationScene.Name;
}
