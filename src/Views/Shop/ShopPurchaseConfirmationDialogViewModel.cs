namespace Game.Shop;

/// The product for which confirmation is needed.
public sealed record ShopPurchaseConfirmationDialogViewModel(IAPBase Item, string TitleText, string DescriptionText = "");
