/*
 * Runs the loop between battles. Fight starts a battle for a milestone, HandleBattleEvent receives
 * its result, gets the outcome from Spoils and opens a dialog, and the buttons of that dialog lead
 * back to Fight or GoOn. Initialize must have subscribed it, or no result arrives and the loop
 * stops after a battle. If a battle can't start, a dialog about energy takes the place of the
 * result.
 */
using System.Text;
using Game.Battles;
using Game.Battles.Results;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Players;
using Game.Players.Energy;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Widgets.Audio;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Bridge;

/// Sends the heroes into battle, tells how it went, and asks where to go next.
public sealed class Guide(
    Road road, Company company, Spoils spoils, BridgeView view, IBattleInfoCreator battles, IBattleStarter starter, IBattleCompletedHandler results,
    IEnergyManagerProvider energies, IGetMoreEnergyHelper moreEnergy, ILocalPlayerProvider players, AudioManager audio, IInfoTooltipManager tooltips,
    IDisk? disk, Application application, CampaignStageOutputHandler campaign) : IBattleEvent, IInitializable, IDisposable
{
    const string ConfigKey = "campaign";

    public int Priority => 1;

    public void Initialize()
    {
        // The campaign's own handler is taken off, so that it doesn't respond to the same results
        // as this one.
        results.UnsubscribeBattleEvent(campaign);
        results.SubscribeBattleEvent(this);
    }

    public void Dispose() => results.UnsubscribeBattleEvent(this);

    public void GoOn() => Fight(road.Ahead);

    /// <summary>
    /// Battles that don't belong to the road are ignored. A backend error has no outcome and leads
    /// to the failure dialog, while any result other than that or a victory, including a retreat,
    /// counts as a defeat.
    /// </summary>
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (road.Of(battleInfo) is not { } milestone) return;
        var outcome = result switch
        {
            BattleInfoResult.Victory => spoils.OfVictory(milestone, battleInfo),
            BattleInfoResult.BackendError => null,
            _ => spoils.OfDefeat(milestone, battleInfo),
        };
        // Stands after the spoils, so that quitting skips only the picture and the dialog, not the
        // handling of the result.
        if (application.IsQuitting) return;

        view.ShowMood(result == BattleInfoResult.Victory);
        if (outcome == null) TellFailure(milestone, battleInfo.FailureReport, "Bridge.Broken".Translate());
        else if (result == BattleInfoResult.Victory) TellVictory(milestone, outcome);
        else TellDefeat(milestone, outcome, result);
    }

    void Fight(Milestone milestone)
    {
        // The party consists of copies that Company makes for this battle, whereas the dragon is
        // the player's own object. Story dialogs appear only until the milestone is won.
        var battle = battles.CreateBattleInfo(new(milestone.Stage, milestone.Difficulty)
        {
            battleConfigKey = ConfigKey,
            battleTitle = milestone.Title,
            didCompleteBefore = road.IsWon(milestone),
            showBattleDialogs = !road.IsWon(milestone),
            playerPartyOverride = company.Party(),
            playerDragonOverride = company.Dragon,
        });
        // A refused start is treated as a lack of energy.
        if (!starter.StartBattle(battle)) OfferEnergy(milestone);
    }

    void TellVictory(Milestone milestone, Outcome outcome)
    {
        audio.PlayStageCompletionSfx(isVictory: true);
        var title = outcome.Stars == StageStars.BlitzStars ? "Completion.BlitzVictory" : "Completion.Victory";
        // If the next battle ahead has a higher difficulty than the one just won, the text
        // announces the won campaign instead of the stage's title.
        var text = milestone.Difficulty < road.Ahead.Difficulty ? "Bridge.CampaignWon".Translate() : milestone.Title;
        // GoOn looks up the road's next milestone only when the button is pressed, while the other
        // button keeps this one.
        Ask(title, text, ("Bridge.Next".Translate(), GoOn), ("Bridge.Again".Translate(), () => Fight(milestone)), outcome);
    }

    void TellDefeat(Milestone milestone, Outcome outcome, BattleInfoResult result)
    {
        audio.PlayStageCompletionSfx(isVictory: false);
        // Where the road has nothing before this milestone, easier is null: the dialog then shows
        // the stage's title and offers only a retry.
        var (title, easier) = (result == BattleInfoResult.Retreat ? "Battle.Menu.Retreat" : "Completion.Defeat", road.Before(milestone));
        Ask(title, easier == null ? milestone.Title : "Bridge.TrainHint".Translate(), Retry(milestone),
            easier == null ? null : ("Bridge.Train".Translate(), () => Fight(easier)), outcome);
    }

    void TellFailure(Milestone milestone, string? report, string text) =>
        Ask("Bridge.BrokenTitle", text, Retry(milestone), report == null ? null : ("Bridge.SaveLog".Translate(), () => SaveLog(milestone, report)));

    /// <summary>
    /// After a failed write the report is passed on, so the button for saving stays available.
    /// After a successful one null is passed, which removes the button. Exceptions other than the
    /// two caught types go on to the caller.
    /// </summary>
    void SaveLog(Milestone milestone, string report)
    {
        var path = Path.Combine(VududuzAndroidUtils.FilesDirPath, "battle-log.txt");
        try { (disk ?? new Disk()).Write(path, Encoding.UTF8.GetBytes(report)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            TellFailure(milestone, report, "Bridge.LogNotSaved".Translate());
            return;
        }
        TellFailure(milestone, null, "Bridge.LogSaved".Translate(("path", path)));
    }

    void OfferEnergy(Milestone milestone)
    {
        var energy = energies.GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        var price = moreEnergy.GetEnergyPopupCostInDiamonds(energy);
        var text = "Bridge.NoEnergy".Translate(("energy", energy.EnergyRemainingOutOfCapString));
        // A balance equal to the price is enough: with 50 diamonds and a price of 50, the refill
        // is offered. Below it, only a retry remains.
        if (players.LocalPlayer!.diamonds < price) Ask("Energy.Energy", text, Retry(milestone), null);
        else Ask("Energy.Energy", text, ("Bridge.Refill".Translate(), Refill), Retry(milestone)).AcceptButton.ShowPrice("diamond", $"{price}");

        // Tries the battle again whatever the purchase returned. If the start is still refused,
        // Fight comes back to OfferEnergy and the dialog opens anew.
        void Refill()
        {
            moreEnergy.TryBuyWithDiamonds(energy);
            Fight(milestone);
        }
    }

    (string, Action) Retry(Milestone milestone) => ("General.Retry".Translate(), () => Fight(milestone));

    /// Nothing lies behind it, so only its buttons lead on.
    CharacterAlertDialog Ask(string titleKey, string text, (string Label, Action Do) yes, (string Label, Action Do)? no, Outcome? outcome = null)
    {
        // Without an outcome the comparison with null is false, so quest mode needs an outcome
        // with stars above None.
        var dialog = LoadDialog(text, titleKey.Translate(), yes.Label, no?.Label, DialogSentiment.Positive,
            outcome == null ? null : OutcomeScene.Build(outcome, tooltips), isQuestMode: outcome?.Stars > StageStars.None);
        dialog.DisableDismissAndClose();
        dialog.onAccept += yes.Do;
        // Without a second choice this adds null, which leaves the event as it is.
        dialog.onReject += no?.Do;
        return dialog;
    }
}
