/*
 * Adds a "buy with diamonds" row to the list of ways to get a resource, if the purchase service
 * has an offer for it. Choosing the row asks for confirmation, and only then does TryBuy run.
 */
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.GetMore;

/// Offers to buy the missing amount of a resource for diamonds.
sealed class DiamondSubstitutionSource(MissingResourcePurchaseService substitution) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.SubstituteForDiamonds];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
    {
        // A null offer doesn't match the pattern, so the list simply gets no row. Otherwise goods
        // and diamonds are captured, and the dialog and the purchase use the same amount and
        // price.
        if (substitution.FindOffer(viewModel) is not var (goods, diamonds)) yield break;
        yield return new(type, "GetMore.ItemTitle.BuyWithDiamonds".Translate(), new IconPicture("diamond"), Ask) { Closes = ClosedScreensKind.Dialog };

        void Ask() => CharacterAlertDialog.LoadDiamondsSpendDialog(
            diamonds,
            "GetMore.SubstituteDiamonds.ConfirmationDialog.Body".Translate(("resourceName", goods.NameWithoutQuantity), ("amount", goods.amount)),
            buy: () => substitution.TryBuy(goods, diamonds),
            "GetMore.SubstituteDiamonds.ConfirmationDialog.Title".Translate(("resourceName", goods.NameWithoutQuantity)));
    }
}
