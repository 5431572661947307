/*
 * Finds the offers for a pass's paid tracks and opens the matching popup. Present is the entry
 * point: two offers are combined by Both into one panel, a single one is shown as it is, and none
 * leads to a dialog that says so.
 */
using Game.Offers;
using Game.Offers.Panels;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Passes;

/// Shows the offers of a pass: a single one, or both tracks side by side.
public sealed class PassOfferPresenter(
    IOffersManager offers, OfferPopupCoordinator popups, IPassManagerProvider passes,
    PassConfigurationsHolder configurations, ITimeProvider clock, ISupportMailSender? support = null)
{
    /// Shows the offers of a pass. They are updated first, since the player may have received a track from the inbox meanwhile.
    public void Present(PassType pass, CancellationToken token = default)
    {
        // The refresh isn't awaited, so the lookup below sees what it has done by the time it
        // returns.
        offers.Refresh(backendRefreshType: BackendOffersRefreshType.SkipRefresh).Forget();
        var found = offers.GetRelevantPassOffers(pass);
        // The order of the offers matters: the first is taken as premium and the second as elite,
        // and further ones are ignored.
        if (found.Count == 0) ReportUnavailable();
        else popups.TryShowOfferPopup(token, found is [var premium, var elite, ..] ? Both(pass, premium, elite) : found[0],
            shouldWaitForEmptyScreenStack: false);
    }

    /// <summary>
    /// The cycle number is part of the identifier, so each season's panel has its own, such as
    /// "pass.DragonPass.3.dual.offer" in cycle 3.
    /// </summary>
    DualOffersPanelViewModel Both(PassType pass, IOfferPanelViewModel premium, IOfferPanelViewModel elite) => new(
        $"pass.{pass}.{passes.GetManager(pass).GetCycleNumber()}.dual.offer", $"DualOffers.{pass}.MainTitle".Translate(), premium,
        new(configurations.GetPremiumPassIcon(pass), "Shop.BuyNow".Translate(), premium.Offer, "Pass.PremiumPass".Translate()),
        new(configurations.GetElitePassIcon(pass), "Shop.BuyNow".Translate(), elite.Offer, $"DualOffers.{pass}.Elite.Title".Translate(),
            $"DualOffers.{pass}.Elite.Description".Translate(("articlePrefix", GameConsts.Pass.DualPassOffer.ELITE_PASS_ARTICLE_PREFIX)),
            $"DualOffers.{pass}.Elite.Badge".Translate()),
        "premium.elite.pass", premium.Background ?? "", clock);

    /// <summary>
    /// Without a mail sender, the dialog gets no text for a support button, and the reject handler
    /// does nothing.
    /// </summary>
    void ReportUnavailable()
    {
        var dialog = CharacterAlertDialog.LoadDialog(GameConsts.Pass.PremiumPass.UnavailableDialog.CONTENT, GameConsts.Pass.PremiumPass.UnavailableDialog.TITLE,
            GameConsts.Pass.PremiumPass.UnavailableDialog.OK_BUTTON_TEXT,
            support == null ? null : GameConsts.Pass.PremiumPass.UnavailableDialog.SUPPORT_BUTTON_TEXT);
        dialog.DisableDismissAndClose();
        dialog.onReject += () => support?.SendSupportEmailRequested("battlePassPurchaseUnavailable",
            "Battle Pass Purchasing Unavailable", shouldUploadSaveFile: true);
    }
}
