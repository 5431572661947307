using Game.Completion;
using Game.Empire.Catalogue;
using Game.Kit.Surfaces;
using Game.Screens.Dialogs;
using Infrastructure.Localization;

namespace Game.Empire.Builders;

/// A screen that sells a permanent builder while the shop has such an offer.
public interface IExtraBuilderOffer
{
    /// Shows the offer for a permanent builder. False if there is none. Its button for diamonds must call ExtraBuildersOfferUIController.AskToHire.
    bool TryShow(Action? onBuilderPurchased);
}

/// Offers a second builder, permanently or for hire.
public sealed class ExtraBuildersOfferUIController(
    IEmpireBuildersManager builders, IEmpireConfigProvider config, ISimpleRewardsHandler rewards, IReadOnlyList<IExtraBuilderOffer> offers)
{
    CharacterAlertDialog? dialog;

    public void Show(Action? onBuilderPurchased = null)
    {
        if (!offers.Any(offer => offer.TryShow(onBuilderPurchased))) AskToHire(onBuilderPurchased, isBesideOffer: false);
    }

    public void AskToHire(Action? onBuilderPurchased, bool isBesideOffer = true)
    {
        if (dialog is { IsDisplayedInStack: true }) return;
        var question = !isBesideOffer && builders.AvailableBuildersCount == 0
            ? "Empire.ExtraBuilder.Diamonds.Confirmation.BodyNoOffer" : "Empire.ExtraBuilder.Diamonds.Confirmation.Body";
        dialog = CharacterAlertDialog.LoadDiamondsSpendDialog(
            config.BuilderForHireDiamondCost, question.Translate(("durationHours", config.BuilderForHireDurationMinutes / 60)), buy: Hire,
            "Empire.ExtraBuilder.Diamonds.Confirmation.Title".Translate(), image: new RoundPortrait("hobb", 0x8FD3FF));
        dialog.OnScreenStopEvent += () => dialog = null;

        void Hire()
        {
            if (builders.HireWithDiamonds() is not { } hired) return;
            onBuilderPurchased?.Invoke();
            rewards.ShowRewardsCompletionScreen([hired]);
        }
    }
}
