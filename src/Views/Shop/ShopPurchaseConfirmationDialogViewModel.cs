namespace Game.Shop;

/// What the trader asks before he sells.
public sealed record ShopPurchaseConfirmationDialogViewModel(IAPBase Item, string TitleText, string DescriptionText = "");
